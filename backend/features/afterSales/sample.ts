/*
 * Creates sample purchases and takes five of them through after-sales requests that stop at
 * different stages. The requests go through the member's own methods and the answers through the
 * company's steps, each run at a set moment in the past. The steps of one request must keep their
 * order, since a return parcel is refused until the request is 'doing'.
 */
import { days, hours, later } from '../../clock.ts';
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { buy } from '../checkout/samplePurchase.ts';
import { linesOf } from '../orders/order.ts';
import { deliver, payOnline, sampleWaybill, travel, wayToBuyer } from '../orders/sampleOrders.ts';
import { parcelTable } from '../orders/tables.ts';
import { agreeToRefund, receiveReturn, rejectRefund } from './company.ts';
import { returnParcelOf, type Refund } from './refund.ts';

const wayBack = ['【拉萨市】快件已揽收', '【成都市】快件已到达成都转运中心', '【成都市】快件已签收，签收人：售后仓库'];

const SEND_BACK = '已同意您的申请，请将商品连同包装寄回，并填写物流单号。';

/**
 * Buys one piece of one product at 09:42 on the given day, pays and has it delivered, then hands
 * back the order's first line.
 */
function receivedLine(seeder: Seeder, daysAgo: number, name: string) {
  const { records, member } = seeder;
  const order = seeder.at(seeder.daysAgo(daysAgo, '09:42'), () => {
    const made = buy(seeder, member, { [name]: 1 });
    payOnline(records, made);
    return made;
  });
  deliver(seeder, order);
  return linesOf(records, order)[0];
}

/** The request is made on the fifth day after the order. */
function apply(seeder: Seeder, daysAgo: number, name: string, type: Refund['data']['type'], reason: string): Refund {
  const { uuid, data, created } = receivedLine(seeder, daysAgo, name);
  // A product without a picture gives a request without one, whose cover is then 'blank.png'.
  const images = data.product_image ? [mediaItem(data.product_image, 800, 800)] : [];
  const form = { orderitem_uuid: uuid, type, request_description: reason, images };
  // An order of 09:42 gets its request four days later at about 11:06, so `daysAgo` has to be
  // above 4 to keep that in the past.
  return seeder.at(
    later(days(4) + hours(1.4), created),
    () => seeder.member.run('qororder_refund_web.apply', form).object,
  );
}

export function seedAfterSales(seeder: Seeder): void {
  const { records, member } = seeder;
  // The span counts from the request, not from the previous step.
  const after = (span: number, refund: Refund, step: () => unknown) => seeder.at(later(span, refund.created), step);

  const exchange = apply(seeder, 44, 'LED 大灯灯泡', 'exchange', '装上后有一只不亮，左右对调过，确定是灯泡的问题。');
  after(hours(2), exchange, () => agreeToRefund(records, exchange, SEND_BACK));
  after(days(1), exchange, () => {
    const images = [mediaItem('slip/waybill.svg', 300, 300)];
    member.run('qororder_refund_web.submit_delivery', { refund_uuid: exchange.uuid, ...sampleWaybill(seeder), images });
  });
  // The `!` relies on submit_delivery above having created this parcel.
  travel(seeder, returnParcelOf(records, exchange)!, wayBack);
  after(days(3), exchange, () =>
    receiveReturn(records, exchange, '已检测确认，新品已为您寄出，抱歉给您添了麻烦。', sampleWaybill(seeder)),
  );
  travel(seeder, records.find(parcelTable, { refund_uuid: exchange.uuid, type: 'touser' })!, wayToBuyer);

  const leaked = apply(seeder, 33, '去油膜玻璃水', 'refund_money', '收到时瓶盖裂了，漏了大半瓶。');
  after(hours(3), leaked, () => agreeToRefund(records, leaked, '已核实，货款已退回您的余额。'));

  const used = apply(seeder, 24, '深色车专用镀膜蜡', 'refund', '用了一次，效果和想的不太一样。');
  after(hours(5), used, () => rejectRefund(records, used, '商品已开封使用且没有质量问题，无法退货，敬请谅解。'));

  const misfit = apply(seeder, 8, '加厚耐磨脚垫', 'refund', '后排的尺寸和我的车对不上，没有使用过。');
  after(hours(2), misfit, () => agreeToRefund(records, misfit, SEND_BACK));

  // No answer follows, so this request stays 'open'.
  apply(seeder, 5, '高效除尘空调滤芯', 'exchange', '滤芯的边框压变形了，装不进去，想换一个。');

  // The application opens this line when it is given none.
  seeder.named('sample order line', () => receivedLine(seeder, 4, '双铱金火花塞'));
}
