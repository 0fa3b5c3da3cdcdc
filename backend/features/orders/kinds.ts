import type { PageSlug } from '../../pageLink.ts';
import { channelCodes, channels } from '../../payments/index.ts';

export const paymentCaptions = {
  ...channels,
  MONEY: '余额支付',
  MONEY_WXPAY: '余额+微信支付',
  BANK: '银行转账',
  CODPAY: '货到付款',
  SPLIT: '分批支付',
};

export type PaymentCode = keyof typeof paymentCaptions;

/** Left out is what stands in older orders alone. */
export type OfferedCode = Exclude<PaymentCode, 'SPLIT'>;

interface OrderKind {
  caption: string;
  /** The slug of its own detail page. */
  detailPage?: PageSlug;
  /** Every method that the company offers, when left out. */
  paidBy?: readonly PaymentCode[];
  /** Nothing is shipped: it is finished as soon as it is paid, and has no after-sales. */
  isInstant?: boolean;
}

const kinds = {
  product: { caption: '商品订单' },
  service: { caption: '服务订单' },
  qorkill: { caption: '秒杀订单', detailPage: 'app_usedcar-qorkill_orderdetail' },
  // Paid from the balance, a top-up's gift would make money from nothing.
  qorcharge: {
    caption: '充值订单',
    detailPage: 'app_usedcar-qorcharge_orderdetail',
    paidBy: channelCodes,
    isInstant: true,
  },
  qorcard: { caption: '会员卡订单', paidBy: [...channelCodes, 'MONEY', 'MONEY_WXPAY', 'BANK'], isInstant: true },
  /** What is left of a combined payment after the balance. */
  qorsplit: { caption: '组合支付订单', paidBy: ['WXPAY'], isInstant: true },
} satisfies Record<string, OrderKind>;

export type OrderType = keyof typeof kinds;

/** How the kinds of order differ. What one brings about is its own feature's listener on the hooks. */
export const orderKinds: Record<OrderType, OrderKind> = kinds;

export const kindCaptions = Object.fromEntries(
  Object.entries(orderKinds).map(([type, { caption }]) => [type, caption]),
) as Record<OrderType, string>;
