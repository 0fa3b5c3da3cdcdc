import { forAll, type Methods } from '../../methods/index.ts';
import { regionTable } from './tables.ts';

const pinyin = new Intl.Collator('zh-CN-u-co-pinyin');

/** The first character of each letter in the pinyin order; no Chinese syllable begins with I, U or V. */
const firsts = [...'吖八嚓咑妸发旮哈丌咔垃妈拏噢妑七呥仨他屲夕丫帀'];
const letters = [...'ABCDEFGHJKLMNOPQRSTWXYZ'];

/** Characters with two readings that the order files under the other one. */
const readings: Record<string, string> = { 重: 'C', 长: 'C', 厦: 'X', 六: 'L' };

export function initialOf(name: string): string {
  const [first] = name;
  return readings[first] ?? letters[firsts.findLastIndex((character) => pinyin.compare(character, first) <= 0)] ?? '#';
}

/** Groupings that stand at the level of cities without being one. */
const isCity = (name: string) => !name.includes('直辖') && !name.endsWith('郊县');

export const methods: Methods = {
  'qorcity_area_tools.get_city_data_by_letter': forAll({}, (_, { records }) => {
    const found = records.all(regionTable, { level: 2 }).filter(({ data }) => isCity(data.name));
    const items = found.map(({ data }) => ({ code: data.regions_id, name: data.name }));
    const byLetter = Map.groupBy(
      items.sort((one, other) => pinyin.compare(one.name, other.name)),
      ({ name }) => initialOf(name),
    );
    const city_groups = [...byLetter].map(([letter, group]) => ({ letter, items: group }));
    return { status: 'success', city_groups: city_groups.sort((one, other) => (one.letter < other.letter ? -1 : 1)) };
  }),
};
