/**
 * Gives the English for the wallet's Chinese texts. The key is the whole text, so changed wording
 * or punctuation, full-width colons included, needs the same change here.
 */
export const english = {
  余额充值: 'Top up',
  余额记录: 'Balance history',
  余额明细: 'Changes',
  '我的余额(元)': 'My balance (yuan)',
  '余额(元)': 'Balance (yuan)',
  当前选择: 'Chosen',
  立即充值: 'Top up now',
  我要提现: 'Withdraw',
  分拥: 'Commission',
  提现: 'Withdrawal',
  充值: 'Top-up',
  扣除: 'Payment',
  '充值需知：充值支付后自动赠送对应金额；因为充值产品的特殊性充值完成一律不退款；如有任何问题请联系客服。':
    'The gift is added once you have paid. Top-ups are not refunded. Our service is glad to answer any question.',
};
