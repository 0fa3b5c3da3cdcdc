/*
 * Describes the logistics offer, which has a title block but no hotline and leads to
 * logistics_form.
 */
import { offerTypes } from './advertisement';
import { defineOffer } from './defineOffer';

export default defineOffer({
  slug: 'app_usedcar-logistics',
  title: '物流',
  header: '物流下单',
  type: offerTypes.logistics,
  button: { caption: '我要下单', target: 'logistics_form', radius: 22 },
  hasTitleBlock: true,
  picture: { width: 285, imageMode: 'f,300,300' },
  columnWidth: 285,
});
