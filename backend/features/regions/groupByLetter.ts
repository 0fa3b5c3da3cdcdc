import type { RowOf } from '../../records/index.ts';
import type { regionTable } from './tables.ts';

const pinyin = new Intl.Collator('zh-CN-u-co-pinyin');

/** The first character of each letter in the pinyin order; no Chinese syllable begins with I, U or V. */
const firsts = [...'吖八嚓咑妸发旮哈丌咔垃妈拏噢妑七呥仨他屲夕丫帀'];
const letters = [...'ABCDEFGHJKLMNOPQRSTWXYZ'];

/** Characters with two readings that the order files under the other one. */
const readings: Record<string, string> = { 重: 'C', 长: 'C', 厦: 'X', 六: 'L' };

function initialOf(name: string): string {
  const [first] = name;
  return readings[first] ?? letters[firsts.findLastIndex((character) => pinyin.compare(character, first) <= 0)] ?? '#';
}

/** Cities as the pickers show them: in the order of their names, under their first letters. */
export function groupByLetter(cities: RowOf<typeof regionTable>[]) {
  const items = cities.map(({ data }) => ({ code: data.regions_id, name: data.name }));
  const byLetter = Map.groupBy(
    items.sort((one, other) => pinyin.compare(one.name, other.name)),
    ({ name }) => initialOf(name),
  );
  const groups = [...byLetter].map(([letter, group]) => ({ letter, items: group }));
  return groups.sort((one, other) => (one.letter < other.letter ? -1 : 1));
}
