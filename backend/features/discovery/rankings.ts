import type { RecordRow } from '../../records/schema.ts';
import type { Methods, Records } from '../../methods/method.ts';

const rankingLength = 20;

/** The ranking cards put "万元" right behind these two. */
const inTenThousands = (data: RecordRow['data']) => ({
  ...data,
  price: Math.round(data.price / 100) / 100,
  first_price: Math.round(data.first_price / 100) / 100,
});

const sumBy = (
  rows: RecordRow[],
  keyOf: (row: RecordRow) => string | undefined,
  weightOf: (row: RecordRow) => number,
) => {
  const sums = new Map<string, number>();
  for (const row of rows) {
    const key = keyOf(row);
    if (key) sums.set(key, (sums.get(key) ?? 0) + weightOf(row));
  }
  return sums;
};

const viewsOf = ({ data }: RecordRow) => data.number ?? 1;

const byCount = (sums: Map<string, number>) => [...sums].sort(([, one], [, other]) => other - one);

/** Cars on sale with how often they were seen and kept, the best known first. */
function rankByPopularity(records: Records) {
  const byCar = ({ data }: RecordRow) => data.car_info_uuid;
  const views = sumBy(records.list('browse_records').objects, byCar, viewsOf);
  const favourites = sumBy(records.list('collect_vehicle').objects, byCar, () => 1);
  const known = [...new Set([...views.keys(), ...favourites.keys()])];
  return records
    .list('car_info', { filters: { uuid__in: known, data__car_status: 'key_1' } })
    .objects.map((car) => ({
      ...car,
      browseCount: views.get(car.uuid) ?? 0,
      collectCount: favourites.get(car.uuid) ?? 0,
    }))
    .sort((one, other) => other.browseCount + other.collectCount * 3 - one.browseCount - one.collectCount * 3);
}

export const rankings: Methods = {
  car_sales_ranking(_, { records }) {
    const sold = records.list('car_info', {
      filters: { data__car_status: 'key_2' },
      order_by: ['-last_modified'],
    }).objects;
    return [...Map.groupBy(sold, ({ data }) => data.models_uuid).values()]
      .sort((one, other) => other.length - one.length)
      .slice(0, rankingLength)
      .map((cars) => {
        const [{ id, uuid, data }] = cars;
        return { id, sales_count: cars.length, latest_sold_car: { id, uuid, ...inTenThousands(data) } };
      });
  },

  car_hot_ranking: (_, { records }) =>
    rankByPopularity(records)
      .slice(0, rankingLength)
      .map((car) => ({ ...car, data: inTenThousands(car.data) })),

  hot_search_list(_, { records }) {
    const seen = new Map<string, RecordRow>();
    for (const car of rankByPopularity(records))
      if (!seen.has(car.data.series_uuid)) seen.set(car.data.series_uuid, car);
    return [...seen.values()].slice(0, 10).map(({ id, data }) => ({
      id,
      series_id: data.series_uuid__toone?.data.series_id ?? '',
      series_name: data.series_uuid__toone?.data.name ?? '',
      models_name: data.models_uuid__toone?.data.name ?? '',
    }));
  },

  /** Series that the caller looked at most, whoever the arguments name, and well-known ones to fill the rest. */
  guess_you_like(_, { records, caller }) {
    const member = caller.member();
    const visits = member
      ? records.list('browse_records', { filters: { data__member_uuid: member.uuid } }).objects
      : [];
    const seriesOf = ({ data }: RecordRow): string | undefined => data.car_info_uuid__toone?.data.series_uuid;
    const liked = byCount(sumBy(visits, seriesOf, viewsOf)).slice(0, 8);
    const found = new Map(
      records
        .list('series', { filters: { uuid__in: liked.map(([uuid]) => uuid) } })
        .objects.map((row) => [row.uuid, row]),
    );
    const guessList = liked.flatMap(([uuid]) => found.get(uuid) ?? []);

    const others = new Set(rankByPopularity(records).map(({ data }) => data.series_uuid as string));
    for (const [uuid] of liked) others.delete(uuid);
    return {
      status: 'success',
      guessList: guessList.map(({ id, uuid, data }) => ({
        id,
        uuid,
        data: { series_id: data.series_id, series_name: data.name },
      })),
      seriesList: records.list('series', { filters: { uuid__in: [...others].slice(0, 10) } }),
    };
  },
};
