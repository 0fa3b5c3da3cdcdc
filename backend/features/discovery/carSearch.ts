import { carScales, energyTypes } from '../catalogue/traits.ts';
import { groups } from './conditions.ts';
import type { ListKwargs, ListResult, Methods, Records } from '../../methods/method.ts';

const categories = groups.flatMap((group) => group.categories).filter(({ code }) => code);

const none = (offset: unknown): ListResult => ({
  status: 'success',
  objects: [],
  meta: { offset: Number(offset) || 0, total_count: 0 },
});

const keysNamed = (captions: readonly string[], word: string) =>
  captions.flatMap((caption, index) => (caption.includes(word.toUpperCase()) ? `key_${index}` : []));

/** The uuids of the cars that `word` names: in their own name, or as their brand, series, model, class or energy. */
function findByWord(records: Records, word: string, filters: Record<string, unknown>): Set<string> {
  const uuidsOf = (table: string) =>
    records.list(table, { filters: { data__name__icontains: word } }).objects.map(({ uuid }) => uuid);
  const ways: Record<string, unknown>[] = [
    { data__name__icontains: word },
    { data__brand_uuid__in: uuidsOf('brand') },
    { data__series_uuid__in: uuidsOf('series') },
    { data__models_uuid__in: uuidsOf('models') },
    { data__car_scale__in: keysNamed(carScales, word) },
    { data__energy_type__in: keysNamed(energyTypes, word) },
  ];
  return new Set(
    ways.flatMap((way) =>
      records.list('car_info', { filters: { ...filters, ...way } }).objects.map(({ uuid }) => uuid),
    ),
  );
}

/** The search form as filters of the car table; null when no car can match. An empty key sets no condition. */
export function readSearchForm(records: Records, form: Record<string, unknown>): Record<string, unknown> | null {
  const filters: Record<string, unknown> = {
    data__car_status: 'key_1',
    data__car_type: form.car_type,
    data__city_regions_uuid: form.city_uuid,
  };

  for (const [table, key] of [
    ['brand', 'brand_id'],
    ['series', 'series_id'],
  ]) {
    if (!form[key]) continue;
    const [found] = records.list(table, { filters: { [`data__${key}`]: form[key] }, limit: 1 }).objects;
    if (!found) return null;
    filters[`data__${table}_uuid`] = found.uuid;
  }

  for (const { formKey, options } of categories) {
    const value = form[formKey];
    if (value === undefined || value === null || value === '') continue;
    const option = options.find((each) => each.value === String(value));
    if (!option) return null;
    Object.assign(filters, option.filters);
  }

  const words = String(form.search_name ?? '')
    .split(/\s+/)
    .filter(Boolean);
  if (words.length > 0) {
    const found = words.map((word) => findByWord(records, word, filters)).reduce((all, next) => all.intersection(next));
    filters.uuid__in = [...found];
  }
  return filters;
}

export const carSearch: Methods = {
  car_complex_query({ filters, ...kwargs }: ListKwargs, { records }) {
    const wanted = readSearchForm(records, filters ?? {});
    return wanted ? records.list('car_info', { ...kwargs, filters: wanted }) : none(kwargs.offset);
  },

  /** A plain list of flat entries. A car that is no longer on sale is not promoted either. */
  'promo_car_admin.list'({ filters, order_by, limit, offset }: ListKwargs, { records }) {
    const { objects } = records.list('promo_car', { filters, order_by });
    const first = Number(offset) || 0;
    return objects
      .filter(({ data }) => data.car_info_uuid__toone?.data.car_status === 'key_1')
      .slice(first, first + (Number(limit) || objects.length))
      .map(({ id, uuid, data }) => ({
        id,
        uuid,
        car_info_uuid: data.car_info_uuid,
        city_regions_uuid: data.city_regions_uuid,
        is_join: data.is_join,
        price: data.price,
        car_price: data.car_price,
        img: data.img,
        series_name: data.series_name,
      }));
  },
};
