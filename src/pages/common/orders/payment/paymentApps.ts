/** The payment apps. What stands here is offered, and paid with, wherever something is paid online. */
export const paymentApps = {
  // A payment begins with WeChat Pay, so it needs not be announced.
  WXPAY: { caption: '微信支付', channel: null },
  ALIPAY: { caption: '支付宝支付', channel: 'ALIPAY_APP' },
} satisfies Record<string, { caption: string; channel: string | null }>;

export type PaymentApp = keyof typeof paymentApps;

export const isPaymentApp = (code: string): code is PaymentApp => Object.hasOwn(paymentApps, code);
