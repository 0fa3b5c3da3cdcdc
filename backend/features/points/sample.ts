/*
 * Gives the sample member a varied ledger: a grant that has expired, a pending reward and a gift
 * to the staff member.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { expirePoints, grantPoints, promisePoints } from './company.ts';

export function seedPoints(seeder: Seeder): void {
  const { records, member, staff } = seeder;
  const on = <Result>(daysAgo: number, step: () => Result) => seeder.at(seeder.daysAgo(daysAgo, '10:00'), step);

  // It ends at the very moment when `expirePoints` runs below, which is allowed, as only a later
  // end is refused.
  const gift = { credit: 100, remark: '店庆限时积分', end_date: seeder.daysAgo(4, '10:00') };
  const granted = on(34, () => grantPoints(records, member.siteuserId, gift));
  on(4, () => expirePoints(records, granted?.id));
  const reward = { credit: 88, remark: '购物奖励，售后期结束后到账', end_date: seeder.daysAgo(-365) };
  on(2, () => promisePoints(records, member.siteuserId, reward));
  seeder.at(seeder.daysAgo(3, '18:42'), () =>
    member.run('qorcredit_user.send_to_siteuser', { credit: 50, mobile: staff.mobile }),
  );
}
