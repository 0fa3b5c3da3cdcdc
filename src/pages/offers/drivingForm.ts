/*
 * Describes the driving-school sign-up form, which waits for its advertisement before it shows.
 */
import { offerTypes } from './advertisement';
import { defineSignUp } from './defineSignUp';

export default defineSignUp({
  slug: 'app_usedcar-driving_form',
  title: '报名驾校',
  header: '驾校报名',
  source: offerTypes.driving,
  addressCaption: '驾校地址',
  button: '提交报名信息',
  waitsForLoad: true,
  bandHeight: 230,
});
