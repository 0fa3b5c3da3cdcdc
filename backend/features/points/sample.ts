import { days, later } from '../../clock.ts';
import { changePoints, type PointsChange } from '../../payments/points.ts';
import type { Seeder } from '../../sample/seeder.ts';

export function seedPoints(seeder: Seeder): void {
  const { records, member, staff } = seeder;
  const book = (daysAgo: number, change: PointsChange) =>
    seeder.at(seeder.daysAgo(daysAgo, '10:00'), () => changePoints(records, member.siteuserId, change));

  const end_date = seeder.daysAgo(4, '10:00');
  book(34, { type: 'system', credit: 100, remark: '店庆限时积分', end_date });
  book(4, { type: 'expire', credit: -100, remark: '店庆限时积分已到期', state: 'expired', end_date });
  book(2, {
    type: 'purchase',
    credit: 88,
    remark: '购物奖励，售后期结束后到账',
    state: 'pending',
    end_date: later(days(365), seeder.today),
  });
  seeder.at(seeder.daysAgo(3, '18:42'), () =>
    member.run('qorcredit_user.send_to_siteuser', { credit: 50, mobile: staff.mobile }),
  );
}
