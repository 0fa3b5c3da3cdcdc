/*
 * Checks the rankings and suggestions by calling them as a guest, a member and a newcomer and
 * comparing the answers with sums taken straight from the tables. The ranking tests look at the
 * first or last entry, while the last test feeds what is suggested back into the car search to see
 * that it leads somewhere.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Answer } from '../../sample/person.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { visitTable } from '../history/tables.ts';
import { carTable } from '../cars/tables.ts';
import { keptCarTable } from '../favourites/tables.ts';
import { regionTable } from '../regions/tables.ts';

const { records, guest, member, newcomer } = openTestBackend();
/**
 * Equal neighbours pass, so 5, 5, 3 is falling and 3, 5 is not; an empty list passes too.
 */
const isFalling = (numbers: number[]) => numbers.every((number, index) => index === 0 || number <= numbers[index - 1]);

test('the sales ranking counts sold cars by model and gives prices in 万元', () => {
  const ranking = guest.run('car_sales_ranking');
  assert.ok(ranking.length > 3 && isFalling(ranking.map((entry: { sales_count: number }) => entry.sales_count)));
  const [{ sales_count, latest_sold_car: latest }] = ranking;
  const sold = records.all(carTable, { car_status: 'key_2', models_uuid: latest.models_uuid });
  assert.equal(sales_count, sold.length);
  const car = sold.find(({ id }) => id === latest.id)!;
  // The ranking rounds to two decimals, so this equality needs a price in whole hundreds: 123400
  // gives 12.34 both ways.
  assert.equal(latest.price, car.data.price! / 10000);
  assert.ok(latest.brand_uuid__toone.data.brand_id);
});

test('the popularity ranking adds up all views and favourites of a car', () => {
  const [first] = guest.run('car_hot_ranking');
  const ofCar = { car_info_uuid: first.uuid };
  // No cap per member is applied here, so the sums agree only while nobody has more than 20 views
  // of this car.
  const views = records.all(visitTable, ofCar).reduce((sum, { data }) => sum + data.number, 0);
  assert.equal(first.browseCount, views);
  assert.equal(first.collectCount, records.count(keptCarTable, ofCar));
});

test('one member moves a car up by a few views and one favourite, whatever their records say', () => {
  // The newcomer must not have seen or kept this last car before, or the differences below would
  // come out smaller than 20 and 1.
  const { uuid: car_info_uuid, browseCount, collectCount } = guest.run('car_hot_ranking').at(-1);
  for (const number of [1e9, 2e9]) {
    newcomer.run('browse_records_web.create', { formData: { car_info_uuid, number } });
    // The number beside formData must count for nothing, and the second round must not add another
    // favourite.
    newcomer.run('collect_vehicle_web.create', { formData: { car_info_uuid }, number });
  }
  const car = guest.run('car_hot_ranking').find(({ uuid }: { uuid: string }) => uuid === car_info_uuid);
  assert.deepEqual([car.browseCount - browseCount, car.collectCount - collectCount], [20, 1]);
});

test('guesses come from the caller’s own views, never from those of the member that is named', () => {
  assert.deepEqual(guest.run('guess_you_like', { member_uuid: member.memberUuid }).guessList, []);
  const { guessList, seriesList } = member.run('guess_you_like', { member_uuid: '' });
  const guessed = guessList.map(({ data }: { data: { series_id: string } }) => data.series_id);
  assert.ok(guessed.length > 0 && guessList[0].data.series_name);
  assert.ok(seriesList.objects.length > 0);
  assert.ok(
    seriesList.objects.every(({ data }: { data: { series_id: string } }) => !guessed.includes(data.series_id)),
    'a series comes twice',
  );
});

test('every search that is suggested finds cars in the city that the app starts with', () => {
  const city_uuid = records.find(regionTable, { regions_id: '540100' })!.uuid;
  const guesses = [guest, member].flatMap((person) => {
    const { guessList, seriesList } = person.run('guess_you_like');
    return [...guessList, ...seriesList.objects];
  });
  const brands = guest.run('brand_admin.list', { filters: { data__popular: true } }).objects;
  const hot: Answer[] = guest.run('hot_search_list');
  // Hot searches carry their ids at the top, the others under data. An id that an entry lacks goes
  // into the search as undefined.
  const suggested = [...hot, ...[...guesses, ...brands].map(({ data }) => data)];
  // The ranking of sold cars leads to the used ones only.
  const sold = guest.run('car_sales_ranking').map((entry: Answer) => entry.latest_sold_car.brand_uuid__toone.data);
  assert.ok(hot.length > 3 && brands.length > 3);

  const findsNone =
    (car_type: string) =>
    ({ series_id, brand_id }: Answer) =>
      guest.run('car_complex_query', { filters: { city_uuid, car_type, series_id, brand_id } }).meta.total_count === 0;
  assert.deepEqual([...suggested, ...sold].filter(findsNone('key_1')), [], 'no used car');
  assert.deepEqual(suggested.filter(findsNone('key_0')), [], 'no new car');
});
