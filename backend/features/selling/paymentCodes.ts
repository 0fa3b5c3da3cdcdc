/** The ways to pay a fee or a deposit, with their captions. */
export const paymentCodes = {
  WXPAY: '微信支付',
  ALIPAY: '支付宝',
  MONEY: '余额支付',
  MONEY_WXPAY: '余额+微信支付',
  BANK: '银行转账',
  CODPAY: '货到付款',
};
