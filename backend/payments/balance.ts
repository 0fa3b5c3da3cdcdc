import {
  choice,
  defineTable,
  int,
  notFound,
  Refused,
  siteuser,
  siteuserTable,
  text,
  type Records,
} from '../records/index.ts';

/** A row's amount is always positive: its type says which way the money went. */
const signs = { orderitem: 1, system: 1, refund: 1, withdraw: -1, system_deduct: -1 };

export const walletTable = defineTable('qorcharge_walletitem', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    type: choice(
      { orderitem: '分佣', system: '充值', refund: '退款', withdraw: '提现', system_deduct: '扣除' },
      { required: true },
    ),
    money: int({ required: true, min: 1 }),
    remark: text({ required: true }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  flat: true,
  depth: 0,
  order: ['-created', '-id'],
});

interface BalanceChange {
  /** In: "system" (top-up), "refund", "orderitem" (commission). Out: "system_deduct" (payment), "withdraw". */
  type: keyof typeof signs;
  /** In fen, never negative. */
  money: number;
  remark: string;
}

export const signedMoney = ({ type, money }: BalanceChange) => signs[type] * money;

/** The only way in which a balance changes, so that its rows add up to it. Answers the row; an amount of 0 has none. */
export function changeBalance(records: Records, siteuserId: number, change: BalanceChange) {
  if (!Number.isSafeInteger(change.money) || change.money < 0) throw new Refused('金额无效');
  if (change.money === 0) return null;
  return records.transaction(() => {
    const account = records.get(siteuserTable, siteuserId);
    if (!account) throw notFound();
    const balance = account.data.pshop_money + signedMoney(change);
    if (balance < 0) throw new Refused('余额不足');
    records.update(siteuserTable, account, { pshop_money: balance });
    return records.create(walletTable, { ...change, siteuser_id: siteuserId });
  });
}

/** Money that had left a person, for an order or to their bank, comes into their balance. The caller sees to it that it happens once. */
export const payBack = (records: Records, siteuserId: number, refund: Omit<BalanceChange, 'type'>) =>
  changeBalance(records, siteuserId, { ...refund, type: 'refund' });
