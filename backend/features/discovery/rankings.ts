/*
 * Ranks sold models, popular cars and series from stored sales, views and favourites. Views and
 * favourites are first capped per member and car, then added up by car, and that one popularity
 * order feeds the hot cars, the hot searches and the series that fill up the guesses. The answers
 * are computed from the records at the time of the call.
 */
import { forAll, pageOf, type Methods } from '../../methods/index.ts';
import type { Records, Row } from '../../records/index.ts';
import { sum } from '../../sum.ts';
import { carTable, type Car } from '../cars/tables.ts';
import { modelTable, seriesTable } from '../catalogue/tables.ts';
import { keptCarTable } from '../favourites/tables.ts';
import { visitTable, type Visit } from '../history/tables.ts';

const rankingLength = 20;

/** The ranking cards put "万元" right behind these two. */
const inTenThousands = (data: Car['data']) => ({
  ...data,
  price: Math.round((data.price ?? 0) / 100) / 100,
  first_price: Math.round((data.first_price ?? 0) / 100) / 100,
});

/**
 * Items without a key are dropped, and keys stand in the order they first appear: a 2, null 9, a
 * 3, b 1 gives a 5, b 1.
 */
function sumBy<Item>(
  items: Item[],
  keyOf: (item: Item) => string | null | undefined,
  weightOf: (item: Item) => number,
) {
  const sums = new Map<string, number>();
  for (const item of items) {
    const key = keyOf(item);
    if (key) sums.set(key, (sums.get(key) ?? 0) + weightOf(item));
  }
  return sums;
}

const viewsOf = ({ data }: Visit) => data.number;

const byCount = (sums: Map<string, number>) => [...sums].sort(([, one], [, other]) => other - one);

/** Opening a car again and again, or having a script say so, makes it no more popular than this. */
const mostViewsOfOne = 20;

/** Adds up by car, where `most` is what one member can add. */
function countByCar<Data extends { car_info_uuid: string | null; member_uuid: string | null }>(
  rows: Row<Data>[],
  weightOf: (row: Row<Data>) => number,
  most: number,
) {
  // Rows without a member share one key per car, so together they add no more than one member
  // could.
  const byMember = Map.groupBy(rows, ({ data }) => `${data.car_info_uuid} ${data.member_uuid}`);
  // With a cap of 20, one member's views of 12 and 15 count 20, and another's 4 bring the car to
  // 24.
  return sumBy(
    [...byMember.values()],
    ([{ data }]) => data.car_info_uuid,
    (own) => Math.min(most, sum(own.map(weightOf))),
  );
}

/** Cars on sale with how often they were seen and kept, the best known first. */
function rankByPopularity(records: Records) {
  const views = countByCar(records.all(visitTable), viewsOf, mostViewsOfOne);
  const favourites = countByCar(records.all(keptCarTable), () => 1, 1);
  // Cars nobody saw or kept are left out. A favourite weighs three views, so 10 views and 4
  // favourites (22) stand before 18 views and 1 (21).
  return records
    .all(carTable, { uuid: { in: [...views.keys(), ...favourites.keys()] }, car_status: 'key_1' })
    .map((car) => ({
      ...car,
      browseCount: views.get(car.uuid) ?? 0,
      collectCount: favourites.get(car.uuid) ?? 0,
    }))
    .sort((one, other) => other.browseCount + other.collectCount * 3 - one.browseCount - one.collectCount * 3);
}

export const rankings = {
  car_sales_ranking: forAll({}, (_, { records }) => {
    // Newest first matters: grouping keeps this order, so the first car of a model is the one
    // taken as its latest.
    const sold = records.all(carTable, { car_status: 'key_2' }, { order: ['-last_modified'] });
    return [...Map.groupBy(sold, ({ data }) => data.models_uuid).values()]
      .sort((one, other) => other.length - one.length)
      .slice(0, rankingLength)
      .map((cars) => {
        const [{ id, uuid, data }] = cars;
        return { id, sales_count: cars.length, latest_sold_car: { id, uuid, ...inTenThousands(data) } };
      });
  }),

  car_hot_ranking: forAll({}, (_, { records }) =>
    rankByPopularity(records)
      .slice(0, rankingLength)
      .map((car) => ({ ...car, data: inTenThousands(car.data) })),
  ),

  hot_search_list: forAll({}, (_, { records }) => {
    // Groups follow the popularity order, so a series ranks by its best known car and not by the
    // sum of its cars.
    const bySeries = Map.groupBy(rankByPopularity(records), ({ data }) => data.series_uuid);
    return [...bySeries.values()].slice(0, 10).map(([car]) => {
      const series = records.related(car, 'series_uuid', seriesTable);
      return {
        id: car.id,
        series_id: series?.data.series_id ?? '',
        series_name: series?.data.name ?? '',
        models_name: records.related(car, 'models_uuid', modelTable)?.data.name ?? '',
      };
    });
  }),

  /** Series that the caller looked at most, whoever the arguments name, and well-known ones to fill the rest. */
  guess_you_like: forAll({}, (_, { records, generic }) => {
    const visits = generic.list(visitTable, {}).objects;
    const seriesOf = (visit: Visit) => records.related(visit, 'car_info_uuid', carTable)?.data.series_uuid;
    const liked = byCount(sumBy(visits, seriesOf, viewsOf))
      .slice(0, 8)
      .map(([uuid]) => uuid);
    // The filter says which series to fetch, not their order, so the sort puts them back by how
    // much they were viewed.
    const guessList = records
      .all(seriesTable, { uuid: { in: liked } })
      .sort((one, other) => liked.indexOf(one.uuid) - liked.indexOf(other.uuid));

    // The difference keeps the popularity order, so the slice below takes the ten best known
    // series not already guessed.
    const others = new Set(rankByPopularity(records).map(({ data }) => data.series_uuid)).difference(new Set(liked));
    return {
      status: 'success',
      guessList: guessList.map(({ id, uuid, data }) => ({
        id,
        uuid,
        data: { series_id: data.series_id, series_name: data.name },
      })),
      seriesList: pageOf(records.all(seriesTable, { uuid: { in: [...others].slice(0, 10) } })),
    };
  }),
} satisfies Methods;
