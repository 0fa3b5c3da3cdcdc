import { forAll, type Methods } from '../../methods/index.ts';
import { storeTable } from '../stores/tables.ts';
import { groupByLetter } from './groupByLetter.ts';
import { regionTable } from './tables.ts';

/** Groupings that stand at the level of cities without being one. */
const isCity = (name: string) => !name.includes('直辖') && !name.endsWith('郊县');

export const methods = {
  'qorcity_area_tools.get_city_data_by_letter': forAll({}, (_, { records }) => {
    const found = records.all(regionTable, { level: 2 }).filter(({ data }) => isCity(data.name));
    return { status: 'success', city_groups: groupByLetter(found) };
  }),

  /** The cities in which the company has a store. */
  'qorcity_city_web.get_city_list': forAll({}, (_, { records }) => {
    const uuids = records.all(storeTable).flatMap(({ data }) => data.city_regions_uuid ?? []);
    return { status: 'success', city_groups: groupByLetter(records.all(regionTable, { uuid: { in: uuids } })) };
  }),
} satisfies Methods;
