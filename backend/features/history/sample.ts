import { dayOf, later, toMillis } from '../../clock.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { carTable } from '../cars/tables.ts';
import { sampleBuyers } from '../members/sample.ts';
import { cities, listPlaces } from '../stores/sample.ts';

/** Fits the cars of whose series one of that type is on sale in the home city. */
function ofSeriesAtHome(seeder: Seeder, car_type: 'key_0' | 'key_1') {
  const city_regions_uuid = listPlaces(seeder).regions.get(cities[0].code);
  const atHome = seeder.records.all(carTable, { car_status: 'key_1', city_regions_uuid, car_type });
  return { series_uuid: { in: atHome.map(({ data }) => data.series_uuid) } };
}

/** Buyers look at cars and keep some, so that rankings and suggestions have something to tell. */
export function seedVisits(seeder: Seeder): void {
  const { random } = seeder;
  // What they look at is suggested to everybody, and should then be found among the used and among the new cars.
  const and = [ofSeriesAtHome(seeder, 'key_0'), ofSeriesAtHome(seeder, 'key_1')];
  const onSale = seeder.records.all(carTable, { car_status: 'key_1', and }, { order: ['id'] });
  for (const buyer of [...sampleBuyers(seeder), seeder.member]) {
    const seenCars = new Set<string>();
    for (let visit = 0; visit < 14; visit += 1) {
      // Squaring the number makes some cars far better known than others; the stride spreads them over all cities.
      const car = onSale[(Math.floor(random.next() ** 2.4 * onSale.length) * 31) % onSale.length];
      const seen = later(random.next() * (toMillis(seeder.today) - toMillis(car.created)), car.created);
      const number = random.whole(1, 6);
      const formData = {
        car_info_uuid: car.uuid,
        start_time: seen,
        end_time: seen,
        is_repeat_today: number > 1,
        number,
      };
      seeder.at(seen, () => {
        // A car's further views of a day add no record.
        const carAndDay = `${car.uuid} ${dayOf()}`;
        if (!seenCars.has(carAndDay)) buyer.run('browse_records_admin.create', { formData });
        seenCars.add(carAndDay);
        if (random.chance(0.35)) buyer.run('collect_vehicle_admin.create', { formData: { car_info_uuid: car.uuid } });
      });
    }
  }
}
