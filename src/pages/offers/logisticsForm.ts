/*
 * Describes the logistics order form, usable at once while the address is still loading.
 */
import { offerTypes } from './advertisement';
import { defineSignUp } from './defineSignUp';

export default defineSignUp({
  slug: 'app_usedcar-logistics_form',
  title: '下单物流',
  header: '物流下单',
  source: offerTypes.logistics,
  addressCaption: '物流园地址',
  button: '提交下单信息',
  waitsForLoad: false,
  bandHeight: 240,
});
