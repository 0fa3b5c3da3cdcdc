/*
 * Fills the directory with sample stores, their goods, reviews, pauses, applications and an
 * advert. A store's number, `place`, decides its trade, street, position, pictures and opening
 * day, so nothing is random. Stores open first, then buyers order and review, and some stores
 * pause at the end. Merchant types, categories and the flagship store must already be there, since
 * their lookups are asserted to find something.
 */
import { days, later } from '../../clock.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { advertise } from '../ads/advertise.ts';
import { buy } from '../checkout/samplePurchase.ts';
import { addStoreGoods } from '../mall/sample.ts';
import type { Product } from '../mall/tables.ts';
import { sampleBuyers } from '../members/sample.ts';
import { refuseMerchant } from '../merchants/review.ts';
import { galleryOf, sampleStoreNames } from '../merchants/sample.ts';
import { applyForStore, openStore } from '../merchants/sampleStores.ts';
import { tradePicture, trades } from '../merchants/sampleTrades.ts';
import { merchantCategoryTable, merchantTable, merchantTypeTable } from '../merchants/tables.ts';
import { linesOf } from '../orders/order.ts';
import { deliver, payOnline } from '../orders/sampleOrders.ts';
import { sendReview } from '../reviews/sample.ts';

/**
 * Each name is two characters long, which `formOf` relies on when it cuts the contact's name from
 * the store's.
 */
const owners = '达瓦 宏达 次仁 天路 旺堆 川藏 拉姆 顺通 曲珍 圣洁 央金 索朗 金鹏 尼玛 吉祥 白玛 蜀鑫'.split(' ');
const streets = ['北京中路', '当热西路', '江苏东路', '娘热北路', '夺底路', '林廓北路', '色拉路'];
/**
 * Keyed by score. `rate` gives just 4 and 5, so another score would need a text here.
 */
const opinions: Record<number, string> = { 4: '东西不错，到店等了一会儿。', 5: '老板实在，型号配得准。' };

/**
 * Wraps round, so any `place` from 0 up has a trade, including 19, 20 and 22 used below.
 */
const tradeAt = (place: number) => trades[place % trades.length];

/**
 * Builds the form that both opened stores and mere applicants hand in. The category is found by
 * the trade's name, so the two must be spelled alike.
 */
function formOf({ records }: Seeder, name: string, place: number) {
  const trade = tradeAt(place);
  return {
    name,
    image: tradePicture(place),
    description: `主营${trade.children.join('、')}，可到店安装。`,
    type_uuid: records.find(merchantTypeTable, { is_infoform: false })!.uuid,
    category_uuid: records.find(merchantCategoryTable, { name: trade.name })!.uuid,
    delivery_type: 'store' as const,
    contact_name: name.slice(0, 2),
    contact_mobile: `0891-63002${String(place).padStart(2, '0')}`,
    detail: `${streets[place % streets.length]} ${12 + place * 7} 号`,
  };
}

function runStore(seeder: Seeder, mobile: string, name: string, place: number, end_date?: string) {
  // Place 0 joins 130 days ago at 10:10 and place 16 joins 82 days ago at 17:42. The minutes stay
  // below 60 up to place 24.
  const joined = seeder.daysAgo(130 - 3 * place, `${10 + (place % 9)}:${10 + 2 * place}`);
  const owner = seeder.at(joined, () => seeder.signUp(mobile, name));
  // Place 3 lies at 91.102000,29.665000: longitude grows with each place, while latitude repeats
  // after five.
  const store = openStore(seeder, owner, formOf(seeder, name, place), {
    position: `${(91.09 + place * 0.004).toFixed(6)},${(29.65 + (place % 5) * 0.005).toFixed(6)}`,
    images: place % 3 === 0 ? galleryOf(tradePicture(place), tradePicture(place + trades.length)) : [],
    is_recommend: place === 7,
    ...(end_date && { end_date }),
  });
  // The goods are returned for `rate` to buy, the owner for pausing the store.
  return { owner, goods: addStoreGoods(seeder, store, tradeAt(place).goods) };
}

/** A store's rating is that of its reviews, so two buyers try each of these goods. */
function rate(seeder: Seeder, goods: Product[]): void {
  // Keyed by product name with a quantity of 1, so goods of the same name become one entry.
  const basket = Object.fromEntries(goods.map(({ data }) => [data.name, 1]));
  for (const [turn, buyer] of sampleBuyers(seeder).slice(-2).entries()) {
    // The first buyer orders 40 days ago and the second 28 days ago, both after the last of these
    // stores opened. The order is paid before it is handed back, as delivery follows.
    const order = seeder.at(seeder.daysAgo(40 - turn * 12, '15:10'), () => {
      const made = buy(seeder, buyer, basket);
      payOnline(seeder.records, made);
      return made;
    });
    deliver(seeder, order, buyer);
    // Reviews are dated four days after the order itself, so they move along if the purchase days
    // change.
    seeder.at(later(days(4), order.created), () => {
      for (const [index, line] of linesOf(seeder.records, order).entries()) {
        const score = index % (3 + turn * 3) === 0 ? 4 : 5;
        sendReview(buyer, line, { score, name: opinions[score] });
      }
    });
  }
}

export function seedDirectory(seeder: Seeder): void {
  const { records } = seeder;
  const stores = owners.map((owner, place) =>
    runStore(seeder, String(13800001901 + place), owner + tradeAt(place).trade, place),
  );
  // Places 2, 6, 10 and 14 are left out, so no purchase or review is made for them here. The
  // others offer their first product.
  rate(
    seeder,
    stores.filter((_, place) => place % 4 !== 2).map(({ goods }) => goods[0]),
  );
  seeder.at(seeder.daysAgo(5, '18:00'), () => {
    // Places 3, 9 and 15 pause, each through its owner's own request. All three have been through
    // `rate` before.
    for (const { owner } of stores.filter((_, place) => place % 6 === 3))
      owner.run('qorstore_web.change_state', { state: 'pause' });
  });

  // Signs someone up and applies without opening a store; the result is returned so that it can be
  // refused.
  const apply = (daysAgo: number, mobile: string, name: string, place: number) =>
    seeder.at(seeder.daysAgo(daysAgo, '11:20'), () =>
      applyForStore(seeder, seeder.signUp(mobile, name), formOf(seeder, name, place)),
    );
  apply(1, '13800000191', '平措车饰', 22);
  const refused = apply(3, '13800000192', '德吉汽配', 19);
  // Dated a day after the application, which must exist by now for its id.
  seeder.at(seeder.daysAgo(2, '10:00'), () => refuseMerchant(records, refused.id, '营业执照照片不清晰'));
  // A negative number of days lies ahead, so this store's term ends in twelve days.
  runStore(seeder, '13800000193', '罗布轮胎', 20, seeder.daysAgo(-12));

  // The uuid is made while seeding, so the advert's link can be built only after looking the store
  // up by name.
  const flagship = records.find(merchantTable, { name: sampleStoreNames.accessories })!;
  advertise(seeder, 'page1', 'banner/flagship.svg', `app_usedcar-qorstore_detail?uuid=${flagship.uuid}`);
}
