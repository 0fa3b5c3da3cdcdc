/*
 * Fills a demo shop with a referral programme: its settings, three promoters in different states,
 * two levels of invited users, and orders and withdrawals spread over the past weeks.
 * `seedPromoters` runs the steps in order, since each one needs people or rows that earlier ones
 * made. Most steps go through `seeder.at`, which takes the moment at which a step is to happen.
 * The helpers pass on the `Person` and `Order` objects they get, so that later steps can act on
 * the same records.
 */
import { days, hours, later } from '../../clock.ts';
import type { Person } from '../../sample/person.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { agreeToRefund } from '../afterSales/company.ts';
import { buy } from '../checkout/samplePurchase.ts';
import { commissionOn } from '../mall/prices.ts';
import { activeSkusOf } from '../mall/skus.ts';
import { productTable } from '../mall/tables.ts';
import { linesOf, type Order } from '../orders/order.ts';
import { deliver, keepOpen, payOnline, ship } from '../orders/sampleOrders.ts';
import { placeBelow } from './invitations.ts';
import { approvePromoter, disablePromoter } from './promoter.ts';
import { settingsTable } from './tables.ts';
import { payWithdrawal, refuseWithdrawal } from './withdrawals.ts';

/**
 * One mobile for each state: approved, applied but unanswered, and disabled. Tests find the
 * approved one through `running`, so these keys are used outside the seeding too.
 */
export const samplePromoters = { running: '13800001701', underReview: '13800001702', disabled: '13800001703' };

/**
 * Positions matter: the first friend becomes a promoter and `addOrders` picks buyers by index up
 * to 9, so at least ten names are needed.
 */
const friendNames =
  '格桑花开 老马识途 一路向西 阿布 雪山下的猫 周末去露营 酥油茶 小鹿乱撞 四驱老李 星空旅人 晚风 不堵车'.split(' ');
const customerNames = ['高原红', '白玛', '第二个轮胎'];

function addSettings(seeder: Seeder): void {
  const choices = ['朋友圈', '车友群', '门店推荐'].map((name, index) => ({ key: `key_${index}`, name }));
  // `withdraw_min` and `withdraw_max` keep the table's defaults of 100 and 500,000 fen, which the
  // description repeats as 1 and 5000 yuan. Change them together.
  seeder.add(settingsTable, {
    apply_need_pform: true,
    apply_pform: {
      fields: [
        { key: 'name', label: '真实姓名', type: 'text', required: true },
        { key: 'city', label: '所在城市', type: 'text', required: true },
        { key: 'channels', label: '推广渠道', type: 'checkbox', choices },
        { key: 'is_experienced', label: '有推广经验', type: 'bool' },
      ],
    },
    withdraw_type: 'alipay',
    withdraw_types: ['alipay', 'bank', 'wechat', 'offline'],
    withdraw_description:
      '单笔提现 1 元至 5000 元，不收手续费，审核通过后 1 至 3 个工作日到账。订单售后期内的佣金暂不可提现。',
  });
}

function applied(person: Person, name: string): Person {
  // The keys answer the required fields of the form in `addSettings`; `key_1` is the second of the
  // generated choices.
  person.run('qorpsp_user.apply', { formdata: { name, city: '拉萨', channels: ['key_1'] } });
  return person;
}

/** They register two days apart. */
const invite = (seeder: Seeder, promoter: Person, names: string[], firstMobile: number, daysAgo: number) =>
  names.map((name, index) =>
    seeder.at(seeder.daysAgo(daysAgo - 2 * index, `${10 + index}:${seeder.random.whole(10, 59)}`), () => {
      // Mobiles count up from `firstMobile`. Twelve friends starting at 711 end at 722, clear of
      // the customers, who start at 731; a longer list must not run into that range.
      const friend = seeder.signUp(String(firstMobile + index), name);
      placeBelow(seeder.records, friend.siteuserId, promoter.siteuserId);
      return friend;
    }),
  );

