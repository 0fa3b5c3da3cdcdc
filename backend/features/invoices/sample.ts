import { toPdf } from '../../media/toPdf.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { issueInvoice, refuseInvoice } from './steps.ts';
import { invoiceTable } from './tables.ts';

/** Of the member's orders that named a title, the oldest is invoiced, one refused, one applied for; the rest wait. */
export function seedInvoices(seeder: Seeder): void {
  const { records, member } = seeder;
  const [issued, refused, applied] = records.all(invoiceTable, {}, { order: ['created'] });
  seeder.at(seeder.daysAgo(1, '10:30'), () => {
    for (const { id, data } of [issued, refused, applied]) member.run('qorpiao_item_web.update', { id, data });
    refuseInvoice(records, refused.uuid);

    const name = '电子普通发票.pdf';
    const title = issued.data.receipt_data!.data;
    const lines = [
      `购买方：${title.name}`,
      `纳税人识别号：${title.code}`,
      `项目：${issued.data.name}`,
      `价税合计：${(issued.data.price / 100).toFixed(2)} 元`,
    ];
    issueInvoice(records, issued.uuid, [{ name, key: seeder.file(name, toPdf('电子普通发票（样张）', lines)) }]);
  });
}
