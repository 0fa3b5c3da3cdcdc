/*
 * Carries invoices through their states: `toopen` after payment, `apply` once a title is sent,
 * then `success` or `refuse`. A merged invoice is a row of its own that its parts point to by
 * `merged_uuid`, and `decide` settles it together with them. Refunds lower the price as long as
 * nothing is decided. Amounts are in fen.
 */
import { Refused, type Records } from '../../records/index.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { messageTable } from '../messages/tables.ts';
import type { Refund } from '../afterSales/refund.ts';
import type { Order } from '../orders/order.ts';
import { invoiceTable, type Invoice } from './tables.ts';
import type { TitleCopy, TitleFields } from './titles.ts';

export const INVOICES = 'app_usedcar-qorpiao_itemlist';

/** No page leads to the invoices of all orders: this message does. */
function tell(records: Records, siteuser_id: number, name: string, description: string): void {
  sendMessage(records, siteuser_id, { message_type: 'order', name, description, vykhref: INVOICES });
}

/** A paid order that named a title may be invoiced. */
export function openInvoice(records: Records, { uuid, data }: Order): void {
  if (!data.is_receipt) return;
  records.create(invoiceTable, {
    siteuser_id: data.siteuser_id,
    name: data.product_name,
    order_uuid: uuid,
    price: data.price,
    receipt_data: data.receipt_data as TitleCopy | null,
  });
  const { siteuser_id } = data;
  // Any message with this link counts, so a buyer who has had news of an issued or refused invoice
  // is not told about merging.
  const isTold = records.find(messageTable, { siteuser_id, vykhref: INVOICES });
  // The count includes the invoice created above, so the second waiting one is the first to bring
  // the message.
  if (!isTold && records.count(invoiceTable, { siteuser_id, state: 'toopen' }) > 1)
    tell(records, siteuser_id, '发票可以合并开具', '您有多笔订单尚未开票，可前往发票中心合并申请。');
}

const appliedFor = (title: TitleFields) =>
  ({ state: 'apply', receipt_data: { id: null, uuid: null, data: title } }) as const;

export function applyFor(records: Records, invoice: Invoice, title: TitleFields, more: Partial<Invoice['data']>) {
  if (invoice.data.state !== 'toopen') throw new Refused('该发票已经申请过了');
  // The application is spread last, so `more` can't override the state or the title.
  return records.update(invoiceTable, invoice, { ...more, ...appliedFor(title) });
}

/** One invoice in place of several waiting ones, which are distinct and one buyer's. */
export function mergeInvoices(records: Records, parts: Invoice[], title: TitleFields): Invoice {
  // Starts in `apply` and has no order, so it can't be applied for again, and a refund reaches it
  // only through a part.
  const merged = records.create(invoiceTable, {
    ...appliedFor(title),
    siteuser_id: parts[0].data.siteuser_id,
    name: title.name,
    price: parts.reduce((sum, { data }) => sum + data.price, 0),
  });
  // Throws if a part is no longer waiting, when the merged row and earlier parts are already
  // written. The caller must undo the whole call.
  for (const part of parts) applyFor(records, part, title, { merged_uuid: merged.uuid });
  return merged;
}

/** Answers whose it is. */
function decide(records: Records, uuid: string, outcome: Partial<Invoice['data']>): number {
  const invoice = records.get(invoiceTable, uuid);
  // A part can't be decided by itself; that would set it apart from its merged invoice.
  if (invoice?.data.state !== 'apply' || invoice.data.merged_uuid) throw new Refused('该发票不在开票中');
  // For an invoice that was not merged the list is empty, and it is the only one updated. Parts
  // receive the same files as the merged one.
  for (const one of [invoice, ...records.all(invoiceTable, { merged_uuid: uuid })]) {
    records.update(invoiceTable, one, outcome);
  }
  return invoice.data.siteuser_id;
}

/** The company's step. The files are stored already. */
export function issueInvoice(records: Records, uuid: string, files: { name: string; key: string }[]): void {
  const receipt_files = files.map(({ name, key }, index) => ({ id: index + 1, name, data: { key } }));
  const siteuser_id = decide(records, uuid, { state: 'success', receipt_files });
  tell(records, siteuser_id, '您的发票已开具', '您的发票已开具。前往发票中心可下载发票，或为其他订单合并开票。');
}

/** The company's step. */
export function refuseInvoice(records: Records, uuid: string): void {
  const siteuser_id = decide(records, uuid, { state: 'refuse' });
  tell(records, siteuser_id, '开票申请未通过', '您的开票申请未通过，请在发票中心查看，如有疑问请联系客服。');
}

/** What went back to the buyer is not invoiced. An invoice that is issued already is a document, and stays. */
export function deductRefund(records: Records, { data: { order_uuid, refund_price } }: Refund): void {
  // Finds nothing if the order named no title or its invoice is already issued or refused.
  const own = records.find(invoiceTable, { order_uuid, state: { in: ['toopen', 'apply'] } });
  if (!own) return;
  const lower = (invoice: Invoice) =>
    records.update(invoiceTable, invoice, { price: invoice.data.price - refund_price });
  const merged = records.get(invoiceTable, own.data.merged_uuid);
  // A part is lowered as well as the merged invoice, so that the sum still holds: a refund of 3000
  // on two parts of 10000 leaves 7000 + 10000 = 17000.
  if (merged) lower(own);
  const left = lower(merged ?? own);
  // The merged price decides, so a part may reach 0 while the others still have something to
  // invoice.
  if (left.data.price > 0) return;
  // One that nobody applied for just goes. One applied for is refused instead, with its parts, and
  // the buyer gets no message from here.
  if (left.data.state === 'toopen') records.remove(invoiceTable, left);
  else decide(records, left.uuid, { state: 'refuse' });
}
