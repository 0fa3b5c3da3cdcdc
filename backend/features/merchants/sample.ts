/*
 * Fills the mall with sample merchants: a contact setting, a two-level category tree, two store
 * types and two open stores. Types and categories go in first, because each application form
 * refers to them by uuid. `openStore` then has each new owner apply, approves the application and
 * lets the owner open the store. All of it runs under the seeder's time of 180 days ago.
 */
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import type { Emblem } from './drawEmblem.ts';
import { weekdayOf } from './memberDay.ts';
import { openStore } from './sampleStores.ts';
import { tradePicture, trades } from './sampleTrades.ts';
import { merchantCategoryTable, merchantConfigTable, merchantTypeTable } from './tables.ts';

/**
 * The keys recur in the stores' `image` paths below, as in 'emblem/xueyu.svg', so keep the two in
 * step.
 */
export const emblems: Record<string, Emblem> = {
  xueyu: { word: '雪域', color: '#e23a3f' },
  gesang: { word: '格桑', color: '#2474c9' },
};

/** The two stores whose goods the mall shows. */
export const sampleStoreNames = { accessories: '雪域车品旗舰店', parts: '格桑汽配' };

/**
 * Each item's `url` is copied into its `data` too, so it can be read at either level.
 */
export const galleryOf = (...keys: string[]) =>
  keys.map((key) => mediaItem(key)).map((item) => ({ ...item, data: { ...item.data, url: item.url } }));

/**
 * Returns only the top categories, in the order of `trades`. Children share their parent's
 * picture: index 0 gives 'goods/dashcam-red-2.svg'.
 */
function addCategories(seeder: Seeder) {
  return trades.map(({ name, children }, index) => {
    const image = tradePicture(index);
    const category = seeder.add(merchantCategoryTable, { name, image });
    for (const child of children) seeder.add(merchantCategoryTable, { name: child, image, parent_uuid: category.uuid });
    return category;
  });
}

function seedStores(seeder: Seeder): void {
  seeder.add(merchantConfigTable, { contact_mobile: '0891-6300100' });
  // Taken by position: reordering `trades` would silently move both stores to other categories.
  const [electrics, spares] = addCategories(seeder);
  const flagship = seeder.add(merchantTypeTable, {
    name: '旗舰店',
    summary: '自有品牌或持有品牌授权的企业',
    image: 'goods/oil-red.svg',
    is_infoform: true,
    infoform: {
      fields: [
        { key: 'brand', label: '品牌名称', type: 'text', required: true, placeholder: '请输入品牌名称' },
        { key: 'trademark', label: '商标注册号', type: 'text', placeholder: '请输入商标注册号' },
      ],
    },
  });
  const ordinary = seeder.add(merchantTypeTable, {
    name: '专营店',
    summary: '经营汽车配件、用品的企业或个体工商户',
    image: 'goods/tyre-grey.svg',
  });

  const terms = { service_hours: '周一至周日 09:30-20:00', service_rate: 0.05 };

  // The first object is the owner's application, the second what approval adds to it.
  openStore(
    seeder,
    seeder.signUp('13800000151', '雪域车品'),
    {
      name: sampleStoreNames.accessories,
      image: 'emblem/xueyu.svg',
      description: '车载电器与内饰用品，拉萨现货，当天发出。',
      type_uuid: flagship.uuid,
      category_uuid: electrics.uuid,
      infoformdata: { brand: '雪域' },
      delivery_type: 'platform',
      contact_name: '卓玛',
      contact_mobile: '0891-6300151',
      detail: '金珠西路 88 号',
    },
    {
      ...terms,
      images: galleryOf('store/store-1.svg', 'goods/dashcam-black-2.svg', 'goods/mat-brown-2.svg'),
      is_own: true,
      is_recommend: true,
      position: '91.081200,29.646800',
      member_day_type: 'week',
      member_day_weekday: weekdayOf(seeder.today),
    },
  );
  // Ten days from now sets the monthly member day: a date ending in '-07' gives '07', then 7.
  openStore(
    seeder,
    seeder.signUp('13800000152', '格桑汽配'),
    {
      name: sampleStoreNames.parts,
      image: 'emblem/gesang.svg',
      description: '轮胎、刹车与保养件，可到店安装。',
      type_uuid: ordinary.uuid,
      category_uuid: spares.uuid,
      delivery_type: 'store',
      contact_name: '扎西',
      contact_mobile: '0891-6300152',
      detail: '纳金路 126 号',
    },
    {
      ...terms,
      images: galleryOf('goods/brake-red-2.svg', 'goods/tyre-grey-2.svg'),
      position: '91.168500,29.655300',
      member_day_type: 'month',
      member_day_month_day: Number(seeder.daysAgo(-10).slice(8, 10)),
    },
  );
}

/** Before their oldest goods. */
export const seedMerchants = (seeder: Seeder) => seeder.at(seeder.daysAgo(180, '10:00'), () => seedStores(seeder));
