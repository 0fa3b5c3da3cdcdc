import { toPdf } from '../../media/toPdf.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { orderTable } from '../orders/tables.ts';
import { issueInvoice, openInvoice, refuseInvoice } from './steps.ts';
import { invoiceTable, titleTable } from './tables.ts';
import { copyOfTitle } from './titles.ts';

const titles = [
  { type: 'person', name: '林小满' },
  {
    type: 'unit',
    name: '拉萨云杉户外用品有限公司',
    code: '91540100MA00000X0Y',
    address: '拉萨市城关区江苏东路 66 号',
    mobile: '0891-0000166',
    bank: '雪域商业银行城关支行',
    account: '6200000000000166',
    email: 'finance@example.com',
  },
];

/** The member's oldest finished orders named a title: one is invoiced, one refused, one applied for; the rest wait. */
export function seedInvoices(seeder: Seeder): void {
  const { records, member } = seeder;
  const [person, unit] = titles.map((data) =>
    copyOfTitle(records.get(titleTable, member.run('qorpiao_web.create', { data }).object.uuid)!),
  );
  const finished = { siteuser_id: member.siteuserId, type: 'product', state: 'success' } as const;
  const invoices = records.all(orderTable, finished, { order: ['created'], limit: 7 }).map((order, index) => {
    const named = records.update(orderTable, order, { is_receipt: true, receipt_data: index % 2 ? person : unit });
    seeder.named(`sample invoice ${index}`, () => seeder.at(order.created, () => openInvoice(records, named)));
    return records.find(invoiceTable, { order_uuid: order.uuid })!;
  });

  const [issued, refused, applied] = invoices;
  seeder.at(seeder.daysAgo(1, '10:30'), () => {
    for (const { id, data } of [issued, refused, applied]) member.run('qorpiao_item_web.update', { id, data });
    refuseInvoice(records, refused.uuid);

    const name = '电子普通发票.pdf';
    const lines = [
      `购买方：${unit.data.name}`,
      `纳税人识别号：${unit.data.code}`,
      `项目：${issued.data.name}`,
      `价税合计：${(issued.data.price / 100).toFixed(2)} 元`,
    ];
    issueInvoice(records, issued.uuid, [{ name, key: seeder.file(name, toPdf('电子普通发票（样张）', lines)) }]);
    sendMessage(records, member.siteuserId, {
      message_type: 'order',
      name: '您的发票已开具',
      description: '您的发票已开具。前往发票中心可下载发票，或为其他订单合并开票。',
      vykhref: 'app_usedcar-qorpiao_itemlist',
    });
  });
}
