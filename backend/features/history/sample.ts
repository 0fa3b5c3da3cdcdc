import type { Seeder } from '../../sample/seeder.ts';
import { visitTable } from './tables.ts';
import { carTable } from '../cars/tables.ts';
import { keptCarTable } from '../favourites/tables.ts';
import { memberTable } from '../../records/index.ts';

const names = [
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

/** Buyers who looked at cars and kept some, so that rankings and suggestions have something to tell. */
export function seedBuyers(seeder: Seeder): void {
  const { random } = seeder;
  const onSale = seeder.records.all(carTable, { car_status: 'key_1' }, { order: ['id'] });
  for (const name of names) {
    const member = seeder.add(memberTable, {
      name,
      is_staff: false,
      credit: random.whole(0, 900),
      growth: random.whole(0, 400),
      sex: 'default',
      type: 'key_0',
    });
    for (let visit = 0; visit < 14; visit += 1) {
      // Squaring the number makes some cars far better known than others; the stride spreads them over all cities.
      const car = onSale[(Math.floor(random.next() ** 2.4 * onSale.length) * 31) % onSale.length];
      const seen = seeder.daysAgo(random.between(1, 40));
      const number = random.whole(1, 6);
      seeder.add(
        visitTable,
        {
          car_info_uuid: car.uuid,
          member_uuid: member.uuid,
          start_time: seen,
          end_time: seen,
          is_repeat_today: number > 1,
          number,
        },
        seen,
      );
      if (random.chance(0.35)) seeder.add(keptCarTable, { car_info_uuid: car.uuid, member_uuid: member.uuid }, seen);
    }
  }
}
