/*
 * Signs up the sample members and gives the first of them money and points to spend. The buyers
 * are tied together by their mobile numbers: `seedMembers` signs them up under the numbers that
 * `sampleBuyers` later asks for, so both must go through `buyerMobile`.
 */
import { changeBalance, changePoints } from '../../payments/index.ts';
import { memberTable } from '../../records/index.ts';
import { sampleMobiles, type People } from '../../sample/people.ts';
import type { Seeder } from '../../sample/seeder.ts';

const buyerNames = [
  '青稞酒',
  '山脚下的风',
  '阿柚',
  '慢慢开',
  '半块砖',
  '小河马',
  '云上走走',
  '老周修车',
  '橘子汽水',
  '北纬三十度',
];

/**
 * Consecutive numbers: index 0 ends in 01 and index 9 in 10.
 */
const buyerMobile = (index: number) => String(13600000001 + index);

/** The public: ten members for whatever other people do, such as looking, buying and reviewing. */
export const sampleBuyers = (people: People) => buyerNames.map((_, index) => people.person(buyerMobile(index)));

export function seedMembers(seeder: Seeder): void {
  const { records } = seeder;
  // Long before anything that other features let them do.
  seeder.at(seeder.daysAgo(400, '10:00'), () => {
    const { siteuserId } = seeder.signUp(sampleMobiles.member, '林小满');
    seeder.signUp(sampleMobiles.newcomer);
    const { memberUuid } = seeder.signUp(sampleMobiles.staff, '周予安');
    // Signing up makes an ordinary member, so the staff marks are set afterwards, on the record
    // that it has just made.
    records.update(memberTable, records.get(memberTable, memberUuid)!, {
      name: '周予安',
      is_staff: true,
      type: 'key_1',
    });
    buyerNames.forEach((name, index) => seeder.signUp(buyerMobile(index), name));

    changeBalance(records, siteuserId, { type: 'system', money: 500_000, remark: '门店充值' });
    changePoints(records, siteuserId, { type: 'system', credit: 2000, remark: '开业活动赠送' });
  });
}
