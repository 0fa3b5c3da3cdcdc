import type { Seeder } from '../../sample/seeder.ts';
import { advertise } from '../ads/advertise.ts';
import { galleryOf, sampleStoreNames } from '../merchants/sample.ts';
import { merchantCategoryTable, merchantConfigTable, merchantTable, merchantTypeTable } from '../merchants/tables.ts';

/** Each category with what its pictures show, its children, and the trade in its stores' names. */
const trades = [
  { name: '车载电器', goods: 'dashcam', children: ['记录仪', '充电器'], trade: '车载电器' },
  { name: '维修配件', goods: 'brake', children: ['刹车', '滤清器', '雨刷'], trade: '汽配行' },
  { name: '轮胎轮毂', goods: 'tyre', children: ['轮胎', '轮毂'], trade: '轮胎' },
  { name: '油品养护', goods: 'oil', children: ['机油', '防冻液'], trade: '润滑油' },
  { name: '内饰用品', goods: 'mat', children: ['脚垫', '座垫', '头枕'], trade: '车饰' },
  { name: '美容清洁', goods: 'wax', children: ['车蜡', '玻璃水'], trade: '汽车美容' },
  { name: '车灯照明', goods: 'bulb', children: ['大灯', '雾灯'], trade: '车灯' },
  { name: '电瓶电源', goods: 'battery', children: ['电瓶', '应急电源'], trade: '电瓶' },
  { name: '自驾装备', goods: 'pump', children: ['充气泵', '拖车绳'], trade: '自驾装备' },
];
const owners = ['达瓦', '央金'];
const streets = ['北京中路', '当热西路', '江苏东路', '娘热北路', '夺底路', '林廓北路', '色拉路'];
const colors = ['red', 'blue', 'gold', 'green', 'brown', 'grey', 'black'];

export function seedDirectory(seeder: Seeder): void {
  const { records } = seeder;
  records.ensure(merchantConfigTable, { contact_mobile: '0891-6300100' });
  const type = records.find(merchantTypeTable, { is_infoform: false })!;

  const categories = trades.map(({ name, goods, children }, index) => {
    const image = `goods/${goods}-${colors[index % colors.length]}-2.svg`;
    const category = seeder.add(merchantCategoryTable, { name, image });
    for (const child of children) seeder.add(merchantCategoryTable, { name: child, image, parent_uuid: category.uuid });
    return category;
  });

  const storeOf = (name: string, place: number) => {
    const { goods, children } = trades[place % trades.length];
    return {
      name,
      image: `goods/${goods}-${colors[place % colors.length]}-2.svg`,
      description: `主营${children.join('、')}，可到店安装。`,
      type_uuid: type.uuid,
      category_uuid: categories[place % trades.length].uuid,
      delivery_type: 'store' as const,
      features: ['qorprod' as const],
      contact_name: name.slice(0, 2),
      contact_mobile: `0891-63002${String(place).padStart(2, '0')}`,
      province: '西藏自治区',
      city: '拉萨市',
      district: '城关区',
      adcode: '540102',
      address: '西藏自治区拉萨市城关区',
      detail: `${streets[place % streets.length]} ${12 + place * 7} 号`,
      position: `${(91.09 + place * 0.004).toFixed(6)},${(29.65 + (place % 5) * 0.005).toFixed(6)}`,
      license_image: 'licence/sample.svg',
    };
  };

  owners
    .flatMap((owner) => trades.map(({ trade }) => owner + trade))
    .slice(0, 17)
    .forEach((name, place) => {
      const store = storeOf(name, place);
      seeder.add(merchantTable, {
        ...store,
        apply_state: 'success',
        state: place % 6 === 3 ? 'pause' : 'open',
        features: place === 1 ? ['qorprod', 'qorsvc'] : store.features,
        images: place % 3 === 0 ? galleryOf('store/store-2.svg', store.image) : [],
        is_recommend: place === 7,
        rating: place % 4 === 2 ? 0 : 4.9 - (place % 7) * 0.13,
        avg_price: place % 5 === 4 ? 0 : 6850 + place * 1500,
        sales: 40 + place * 63,
      });
    });

  const applicants = [
    { mobile: '13800000191', name: '平措车饰', state: {} },
    { mobile: '13800000192', name: '德吉汽配', state: { apply_state: 'refuse', refuse_reason: '营业执照照片不清晰' } },
    {
      mobile: '13800000193',
      name: '罗布轮胎',
      state: { apply_state: 'success', state: 'open', end_date: seeder.daysAgo(-12), sales: 326, avg_price: 52000 },
    },
  ] as const;
  applicants.forEach(({ mobile, name, state }, index) =>
    seeder.add(merchantTable, {
      ...storeOf(name, [22, 19, 20][index]),
      siteuser_id: seeder.signUp(mobile, name).siteuserId,
      ...state,
    }),
  );

  const [flagship] = Object.values(sampleStoreNames).map((name, index) =>
    records.update(merchantTable, records.find(merchantTable, { name })!, { category_uuid: categories[index].uuid }),
  );
  advertise(seeder, 'page1', 'banner/flagship.svg', `app_usedcar-qorstore_detail?uuid=${flagship.uuid}`);
}
