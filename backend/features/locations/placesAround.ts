import { METRES_PER_DEGREE, metresBetween, type Point } from '../../geo/position.ts';
import { Random } from '../../sample/random.ts';

export interface Place {
  id: string;
  title: string;
  category: string;
  street: string;
  point: Point;
}

/** The side of a block, in degrees: some 160 metres. */
const BLOCK = 0.0015;

const names = '云杉 望鹤 青枫 格桑 白鹭 听泉 晴川 松月 溪桥 远山 禾风 南窗 星渚 暖阳 拾光 青禾 雪松 临溪'.split(' ');
const eateries = '面馆 甜茶馆 火锅 家常菜 饺子馆 烧烤 咖啡 烘焙坊 米线 小吃'.split(' ');
const others = Object.entries({
  购物: '超市 便利店 书店 商场',
  住宅: '小区 花园 公寓',
  住宿: '酒店 客栈',
  汽车服务: '加油站 停车场 洗车行 汽修厂 充电站',
  医疗: '药房 诊所',
  教育: '小学 幼儿园',
  休闲: '公园 广场 影城',
  办公: '大厦',
}).flatMap(([category, kinds]) => kinds.split(' ').map((kind) => ({ category, kind })));

const rounded = (degrees: number) => Number(degrees.toFixed(6));

/** What stands in a block follows from where it lies, so it is the same whoever asks, and from wherever. */
function placesOfBlock(row: number, column: number): Place[] {
  const random = new Random(Math.imul(row, 73856093) ^ Math.imul(column, 19349663));
  const road = `${names.at(row % names.length)}路`;
  const middle = [row + random.between(0.2, 0.8), column + random.between(0.2, 0.8)];
  // Eateries stand door to door, as they do in towns; a close map then shows several.
  const isFoodStreet = random.chance(0.16);
  const [count, spread] = isFoodStreet ? [random.whole(4, 5), 0.13] : [random.whole(1, 2), 0.2];
  const firstAngle = random.between(0, Math.PI);
  return Array.from({ length: count }, (_, index) => {
    const { category, kind } = isFoodStreet ? { category: '美食', kind: random.pick(eateries) } : random.pick(others);
    const [angle, reach] = [firstAngle + (2 * Math.PI * index) / count, spread * random.between(0.6, 1)];
    const [north, east] = [middle[0] + reach * Math.sin(angle), middle[1] + reach * Math.cos(angle)];
    return {
      id: `${row}_${column}_${index}`,
      title: random.pick(names) + kind,
      category,
      street: `${road}${(Math.abs(column) % 60) * 5 + index + 1}号`,
      point: [rounded(north * BLOCK), rounded(east * BLOCK)],
    };
  });
}

function blocksAlong(degrees: number, reach: number): number[] {
  const [first, last] = [degrees - reach, degrees + reach].map((end) => Math.floor(end / BLOCK));
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}

/** Made-up places within so many metres of a point, the nearest first. */
export function placesAround(centre: Point, radius: number): Place[] {
  const [latitude, longitude] = centre;
  const reach = radius / METRES_PER_DEGREE;
  const columns = blocksAlong(longitude, reach / Math.cos((latitude * Math.PI) / 180));
  return blocksAlong(latitude, reach)
    .flatMap((row) => columns.flatMap((column) => placesOfBlock(row, column)))
    .map((place) => ({ place, distance: metresBetween(centre, place.point) }))
    .filter(({ distance }) => distance <= radius)
    .sort((one, other) => one.distance - other.distance)
    .map(({ place }) => place);
}
