import { z } from 'zod';
import { arg, forAll, listArgs, pageOf, type Methods } from '../../methods/index.ts';
import type { Records, Table, Where } from '../../records/index.ts';
import { carTable, promotionTable, type Car } from '../cars/tables.ts';
import { brandTable, modelTable, seriesTable } from '../catalogue/tables.ts';
import { carScales, energyTypes, keyOf } from '../catalogue/traits.ts';
import { groups } from './conditions.ts';

const categories = groups.flatMap((group) => group.categories).filter(({ code }) => code);

/** Besides these it has a key for each category of the conditions. An empty key sets no condition. */
const searchForm = z.looseObject({
  car_type: arg.text,
  city_uuid: arg.text,
  brand_id: arg.text,
  series_id: arg.text,
  search_name: arg.text.pipe(z.string().max(100, '搜索内容过长，请缩短后再试')),
});

type SearchForm = z.output<typeof searchForm>;

const uuidsOf = (records: Records, table: Table, where: Where) => ({
  in: records.all(table, where).map(({ uuid }) => uuid),
});

/** The cars that `word` names: in their own name, or as their brand, series, model, class or energy. */
function namedBy(records: Records, word: string): Where<Car['data']> {
  const name = { contains: word };
  const isNamed = (caption: string) => caption.includes(word.toUpperCase());
  return {
    or: [
      { name },
      { brand_uuid: uuidsOf(records, brandTable, { name }) },
      { series_uuid: uuidsOf(records, seriesTable, { name }) },
      { models_uuid: uuidsOf(records, modelTable, { name }) },
      { car_scale: { in: carScales.filter(isNamed).map((caption) => keyOf(carScales, caption)) } },
      { energy_type: { in: energyTypes.filter(isNamed).map((caption) => keyOf(energyTypes, caption)) } },
    ],
  };
}

/** The cars on sale that have the form's brand, series and words. */
function readNames(records: Records, { brand_id, series_id, search_name }: SearchForm): Where<Car['data']> {
  return {
    car_status: 'key_1',
    ...(brand_id && { brand_uuid: uuidsOf(records, brandTable, { brand_id }) }),
    ...(series_id && { series_uuid: uuidsOf(records, seriesTable, { series_id }) }),
    and: (search_name.match(/\S+/g) ?? []).map((word) => namedBy(records, word)),
  };
}

/** The form's choices as filters of the car table; null when one of them is no option. */
function readChoices(form: SearchForm): Record<string, unknown> | null {
  const filters = { data__car_type: form.car_type, data__city_regions_uuid: form.city_uuid };
  for (const { formKey, options } of categories) {
    const value = form[formKey];
    if (value === undefined || value === null || value === '') continue;
    const option = options.find((each) => each.value === String(value));
    if (!option) return null;
    Object.assign(filters, option.filters);
  }
  return filters;
}

export const carSearch = {
  car_complex_query: forAll({ ...listArgs, filters: arg.form.pipe(searchForm) }, (kwargs, { records, generic }) => {
    const filters = readChoices(kwargs.filters);
    if (!filters) return pageOf([], kwargs);
    return generic.list(carTable, { ...kwargs, filters }, readNames(records, kwargs.filters));
  }),

  /** A plain list of flat entries. A car that is no longer on sale is not promoted either. */
  'promo_car_admin.list': forAll(listArgs, ({ filters, order_by, ...range }, { records, generic }) => {
    const running = generic
      .list(promotionTable, { filters, order_by })
      .objects.filter(
        (promotion) => records.related(promotion, 'car_info_uuid', carTable)?.data.car_status === 'key_1',
      );
    return pageOf(running, range).objects.map(({ id, uuid, data }) => ({ id, uuid, ...data }));
  }),
} satisfies Methods;
