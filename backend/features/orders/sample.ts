/*
 * Fills the order tables with settings, payment methods, carriers and a set of sample orders.
 * `seedOrders` plays each story through `tell`, which buys, pays and then carries the order to its
 * fate, with each step run at its own past moment through `seeder.at`. Later steps build on the
 * state that earlier ones left, so their order and their hours matter. `setUpOrders` supplies the
 * carriers that shipping picks from, so it has to run before `seedOrders`.
 */
import { hours, later } from '../../clock.ts';
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { buy, type Wishes } from '../checkout/samplePurchase.ts';
import { acceptTransfer, bookService, shipOrder } from './company.ts';
import type { NewLine } from './createOrder.ts';
import { paymentCaptions, type OfferedCode, type PaymentCode } from './kinds.ts';
import type { Order } from './order.ts';
import { receiveCash } from './progress.ts';
import { deliver, goodsLine, keepOpen, payOnline, ship } from './sampleOrders.ts';
import { expressTable, orderConfigTable, paymentMethodTable } from './tables.ts';

const methodIcons: Record<OfferedCode, string> = {
  WXPAY: 'chat',
  ALIPAY: 'shield',
  MONEY: 'wallet',
  MONEY_WXPAY: 'both',
  CODPAY: 'parcel',
  BANK: 'bank',
};

const companyAccount = {
  account_name: '雪域汽车服务有限公司',
  account_number: '6200 0000 0000 0188 006',
  account_bank: '高原商业银行拉萨城关支行',
};

const carriers = { XYKY: '雪域快运', GYSD: '高原速递', TLWL: '天路物流', FYKD: '飞雁快递' };

export function setUpOrders(seeder: Seeder): void {
  // An empty record takes the table's defaults: 24 * 60 minutes to pay and 10 days until a receipt
  // confirms itself.
  seeder.add(orderConfigTable, {});
  for (const [code, icon] of Object.entries(methodIcons) as [OfferedCode, string][]) {
    const method = { code, name: paymentCaptions[code], image: `payment/${icon}.svg` };
    // Only the bank method carries the account that a buyer must transfer to.
    seeder.add(paymentMethodTable, code === 'BANK' ? { ...method, ...companyAccount } : method);
  }
  // The outer `entries()` numbers the pairs, so XYKY gets order 0 and FYKD gets 3. Moving a
  // carrier in the object changes its place.
  for (const [order, [code, name]] of Object.entries(carriers).entries())
    seeder.add(expressTable, { code, name, order });
}

type Goods = Record<string, number>;

/** How far it has come: a number is of the stations that its parcel has passed. "lapsed" is left to its deadline. */
type Fate = 'open' | 'lapsed' | 'cancelled' | 'received' | number;

/**
 * A null code means that nobody pays: `pay` then matches no branch and the order stays unpaid.
 */
type Story = [daysAgo: number, goods: Goods, code: PaymentCode | null, fate: Fate, wishes?: Wishes];

/** Dearer than the member's balance, so that it can be paid by both the balance and WeChat Pay. */
const refit = { 全地形越野轮胎: 5, 雪地冬季轮胎: 4, 打孔刹车盘片: 2, 启停蓄电池: 1 };

const fitting = {
  message: '周末到货最好，到了请先打电话',
  formData: { car: '2021 款 2.0T 四驱', fit: true },
};

/**
 * The first and the last story have special roles. `tell` knows the first by its 57 days, so a
 * second story with that number would be given the invoice's name too. `seedOrders` takes the last
 * one as the named sample order, so new stories belong between the two.
 */
const stories: Story[] = [
  [57, { 高原版全合成机油: 1, '机油滤清器 长效型': 1 }, 'WXPAY', 'received', { title: 'unit' }],
  [52, { 无骨静音雨刷: 1 }, 'ALIPAY', 'received', { title: 'person' }],
  [46, { 星光夜视行车记录仪: 1 }, null, 'lapsed'],
  [41, { 星光夜视行车记录仪: 1 }, 'BANK', 'received', { title: 'unit' }],
  [35, { 防冻玻璃水: 4 }, 'MONEY', 'received', { title: 'person', coupon: '无门槛券' }],
  [30, refit, 'MONEY_WXPAY', 'cancelled'],
  [26, { 静音舒适轮胎: 2 }, 'CODPAY', 'received', { title: 'unit', coupon: '商城满减券' }],
  [21, { 记忆棉护颈头枕: 2 }, 'WXPAY', 5, { title: 'person' }],
  [16, { 双缸快充充气泵: 1 }, null, 'cancelled'],
  [12, { 无线数显充气泵: 1, 双口车载快充: 1 }, 'ALIPAY', 'received', { title: 'unit', use_credit: 300 }],
  [9, { 陶瓷刹车片: 1, 铂金火花塞: 1 }, 'WXPAY', 'received'],
  [6, { 棕榈镀膜蜡: 1 }, 'WXPAY', 'received'],
  [4, { 全包围皮革脚垫: 1, 记忆棉护颈头枕: 2 }, 'WXPAY', 5, fitting],
  [3, { 免维护蓄电池: 1 }, 'CODPAY', 3],
  [2, { 冬季防冻雨刷: 1 }, 'ALIPAY', 0],
  [
    2,
    { 长效全合成机油: 1, 发动机空气滤芯: 1, '机油滤清器 标准型': 2, 活性炭空调滤芯: 1, 极寒玻璃水: 2 },
    'WXPAY',
    'open',
  ],
  [1, { 'LED 雾灯灯泡': 1 }, 'ALIPAY', 'open'],
  [1, { 前后双录行车记录仪: 1 }, 'BANK', 'open'],
  [1, refit, null, 'open'],
  [1, { 抗菌空调滤芯: 1 }, null, 'open'],
];

