import type { Seeder } from '../../sample/seeder.ts';
import { menuTable } from './tables.ts';

const menus = [
  ['二手车', 'used', 'page2'],
  ['新车', 'new', 'new_car_page'],
  ['我要卖车', 'sell', 'page6'],
  ['排行榜', 'ranking', 'the_charts'],
  ['分期购车', 'instalment', 'loan_installment'],
  ['驾校报名', 'school', 'driving'],
  ['物流托运', 'transport', 'logistics'],
  ['汽车后市场', 'service', 'aftermarket'],
  ['招募合伙人', 'partner', 'partner'],
  ['浏览记录', 'history', 'page7'],
];

export function seedHome(seeder: Seeder): void {
  menus.forEach(([name, icon, path], index) => {
    seeder.add(menuTable, { name, icon: `menu/${icon}.svg`, path, sort: index + 1 });
  });
}
