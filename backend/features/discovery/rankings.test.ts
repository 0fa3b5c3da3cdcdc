import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { visitTable } from '../history/tables.ts';
import { carTable } from '../cars/tables.ts';
import { keptCarTable } from '../favourites/tables.ts';

const { records, guest, member, newcomer } = openTestBackend();
const isFalling = (numbers: number[]) => numbers.every((number, index) => index === 0 || number <= numbers[index - 1]);

test('the sales ranking counts sold cars by model and gives prices in 万元', () => {
  const ranking = guest.run('car_sales_ranking');
  assert.ok(ranking.length > 3 && isFalling(ranking.map((entry: { sales_count: number }) => entry.sales_count)));
  const [{ sales_count, latest_sold_car: latest }] = ranking;
  const sold = records.all(carTable, { car_status: 'key_2', models_uuid: latest.models_uuid });
  assert.equal(sales_count, sold.length);
  const car = sold.find(({ id }) => id === latest.id)!;
  assert.equal(latest.price, car.data.price! / 10000);
  assert.ok(latest.brand_uuid__toone.data.brand_id);
});

test('the popularity ranking adds up all views and favourites of a car', () => {
  const [first] = guest.run('car_hot_ranking');
  const ofCar = { car_info_uuid: first.uuid };
  const views = records.all(visitTable, ofCar).reduce((sum, { data }) => sum + data.number, 0);
  assert.equal(first.browseCount, views);
  assert.equal(first.collectCount, records.count(keptCarTable, ofCar));
});

test('one member moves a car up by a few views and one favourite, whatever their records say', () => {
  const { uuid: car_info_uuid, browseCount, collectCount } = guest.run('car_hot_ranking').at(-1);
  for (const number of [1e9, 2e9]) {
    newcomer.run('browse_records_web.create', { formData: { car_info_uuid, number } });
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