/**
 * WeChat Pay and Alipay settle the order's charge directly through `payOnline`; the other codes
 * call the same methods as a member would, so the rules of those methods apply to the sample too.
 */
function pay({ records, member }: Seeder, order: Order, code: PaymentCode | null): void {
  const { uuid } = order;
  if (code === 'WXPAY' || code === 'ALIPAY') payOnline(records, order, code);
  if (code === 'MONEY') member.run('qororder_user.submit_money_pay', { uuid });
  if (code === 'MONEY_WXPAY') member.run('qororder_user.submit_money_wxpay_pay', { uuid });
  if (code === 'CODPAY') member.run('qororder_user.submit_codpay', { uuid });
  if (code === 'BANK') {
    const bank_images = [mediaItem('slip/transfer.svg', 300, 300)];
    member.run('qororder_user.submit_bank_data', { uuid, bank_remark: '林小满，尾号 0216 转出', bank_images });
  }
}

function tell(seeder: Seeder, [daysAgo, goods, code, fate, wishes]: Story): void {
  const { records, member, random } = seeder;
  // Each part starts at 10, so it has two digits without padding.
  const made = seeder.daysAgo(daysAgo, `${random.whole(10, 13)}:${random.whole(10, 59)}:${random.whole(10, 59)}`);
  // Spans count from the moment of ordering, not from the step before.
  const after = (span: number, step: () => unknown) => seeder.at(later(span, made), step);

  const order = seeder.at(made, () => buy(seeder, member, goods, wishes));
  // Paying opens the invoice, and the pages show the oldest when they are given none.
  after(47_000, () =>
    daysAgo === stories[0][0]
      ? seeder.named('sample invoice 0', () => pay(seeder, order, code))
      : pay(seeder, order, code),
  );
  // Only an open order without payment needs the longer deadline; the default day would be over
  // before the data is looked at.
  if (fate === 'open' && code === null) after(hours(2), () => keepOpen(seeder, order));
  if (fate === 'cancelled')
    after(hours(1), () => member.run('qororder_user.create_action_user_cancel', { order_uuid: order.uuid }));
  // A transfer has to be accepted at two hours because `deliver` ships at five. An open BANK story
  // skips this and stays with its slip handed in.
  if (fate === 'received' && code === 'BANK') after(hours(2), () => acceptTransfer(records, order));
  // The parcel leaves at hour 5 and reaches its fifth station 2 + 11.2 * 4 = 46.8 hours later, at
  // about hour 52, well before the buyer confirms at hour 73.
  if (fate === 'received') deliver(seeder, order);
  // Cash comes in at hour 80, after the confirmation at hour 73.
  if (fate === 'received' && code === 'CODPAY') after(hours(80), () => receiveCash(records, order));
  // Zero is a number too: that order is shipped, but its parcel has no trace yet. Five passes
  // every station and still leaves the receipt unconfirmed by the buyer.
  if (typeof fate === 'number') ship(seeder, order, fate);
}

function seedService(seeder: Seeder): void {
  const { records, member } = seeder;
  // Lends the service a picture and a store; `goodsLine` throws if no goods bear this name.
  const { product_image, store_uuid } = goodsLine(records, '高原版全合成机油');
  const line: NewLine = {
    product_name: '到店小保养（含机油、机滤与工时）',
    product_price: 39800,
    product_quantity: 1,
    product_image,
    store_uuid,
  };
  // The order is made 19 days ago, two days before the visit, and is shipped one hour after the
  // visit begins, at 11:30, when the booked slot ends.
  const visit = seeder.daysAgo(17, '10:30');
  const booking = { service_date: visit, service_staff_name: '次仁师傅', service_slot_name: '上午 10:30 - 11:30' };
  const order = seeder.at(seeder.daysAgo(19, '20:14'), () => {
    const made = bookService(records, { siteuser_id: member.siteuserId, lines: [line], ...booking });
    payOnline(records, made);
    return made;
  });
  seeder.at(later(hours(1), visit), () => shipOrder(records, order));
}

export function seedOrders(seeder: Seeder): void {
  seedService(seeder);
  for (const story of stories.slice(0, -1)) tell(seeder, story);
  // The pages open this one when they are given no order.
  seeder.named('sample order', () => tell(seeder, stories.at(-1)!));
}