function addOrders(seeder: Seeder, friends: Person[], customers: Person[]): void {
  const { records } = seeder;
  // Only goods with more than 10 pieces, in the product itself and in each active SKU, are bought,
  // so the orders can't use up a scarce one. The highest commission comes first.
  const goods = records
    .all(productTable, { is_pshop: true })
    .filter(({ data }) => [data, ...activeSkusOf(data).map(({ config }) => config)].every(({ stock }) => stock > 10))
    .sort((one, other) => commissionOn(other) - commissionOn(one));
  let count = 0;

  function order(buyer: Person, daysAgo: number, then: (order: Order) => unknown): Order {
    // Takes turns among the five best goods, or fewer if there are fewer. `count` goes up here,
    // before the hour below is built, so the first order falls between 11:10 and 11:59.
    const { name } = goods[count++ % Math.min(goods.length, 5)].data;
    return seeder.at(seeder.daysAgo(daysAgo, `1${count % 10}:${seeder.random.whole(10, 59)}`), () => {
      const made = buy(seeder, buyer, { [name]: 1 });
      then(made);
      return made;
    });
  }
  // Payment happens in the callback, so it shares the moment of the order.
  const paid = (buyer: Person, daysAgo: number) => order(buyer, daysAgo, (made) => payOnline(records, made));
  function finished(buyer: Person, daysAgo: number): Order {
    const made = paid(buyer, daysAgo);
    deliver(seeder, made, buyer);
    return made;
  }

  // Gives orders 43, 40, 37 and 34 days ago, each after its buyer signed up: the friend at index 4
  // joined 50 days ago.
  [1, 2, 3, 4].forEach((index) => finished(friends[index], 46 - 3 * index));
  finished(customers[0], 30);
  order(friends[5], 21, ({ uuid }) => friends[5].run('qororder_user.create_action_user_cancel', { order_uuid: uuid }));

  const returned = finished(friends[6], 12);
  // Counted from the order's own creation, so the refund falls about 8 days ago and moves along if
  // the order's day is changed.
  seeder.at(later(days(4), returned.created), () => {
    const orderitem_uuid = linesOf(records, returned)[0].uuid;
    const form = { orderitem_uuid, type: 'refund_money', request_description: '运输途中压坏了。', images: [] };
    agreeToRefund(records, friends[6].run('qororder_refund_web.apply', form).object, '已核实，货款已退回您的余额。');
  });

  finished(friends[7], 6);
  ship(seeder, paid(customers[1], 3), 3);
  paid(friends[8], 2);
  order(friends[9], 1, (made) => keepOpen(seeder, made));
}

function addWithdrawals(seeder: Seeder, promoter: Person): void {
  const { records } = seeder;
  const ask = (daysAgo: number, request: object) =>
    seeder.at(seeder.daysAgo(daysAgo, '20:15'), () => promoter.run('qorpsp_withdraw_user.apply', request).object);
  const alipay = { withdraw_type: 'alipay', alipay_account: 'zhuoma@example.com', alipay_name: '卓玛' };
  const bank = {
    withdraw_type: 'bank',
    account_bank: '雪域银行城关支行',
    account_name: '卓玛',
    account_number: '6200001234',
  };

  const refused = ask(14, { ...bank, money: 2000, remark: '提现到工资卡' });
  // Asked at 20:15 and refused 14 hours later, at 10:15 the next morning. The money is thus back
  // before the second request for the same sum at 20:15 that evening.
  seeder.at(later(hours(14), refused.created), () =>
    refuseWithdrawal(records, refused, '卡号位数不对，请核对后重新申请。'),
  );
  const paid = ask(13, { ...alipay, money: 2000, remark: '改用支付宝收款' });
  seeder.at(later(hours(15), paid.created), () => payWithdrawal(records, paid, '已转账，请查收。'));
  // Left unanswered, so that one withdrawal stays open.
  ask(1, { ...alipay, money: 1000, remark: '本月佣金' });
}

export function seedPromoters(seeder: Seeder): void {
  const { records } = seeder;
  addSettings(seeder);
  const promoter = applied(seeder.signUp(samplePromoters.running, '卓玛爱自驾'), '卓玛');
  approvePromoter(records, promoter.siteuserId);
  applied(seeder.signUp(samplePromoters.underReview, '许一诺'), '许一诺');
  disablePromoter(records, applied(seeder.signUp(samplePromoters.disabled, '陈大路'), '陈大路').siteuserId);

  const friends = invite(seeder, promoter, friendNames, 13800001711, 58);
  // The first friend joined 58 days ago and is approved 50 days ago, before the first customer
  // arrives 40 days ago. Those customers therefore stand two levels below the first promoter.
  seeder.at(seeder.daysAgo(50), () => approvePromoter(records, applied(friends[0], '格桑').siteuserId));
  addOrders(seeder, friends, invite(seeder, friends[0], customerNames, 13800001731, 40));
  addWithdrawals(seeder, promoter);
}
