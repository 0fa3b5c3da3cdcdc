/*
 * Fills the shop with reviews sent through the web and staff methods, so that the rules of those
 * methods hold for sample data too. seedReviews adds the tags and criteria first, because review
 * picks its tags from the table. Then seven buyers order, pay for, receive and review goods, and
 * the member reviews some finished purchases. The seeder sets the time of each step and supplies
 * the random draws.
 */
import { days, later } from '../../clock.ts';
import type { Person } from '../../sample/person.ts';
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { buy } from '../checkout/samplePurchase.ts';
import { sampleProductName } from '../mall/sampleGoods.ts';
import { productTable } from '../mall/tables.ts';
import { linesOf, type OrderLine } from '../orders/order.ts';
import { deliver, payOnline } from '../orders/sampleOrders.ts';
import { lineTable, orderTable } from '../orders/tables.ts';
import { criterionTable, reviewTagTable } from './tables.ts';

type Opinion = [score: number, text: string, replies?: string[]];

/**
 * The outer keys are stored as item_type, so they must match the product_type of the order lines.
 */
const offered = {
  product: {
    tags: ['质量好', '发货快', '包装严实', '性价比高'],
    criteria: ['描述相符', '商品质量', '性价比', '物流速度', '服务态度'],
  },
  service: {
    tags: ['手艺好', '不用等', '报价透明'],
    criteria: ['专业程度', '施工速度', '门店环境', '性价比', '服务态度'],
  },
};

/**
 * The place in the list gives the last digit of the buyer's mobile number, so a tenth name would
 * make it a digit too long. The seventh name repeats the number made at its own place and must
 * stay there.
 */
const buyerNames = ['高原慢行', '央金', '老陈的越野车', '多吉', '小满爸爸', '路过羊湖', '13800001507'];

/** Oldest first. */
const onSampleProduct: Opinion[] = [
  [5, '版型很准，边角都包住了，自己十分钟就装好。'],
  [5, '没有异味，孩子坐车也放心。'],
  [4, '做工不错，颜色比图片稍深一点。'],
  [
    2,
    '第一次发错了年款，来回换了一个星期。',
    ['非常抱歉，是我们核对车型时出了错。', '新的一套已经寄出，运费由我们承担。'],
  ],
  [5, '跑了一趟土路，拿出来一冲就干净。'],
  [5, '卡扣牢，不会往踏板那边滑。'],
  [3, '前排很贴合，后排中间有一点翘。', ['新脚垫有折痕，平铺两三天就会服帖。']],
  [5, '第二次买了，这套给家里另一台车。'],
  [4, '厚实，踩着舒服，就是有点重。'],
  [5, '客服先问清了车型才发货，很细心。'],
  [5, '雪水泥水都兜得住，原车地毯一直是干的。'],
  [4, '走线整齐，这个价格很值。'],
  [5, '摩卡棕配黑内饰很好看。'],
  [1, '包装压坏了，脚垫上有一道很深的印子。', ['对不起，已为您安排补发，并加固了包装。']],
  [5, '用了半个月，没有起皮也没有变形。'],
  [4, '总体满意，要是送一块后备箱垫就更好了。'],
  [5, '上午下单，第二天就到了。'],
  [5, '和车严丝合缝，座椅滑轨也不挡，推荐。', ['谢谢支持，平时用湿布擦一擦就好。']],
];

/**
 * seedBuyers starts over when the list ends, but seedMember doesn't: it begins at the second
 * entry, so the list must be longer than the number of lines in the member's two orders.
 */
const onAnything: Opinion[] = [
  [5, '包装严实，和描述一致，已经用上了。'],
  [5, '比店里便宜不少，型号也对得上。'],
  [4, '东西不错，物流比预计晚了一天。'],
  [5, '回购了，质量一直稳定。', ['感谢信任，祝您一路平安。']],
  [3, '能用，说明写得不够清楚。'],
  [5, '朋友推荐的，确实靠谱。'],
  [4, '价格实在，下次保养还在这里买。'],
  [5, '问了好几个问题，客服都答得很耐心。'],
  [5, '跑了两趟林芝，没出过毛病。'],
  [4, '做活动时下的单，很划算。', ['谢谢惠顾，领券中心每月都有新券。']],
  [5, '修理厂的师傅看了也说不错。'],
];

