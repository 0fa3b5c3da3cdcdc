/*
 * Seeds roles, departments and the people who run the stores, then gives the cars their keepers,
 * sellers and discounts, and ends with a new store and some changes of status. People and changes
 * to stores and cars go through the admin methods, so the same rules apply as to a form, and
 * `seeder.at` sets the time of a step. Stores, cars and coupons must exist beforehand.
 */
import { departmentTable, memberTable, roleTable } from '../../records/index.ts';
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { carTable } from '../cars/tables.ts';
import { couponTable } from '../coupons/tables.ts';
import { sampleBuyers } from '../members/sample.ts';
import { storeTable } from '../stores/tables.ts';

const roles = ['管理员', '店长', '销售顾问', '评估师'] as const;
const departments = ['门店运营部', '销售部', '车辆检测部', '客户服务部'] as const;

interface Post {
  role: (typeof roles)[number];
  departments: (typeof departments)[number][];
}

const colleagues: (Post & { name: string; sex: 'male' | 'female' })[] = [
  { name: '白玛央宗', sex: 'female', role: '销售顾问', departments: ['销售部', '客户服务部'] },
  { name: '贺景明', sex: 'male', role: '评估师', departments: ['车辆检测部'] },
];

/** The people who run the stores. Only the one at home has an account. */
function seedPeople(seeder: Seeder): void {
  const { records, staff, random, founded } = seeder;
  const roleUuids = new Map(roles.map((name) => [name, seeder.add(roleTable, { name }, founded).uuid]));
  const departmentUuids = new Map(
    departments.map((name) => [name, seeder.add(departmentTable, { name }, founded).uuid]),
  );
  // The birthday is put together as text: a month of one digit after a fixed 0 and a day from 10
  // to 28 keep its width constant and the date a real one.
  const fieldsOf = (post: Post) => ({
    is_staff: true,
    type: 'key_1',
    role_uuid: roleUuids.get(post.role),
    department_uuids: post.departments.map((name) => departmentUuids.get(name)),
    birthday: `19${random.whole(78, 98)}-0${random.whole(1, 9)}-${random.whole(10, 28)}T00:00:00.000000`,
  });
  const hire = (name: string | null, sex: string, post: Post): string =>
    staff.run('qoruser_member_admin.create', { formData: { name, sex, ...fieldsOf(post) } }).object.uuid;

  staff.run('qoruser_member_admin.update', {
    id: records.get(memberTable, staff.memberUuid)!.id,
    formData: { sex: 'male', ...fieldsOf({ role: '管理员', departments: ['门店运营部'] }) },
  });
  // The first store goes to the staff caller, who has a member record already; each other store
  // gets a manager hired at the time of its own creation.
  for (const [index, store] of records.all(storeTable).entries()) {
    const post: Post = { role: '店长', departments: ['门店运营部', '销售部'] };
    const manager =
      index === 0
        ? staff.memberUuid
        : seeder.at(store.created, () => hire(store.data.user_name, index % 2 ? 'female' : 'male', post));
    staff.run('store_info_admin.update', { id: store.id, formData: { member_uuid: manager } });
  }
  for (const [index, { name, sex, ...post }] of colleagues.entries()) {
    // The hirings lie nine days apart: the first 80 days ago, the second 71.
    seeder.at(seeder.daysAgo(80 - 9 * index, '09:25'), () => hire(name, sex, post));
  }
}

/** The stock was entered by the stores' managers. A private car has a seller, and a few on offer have a discount. */
function seedCarKeepers(seeder: Seeder): void {
  const { records, staff, random } = seeder;
  // This must come after the people are seeded, as that step writes the managers into the stores.
  const managers = new Map(records.all(storeTable).map(({ uuid, data }) => [uuid, data.member_uuid]));
  const sellers = sampleBuyers(seeder).map(({ memberUuid }) => memberUuid);
  // `pop` below gives each coupon to a single car; once they run out it returns undefined, and
  // further cars get no discount.
  const discounts = records.all(couponTable).map(({ uuid }) => uuid);
  for (const car of records.all(carTable, { sale_car_user_uuid: { isnull: true } })) {
    const { store_info_uuid, data_source, is_activity } = car.data;
    const formData = {
      staff_uuid: managers.get(store_info_uuid!),
      sale_car_user_uuid: data_source === 'key_1' ? random.pick(sellers) : null,
      item_uuid: is_activity ? discounts.pop() : null,
    };
    // That is about 58 minutes ago, ahead of the change of status that `seedStaff` dates about 14
    // minutes ago.
    seeder.at(seeder.daysAgo(0.04), () => staff.run('car_info_admin.update', { id: car.id, formData }));
  }
}

export function seedStaff(seeder: Seeder): void {
  const { records, staff } = seeder;
  seedPeople(seeder);
  seedCarKeepers(seeder);

  // The first store lends the new one every field that isn't overridden below, its manager
  // included.
  const home = records.find(storeTable, {})!;
  seeder.at(seeder.daysAgo(6, '15:40'), () =>
    staff.run('store_info_admin.create', {
      formData: {
        ...home.data,
        name: 'Rovaly 拉萨东郊店（筹备中）',
        address: '拉萨市格桑花路46号',
        lon_lat: '91.176530,29.652140',
        star_rating: 'key_0',
        images: [mediaItem('store/store-13.svg')],
        is_on: false,
        is_user: true,
      },
    }),
  );

  const changeCar = (id: number, formData: object) => staff.run('car_info_admin.update', { id, formData });
  const stopped = records.find(carTable, { car_status: 'key_3' })!;
  const sold = records.find(carTable, { car_status: 'key_2' }, ['created'])!;
  // A car counts as a deal on the day it becomes sold, so this one leaves that status for a moment
  // and returns to it today. Saving it as sold again would not give the figures a deal.
  seeder.at(seeder.daysAgo(0.01), () => changeCar(sold.id, { car_status: 'key_5' }));
  seeder.at(seeder.today, () => {
    changeCar(stopped.id, { audit_status: 'key_2', audit_reason: '表显里程与保养记录不符' });
    changeCar(sold.id, { car_status: 'key_2' });
  });
}
