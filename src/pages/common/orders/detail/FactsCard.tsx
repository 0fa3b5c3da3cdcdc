/*
 * Lists the facts of an order under its number. `facts` maps each name to a function that builds
 * its row, and `look.facts` picks which of them run and in what order. A function may return
 * something falsy to leave its row out, so a look can name facts that apply only in some states.
 */
import { Fragment, type ReactNode } from 'react';
import { own } from '../../../../config/own';
import { dateformat, priceformat } from '../../../../runtime/filters';
import { Button, Card, ValueRow } from '../../views';
import { isTimeSet, type Order, type OrderData } from '../orderRecords';
import { Panel } from '../Panel';
import { CopyRow } from './CopyRow';
import type { OnCopy, OrderDetailLook } from './OrderDetailLook';

interface Source {
  order: Order;
  paymentCaptions: Record<string, string>;
  onInvoices: () => void;
}

/**
 * A time that is not set gives false, which React draws as nothing, so callers need no check of
 * their own.
 */
const timeRow = (caption: string, time: string | null | undefined) =>
  isTimeSet(time) && <ValueRow caption={caption} value={dateformat(time, 'datetimeseconds')} />;

/**
 * Gives the parts of a combined payment, and an empty list for another payment code or a missing
 * `compose_paylist`, so callers can read its length without a check.
 */
const partsOf = ({ payment_code, compose_paylist }: OrderData) =>
  (payment_code === 'MONEY_WXPAY' && compose_paylist) || [];

/**
 * `satisfies` checks each function yet keeps the exact keys, from which `FactName` is derived; a
 * plain `Record` annotation would widen them to string.
 */
const facts = {
  type: (data) => <ValueRow caption="订单类型" value={data._type_display} />,
  payment(data, { paymentCaptions }) {
    // When the lookup finds no caption for the payment code, the row is left out rather than
    // showing the raw code.
    const method = own(paymentCaptions, data.payment_code);
    return method && <ValueRow caption="支付方式" value={method} />;
  },
  paymentParts: (data) =>
    partsOf(data).length > 0 && (
      <Panel>
        {partsOf(data).map(({ name = '', price }) => (
          <ValueRow key={name} caption={name} value={priceformat(price, 'cnyint')} />
        ))}
      </Panel>
    ),
  message: (data) => <ValueRow caption="订单留言" value={data.message || '无'} />,
  invoice: ({ is_receipt, state = '' }, { onInvoices }) =>
    is_receipt &&
    ['tosend', 'send', 'success'].includes(state) && (
      <ValueRow caption="发票信息">
        <Button caption="查看发票" kind="text" size="small" height={18} onClick={onInvoices} />
      </ValueRow>
    ),
  created: (_data, { order }) => timeRow('下单时间', order.created),
  // This row and `paidAt` exclude each other by state, so a look may list both and get at most
  // one.
  payBy: (data) => data.state === 'topay' && timeRow('支付超时时间', data.pay_end_date),
  paidAt: (data) => data.state !== 'topay' && timeRow('支付时间', data.pay_date),
  confirmBy: (data) => timeRow('自动确认时间', data.success_end_date),
  // The same time as `confirmBy`, but only while the order is in state "send"; a look picks the
  // one it needs.
  confirmByWhileSent: (data) => data.state === 'send' && timeRow('自动确认时间', data.success_end_date),
  refundBy: (data) => timeRow('售后截止时间', data.refund_end_date),
} satisfies Record<string, (data: OrderData, source: Source) => ReactNode>;

export type FactName = keyof typeof facts;

interface FactsCardProps extends Source {
  look: OrderDetailLook;
  onCopy: OnCopy;
}

/**
 * `source` gathers the remaining props, which are just what the functions in `facts` take as their
 * second argument.
 */
export function FactsCard({ look, onCopy, ...source }: FactsCardProps) {
  const { data } = source.order;
  // The number is turned into a string for copying, and a missing one into "" instead of the text
  // "undefined".
  const copyNumber = () => onCopy({ eventData: String(data.order_id ?? ''), eventData2: '订单号复制成功' });
  return (
    <Card>
      <CopyRow copyBy={look.copyBy} onCopy={copyNumber}>
        <ValueRow caption="订单编号" value={data.order_id} />
      </CopyRow>
      {look.facts.map((name) => (
        <Fragment key={name}>{facts[name](data, source)}</Fragment>
      ))}
    </Card>
  );
}
