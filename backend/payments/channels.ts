/** The payment apps, by their codes. One that stands here can be chosen wherever something is paid online. */
export const channels = { WXPAY: '微信支付', ALIPAY: '支付宝支付' };

/** The payment app that the payment screen opens. */
export type Channel = keyof typeof channels;

export const channelCodes = Object.keys(channels) as Channel[];

export const isChannel = (code: unknown): code is Channel => channelCodes.some((channel) => channel === code);
