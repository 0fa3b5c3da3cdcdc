/*
 * Fills the card tables with benefits, levels, buyable periods and growth rules, then gives one
 * member a history of cards and growth. setUpCards has to run before seedCards, which finds its
 * levels by name and asserts that they exist. Both write through the seeder, and seedCards uses
 * the member's own commands, so that orders are made and paid along the way.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { payOnline } from '../orders/sampleOrders.ts';
import { changeGrowth } from './growth.ts';
import { benefitTable, configTable, growthRuleTable, levelTable, periodTable, type Level } from './tables.ts';

/**
 * The keys are not stored: levels name benefits by them, and setUpCards swaps them for uuids.
 */
const benefits = {
  check: ['免费安全检测', '到店享 21 项车辆安全检测'],
  birthday: ['生日礼遇', '生日当月到店领取养护礼包'],
  wash: ['每月免费洗车', '合作门店每月一次标准洗车'],
  adviser: ['专属购车顾问', '一对一陪同看车、试驾'],
  transfer: ['代办过户', '过户、上牌全程免服务费'],
  rescue: ['道路救援', '市区 50 公里内免费拖车、搭电'],
  spare: ['代步车服务', '维修期间提供代步车 3 天'],
  polish: ['精洗打蜡', '每月一次内外精洗和打蜡'],
  labour: ['保养免工时费', '常规保养只付配件费用'],
  oxygen: ['高原应急包', '长途出行前免费借用应急包'],
};

type SampleLevel = [name: string, benefits: (keyof typeof benefits)[], terms: number | [day: number, price: number][]];

/** A free level has its growth value as its terms, the others their periods. */
const levels: Record<Level['data']['type'], SampleLevel[]> = {
  free: [
    ['青铜会员', ['check'], 0],
    ['白银会员', ['check', 'birthday'], 300],
    ['黄金会员', ['check', 'birthday', 'wash'], 1000],
    ['钻石会员', ['check', 'birthday', 'wash', 'adviser'], 3000],
  ],
  pay: [
    [
      '畅行会员',
      ['wash', 'adviser', 'rescue'],
      [
        [30, 1990],
        [90, 4990],
        [365, 16800],
      ],
    ],
    [
      '尊享会员',
      ['wash', 'adviser', 'rescue', 'transfer', 'spare'],
      [
        [90, 9900],
        [365, 32800],
      ],
    ],
  ],
  card: [
    [
      '洗美卡',
      ['wash', 'polish'],
      [
        [30, 3900],
        [180, 19900],
      ],
    ],
    [
      '养护卡',
      ['check', 'labour'],
      [
        [180, 12800],
        [365, 22800],
      ],
    ],
    [
      '远行卡',
      ['rescue', 'oxygen', 'spare'],
      [
        [15, 2990],
        [90, 9950],
      ],
    ],
  ],
};

export function setUpCards(seeder: Seeder): void {
  seeder.records.ensure(configTable);
  // Benefits are stored first, since a level row holds their uuids.
  const uuids = Object.fromEntries(
    Object.entries(benefits).map(([key, [name, summary]]) => [key, seeder.add(benefitTable, { name, summary }).uuid]),
  );
  for (const type of ['free', 'pay', 'card'] as const) {
    // Level numbers restart at 1 for each type, so 洗美卡 is level 1 of card just as 青铜会员 is of free.
    for (const [index, [name, keys, terms]] of levels[type].entries()) {
      // 白银会员 has 300 as its terms and gets min_growth 300 and no periods; 畅行会员 gets min_growth 0
      // and three periods.
      const [min_growth, periods] = typeof terms === 'number' ? [terms, []] : [0, terms];
      const member_benefit_uuids = keys.map((key) => uuids[key]);
      const { uuid } = seeder.add(levelTable, { type, level: index + 1, name, min_growth, member_benefit_uuids });
      for (const [day, price] of periods) seeder.add(periodTable, { member_level_uuid: uuid, day, price });
    }
  }
  seeder.add(growthRuleTable, { type: 'buy', growth: 20, summary: '每完成一笔商品订单，获得 20 成长值' });
  seeder.add(growthRuleTable, { type: 'buy_money', growth: 10, summary: '商品每消费 100 元，获得 10 成长值' });
}

/** Beside what the member's purchases have earned. */
const gifts = [
  [58, 50, '新会员见面礼'],
  [36, 10, '到店看车奖励'],
  [27, 10, '车主课堂签到'],
  [15, 10, '完成服务回访'],
] as const;

export function seedCards(seeder: Seeder): void {
  const { records, member } = seeder;
  // Applying 59 days ago puts the card before the first gift, 58 days ago, and the first purchase,
  // 52 days ago.
  seeder.at(seeder.daysAgo(59, '09:40'), () => member.run('qorcard_card_user.apply', {}));
  for (const [name, daysAgo] of [
    ['畅行会员', 52],
    ['洗美卡', 45],
    ['养护卡', 21],
  ] as const) {
    const level = records.find(levelTable, { name })!;
    const period = records.find(periodTable, { member_level_uuid: level.uuid })!;
    // Buying and paying share one moment, and the order that buy returns is what payOnline gets.
    seeder.at(seeder.daysAgo(daysAgo, '20:16'), () =>
      payOnline(records, member.run('qorcard_card_user.buy', { product_uuid: period.uuid }).order),
    );
  }
  for (const [daysAgo, growth, remark] of gifts)
    seeder.at(seeder.daysAgo(daysAgo, '10:12'), () =>
      changeGrowth(records, member.siteuserId, { type: 'send', growth, remark }),
    );
}
