import { wallClock } from '../../clock.ts';
import { changePoints, pointsTable, type PointsChange } from '../../payments/points.ts';
import { memberTable, Refused, type Key, type Records } from '../../records/index.ts';

// The company's side of the ledger. No page takes these steps.

type Grant = Pick<PointsChange, 'credit' | 'remark' | 'end_date'>;

export const grantPoints = (records: Records, siteuserId: number, grant: Grant) =>
  changePoints(records, siteuserId, { ...grant, type: 'system' });

/** The reward for a purchase counts once it is released. */
export const promisePoints = (records: Records, siteuserId: number, grant: Grant) =>
  changePoints(records, siteuserId, { ...grant, type: 'purchase', state: 'pending' });

/** Takes a grant back when its time is over, once, and as far as the member still has points. */
export function expirePoints(records: Records, key: Key): void {
  const grant = records.get(pointsTable, key)?.data;
  if (grant?.state !== 'active' || !grant.end_date || grant.end_date > wallClock()) throw new Refused('积分尚未到期');
  const { siteuser_id, end_date } = grant;
  const lapse = { type: 'expire', state: 'expired', remark: `${grant.remark}已到期`, end_date } as const;
  if (records.count(pointsTable, { ...lapse, siteuser_id }) > 0) return;
  const left = Math.min(grant.credit, records.find(memberTable, { siteuser_id })!.data.credit);
  changePoints(records, siteuser_id, { ...lapse, credit: -left });
}
