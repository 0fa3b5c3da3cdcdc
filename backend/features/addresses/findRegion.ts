import { areaTree, type Area } from '../../geo/areaTree.ts';

/** A region and where a text names it. */
interface FoundRegion {
  /** From the province down, as far as the text tells; with the levels that it skips. */
  areas: Area[];
  start: number;
  end: number;
  /** How many characters of the text are names. The reading with most is the best. */
  weight: number;
}

const ENDING = /(?:维吾尔|壮族|回族)?自治区$|(?:省|市|地区|盟|新区|区|县|旗)$/;
const PEOPLES = /(?:[藏回彝苗白傣侗]|土家|朝鲜|蒙古|布依|哈尼|哈萨克|傈僳|壮|柯尔克孜)族?.*自治[州县]$/;
/** "北京中路" is a street, not the city. */
const STREET = /^[东南西北中]?(?:路|街|大街|大道)/;
const GAP = /^[\s,，、/-]*/;

/** "西藏" for "西藏自治区", "甘孜" for "甘孜藏族自治州". */
const shortName = (name: string) => name.slice(0, 2) + name.slice(2).replace(PEOPLES, '').replace(ENDING, '');

/** The length of the area's name at the start of `text`; 0 where it is not there. */
function lengthOfName(text: string, { name }: Area, mayBeShort: boolean): number {
  if (text.startsWith(name)) return name.length;
  if (!mayBeShort || !text.startsWith(name.slice(0, 2))) return 0;
  const short = shortName(name);
  const written = [`${short}州`, short].find(
    (form) => text.startsWith(form) && (form === short || name.endsWith('州')),
  );
  return written && !STREET.test(text.slice(written.length)) ? written.length : 0;
}

/** Every way to read on from `read` through these areas or, skipping them, through theirs. */
function readOn(text: string, read: FoundRegion, above: Area[], areas: Area[]): FoundRegion[] {
  const from = read.end + (read.weight > 0 ? GAP.exec(text.slice(read.end))![0].length : 0);
  const rest = text.slice(from);
  return areas.flatMap((area) => {
    const [path, children = []] = [[...above, area], area.children];
    // Too many words are also the short name of some district, so that one counts only after its city or province.
    const length = lengthOfName(rest, area, read.weight > 0 || children.length > 0);
    const skipping = readOn(text, read, path, children);
    if (length === 0) return skipping;
    const found = { areas: path, start: read.start, end: from + length, weight: read.weight + length };
    // A city that is a province is often written twice.
    const again = text.startsWith(area.name, found.end) ? { ...found, end: found.end + area.name.length } : found;
    return [found, ...readOn(text, again, path, children), ...skipping];
  });
}

const nameStarts = (areas: Area[]): string[] =>
  areas.flatMap(({ name, children = [] }) => [name.slice(0, 2), ...nameStarts(children)]);

/** The region that a text names. Where several fit alike, as the many "城关区" do, only what they share. */
export function findRegion(text: string): FoundRegion | null {
  const starts = new Set(nameStarts(areaTree()));
  const readings = text
    .split('')
    .flatMap((_, start) =>
      starts.has(text.slice(start, start + 2))
        ? readOn(text, { areas: [], start, end: start, weight: 0 }, [], areaTree())
        : [],
    )
    .sort((one, other) => other.weight - one.weight || one.start - other.start);
  if (readings.length === 0) return null;

  const [best] = readings;
  const rivals = readings.filter(({ weight, start }) => weight === best.weight && start === best.start);
  const areas = best.areas.filter((area, level) => rivals.every((rival) => (rival.areas[level] ?? area) === area));
  return areas.length > 0 ? { ...best, areas } : null;
}