/** Answers the review's uuid. */
export const sendReview = (buyer: Person, { uuid }: OrderLine, verdict: object): string =>
  buyer.run('qorreview_web.submit_comment', { item_type: lineTable.name, item_uuid: uuid, images: [], ...verdict })
    .object.uuid;

function review(seeder: Seeder, buyer: Person, line: OrderLine, [score, name, replies = []]: Opinion): void {
  const { records, random } = seeder;
  const image = line.data.product_image!;
  // A draw of 0 sends no picture, 1 only the -2.svg view, and 2 that view and the main one.
  const images = [image.replace('.svg', '-2.svg'), image].slice(0, random.whole(0, 2));
  // Only scores of 4 and 5 earn tags. A lower score makes no random draw here, so changing a score
  // shifts the draws that follow.
  const tags = records.all(reviewTagTable, { item_type: 'product' }).filter(() => score > 3 && random.chance(0.4));
  const parent_uuid = sendReview(buyer, line, {
    name,
    score,
    images: images.map((key) => mediaItem(key, 800, 800)),
    tag_uuids: tags.map((tag) => tag.uuid),
  });
  // A reply is a review row with a parent_uuid, created by the staff, whose name the write rule
  // puts on it.
  for (const reply of replies)
    seeder.staff.run('qorreview_review_admin.create', { formData: { name: reply, parent_uuid } });
}

/** Each order holds the sample product and two others, so that nearly all goods have a review. */
function seedBuyers(seeder: Seeder): void {
  const { records } = seeder;
  const buyers = buyerNames.map((name, index) => seeder.signUp(`1380000150${index + 1}`, name));
  const others = records.all(productTable, { name: { not: sampleProductName } }).map(({ data }) => data.name);

  // Counts reviews of the other goods across all orders. With 11 opinions, the twelfth such review
  // gets the first text again.
  let turn = 0;
  onSampleProduct.forEach((opinion, index) => {
    // Seven buyers take turns, so the eighth opinion, which tells of a second purchase, falls to
    // the buyer who wrote the first.
    const buyer = buyers[index % buyers.length];
    // Orders lie three days apart, from 57 days ago down to 6 for the eighteenth. Its review
    // follows four days later, 2 days ago; a nineteenth opinion would be reviewed tomorrow.
    const made = seeder.daysAgo(57 - index * 3, '11:20');
    const names = [sampleProductName, ...others.slice(index * 2, index * 2 + 2)];
    const order = seeder.at(made, () => {
      const placed = buy(seeder, buyer, Object.fromEntries(names.map((name) => [name, 1])));
      payOnline(records, placed);
      return placed;
    });
    // Has to come before the reviews, as writeReview refuses a line whose order is not finished.
    deliver(seeder, order, buyer);
    seeder.at(later(days(4), made), () => {
      for (const line of linesOf(records, order)) {
        if (line.data.product_name !== sampleProductName)
          review(seeder, buyer, line, onAnything[turn++ % onAnything.length]);
        else seeder.named(`sample review ${index}`, () => review(seeder, buyer, line, opinion));
      }
    });
  });
}

/** The sample member has reviewed their oldest purchases; the later ones still wait. */
function seedMember(seeder: Seeder): void {
  const { records, member } = seeder;
  const finished = { siteuser_id: member.siteuserId, type: 'product', state: 'success' } as const;
  // Ascending by creation and cut at two, this takes the oldest finished orders and leaves the
  // lines of later ones unreviewed.
  const orders = records.all(orderTable, finished, { order: ['created'], limit: 2 });
  records.all(lineTable, { order_uuid: { in: orders.map(({ uuid }) => uuid) } }).forEach((line, index) => {
    seeder.at(later(days(5), line.created), () => review(seeder, member, line, onAnything[index + 1]));
  });
}

export function seedReviews(seeder: Seeder): void {
  for (const [item_type, { tags, criteria }] of Object.entries(offered)) {
    for (const name of tags) seeder.add(reviewTagTable, { name, item_type });
    for (const name of criteria) seeder.add(criterionTable, { name, item_type });
  }
  seedBuyers(seeder);
  seedMember(seeder);
}
