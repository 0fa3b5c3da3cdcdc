import {
  choice,
  defineTable,
  int,
  memberTable,
  notFound,
  Refused,
  siteuser,
  siteuserTable,
  text,
  time,
} from '../records/index.ts';
import type { DataOf, Records, RowOf } from '../records/index.ts';

export const pointsTable = defineTable('qorcredit_item', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    type: choice(
      {
        checkin: '签到',
        append: '补签',
        reward: '连续签到奖励',
        send: '赠送好友',
        receive: '好友赠送',
        purchase: '购物奖励',
        order: '下单抵扣',
        refund: '订单退回',
        expire: '积分过期',
        system: '系统发放',
      },
      { required: true },
    ),
    /** A pending entry is not in the balance yet; an expired one took lapsed points out of it. */
    state: choice({ active: '已生效', pending: '待生效', expired: '已过期' }, { default: 'active' }),
    /** Positive for a gain, negative for a spending. */
    credit: int({ required: true }),
    remark: text({ required: true }),
    end_date: time(),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  depth: 0,
  order: ['-created', '-id'],
});

type Entry = DataOf<typeof pointsTable>;

export type PointsChange = Pick<Entry, 'type' | 'credit' | 'remark'> & Partial<Pick<Entry, 'state' | 'end_date'>>;

function book(records: Records, { siteuser_id, credit }: Entry): void {
  if (!records.get(siteuserTable, siteuser_id)) throw notFound();
  const member = records.ensure(memberTable, { siteuser_id });
  const balance = member.data.credit + credit;
  if (balance < 0) throw new Refused('积分不足');
  records.update(memberTable, member, { credit: balance });
}

/** The only way in which points change, so that the ledger always adds up to them. A change of 0 leaves no entry. */
export function changePoints(records: Records, siteuserId: number, change: PointsChange) {
  if (!Number.isSafeInteger(change.credit)) throw new Refused('积分数量无效');
  if (change.credit === 0) return null;
  return records.transaction(() => {
    const entry = records.create(pointsTable, { ...change, siteuser_id: siteuserId });
    if (entry.data.state !== 'pending') book(records, entry.data);
    return entry;
  });
}

/** Brings a pending entry into the balance, once. */
export function releasePoints(records: Records, { id }: RowOf<typeof pointsTable>): void {
  records.transaction(() => {
    const entry = records.find(pointsTable, { id, state: 'pending' });
    if (entry) book(records, records.update(pointsTable, entry, { state: 'active' }).data);
  });
}
