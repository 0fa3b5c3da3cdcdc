/*
 * Describes the loan offer, whose picture outruns the text column and whose button leads to
 * support.
 */
import { offerTypes } from './advertisement';
import { defineOffer } from './defineOffer';

export default defineOffer({
  slug: 'app_usedcar-loan_installment',
  title: '贷款分期',
  header: '金融分期',
  type: offerTypes.loan,
  button: { caption: '立即联系客服', target: 'qorsts_support', radius: 12 },
  picture: { width: 320, imageMode: 'g,320,0' },
  columnWidth: 285,
});
