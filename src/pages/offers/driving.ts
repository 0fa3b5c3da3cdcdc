/*
 * Describes the driving-school offer, with title block and hotline, whose button leads to the form
 * at driving_form.
 */
import { offerTypes } from './advertisement';
import { defineOffer } from './defineOffer';

export default defineOffer({
  slug: 'app_usedcar-driving',
  title: '驾校学车',
  header: '驾校培训',
  type: offerTypes.driving,
  button: { caption: '立即报名', target: 'driving_form', radius: 24 },
  hasTitleBlock: true,
  hasHotline: true,
  picture: { width: 285, imageMode: 'f,300,300' },
  columnWidth: 285,
  endRoom: 80,
});
