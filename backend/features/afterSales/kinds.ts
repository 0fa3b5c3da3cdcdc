interface RefundKind {
  caption: string;
  /** The buyer sends the goods back before the request is settled. */
  returnsGoods: boolean;
  /** What settling it gives back: what was paid for the line, or for the order's freight. */
  pays: 'line' | 'freight' | 'nothing';
}

const kinds = {
  refund: { caption: '退款退货', returnsGoods: true, pays: 'line' },
  /** Other goods are sent in place of the money. */
  exchange: { caption: '换货', returnsGoods: true, pays: 'nothing' },
  refund_money: { caption: '仅退款', returnsGoods: false, pays: 'line' },
  express: { caption: '退运费', returnsGoods: false, pays: 'freight' },
} satisfies Record<string, RefundKind>;

export type RefundType = keyof typeof kinds;

/** How the kinds of after-sales request differ. */
export const refundKinds: Record<RefundType, RefundKind> = kinds;

export const refundTypes = Object.keys(refundKinds) as RefundType[];

export const refundCaptions = Object.fromEntries(
  Object.entries(refundKinds).map(([type, { caption }]) => [type, caption]),
) as Record<RefundType, string>;
