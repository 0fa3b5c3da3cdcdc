/*
 * Describes the partner offer, which without an advertisement shows the empty notice and no
 * button.
 */
import { offerTypes } from './advertisement';
import { defineOffer } from './defineOffer';

export default defineOffer({
  slug: 'app_usedcar-partner',
  title: '合伙人',
  header: '招募合伙人',
  type: offerTypes.recruitment,
  button: { caption: '立即成为合伙人', target: 'add_partner', radius: 12 },
  needsRecord: true,
  picture: { width: 320, imageMode: 'f,300,300' },
  columnWidth: 288,
});
