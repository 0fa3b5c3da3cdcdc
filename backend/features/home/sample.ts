/*
 * Seeds the home page's menu, first the entries for everybody and then those for staff. Position
 * decides both the sort number and who sees an entry.
 */
import type { ListedPage } from '../../pageLink.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { menuTable } from './tables.ts';

type Entry = [name: string, icon: string, path: ListedPage];

const forEverybody: Entry[] = [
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
  ['车品商城', 'mall', 'qorprod_home'],
  ['限时秒杀', 'flash', 'qorkill_seckilllist'],
  ['个人中心', 'account', 'qoraccount_center'],
  ['商家入驻', 'merchant', 'qorstore_center'],
  ['余额充值', 'wallet', 'qorcharge_charge'],
];

const forStaff: Entry[] = [
  ['工作台', 'workbench', 'work_index'],
  ['车辆管理', 'key', 'car_list'],
  ['门店管理', 'place', 'store_list'],
  ['员工管理', 'badge', 'staff_list'],
];

export function seedHome(seeder: Seeder): void {
  [...forEverybody, ...forStaff].forEach(([name, icon, path], index) => {
    // With 15 public entries, index 14 is the last public one and gets sort 15; index 15, the
    // workbench, is the first for staff and gets 16. The two lists must be joined in this order.
    const is_staff_only = index >= forEverybody.length;
    seeder.add(menuTable, { name, icon: `menu/${icon}.svg`, path, sort: index + 1, is_staff_only });
  });
}
