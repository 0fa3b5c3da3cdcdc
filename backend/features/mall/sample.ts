/*
 * Fills the mall with sample goods, categories, shelves, tags and offers. The sample lines are
 * spread into products, each combined from a place in the catalogue, texts and pictures, and
 * variants. Products have to exist before the offers, which find them by picture name, and before
 * the category update at the end. Prices come in yuan and are stored in fen.
 */
import { readFileSync } from 'node:fs';
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { sampleStoreNames } from '../merchants/sample.ts';
import { merchantTable, type Merchant } from '../merchants/tables.ts';
import { colorNames, sampleLines, sampleProductName, type SampleLine } from './sampleGoods.ts';
import { combine, type Property } from './skus.ts';
import {
  categoryTable,
  mallConfigTable,
  memberBenefitTable,
  productTable,
  promotionTable,
  shelfTable,
  tagTable,
} from './tables.ts';

/**
 * The part after "goods/" is a name that drawGoods understands, such as "dashcam-black-2".
 * seedOffers also tells kinds apart by it.
 */
const pictureOf = (kind: string, color: string, view = '') => `goods/${kind}-${color}${view}.svg`;

const formOf = (labels: Record<string, string>) => ({
  fields: Object.entries(labels).map(([key, label]) => ({ key, label, type: 'text' })),
});

/**
 * Colour is pushed before size, and that order fixes the meaning of the places given to `combine`:
 * with both, the first is the colour and the last the size.
 */
function propertiesOf({ random }: Seeder, { kind, colors, sizes }: SampleLine, price: number) {
  const properties: Property[] = [];
  if (colors) {
    const values = colors.map((key) => ({ key, value: colorNames[key], image: pictureOf(kind, key) }));
    properties.push({ key: 'color', name: '颜色', values });
  }
  if (sizes) {
    const values = sizes.values.map((value, place) => ({ key: `size_${place}`, value, image: null }));
    properties.push({ key: 'size', name: sizes.name, values });
  }
  if (properties.length === 0) return {};
  // The step is in yuan. At a price of 20000 fen and a step of 30, the third size has place 2 and
  // costs 20000 + 30 × 100 × 2 = 26000. Places join to text with a comma, so "2,1" is the third
  // colour in the second size; a line with one property has a single place and can't match.
  const property = combine(properties, (places) => ({
    price: price + (sizes ? sizes.step * 100 * places.at(-1)! : 0),
    stock: random.whole(60, 200),
    // The last colour is not made in the larger size.
    active: String(places) !== '2,1',
  }));
  return { is_property: true, property };
}

function placeOf({ records }: Seeder, { category: [first, second], shelf }: SampleLine, store: Merchant | null) {
  const category = records.ensure(categoryTable, {
    name: second,
    parent_uuid: records.ensure(categoryTable, { name: first }).uuid,
  });
  // Without a store or a shelf the product belongs to a category only.
  if (!store || !shelf) return { category_uuid: category.uuid };
  const store_uuid = store.uuid;
  const parent_uuid = records.ensure(shelfTable, { store_uuid, name: shelf[0] }).uuid;
  const { uuid } = records.ensure(shelfTable, { store_uuid, name: shelf[1], parent_uuid });
  return { category_uuid: category.uuid, store_uuid, store_product_category_uuid: uuid };
}

const describe = (name: string, summary: string) =>
  `<h3>${name}</h3><p>${summary}。</p>` +
  '<p><strong>选购提示</strong><br>下单时请在留言中写明车型与年款，我们核对无误后发货。</p>' +
  '<p><strong>配送与售后</strong><br>16 点前付款当天发出。未安装、未拆封的商品，签收后 7 天内可退。</p>';

/**
 * The chosen colour leads, from afar and then close, followed by the line's other colours. A line
 * without colours gets just the first two pictures.
 */
function presentationOf({ kind, summary, colors = [] }: SampleLine, name: string, color: string) {
  const others = colors.filter((other) => other !== color).map((other) => pictureOf(kind, other));
  return {
    name,
    summary,
    description: describe(name, summary),
    image: pictureOf(kind, color),
    images: [pictureOf(kind, color), pictureOf(kind, color, '-2'), ...others].map((key) => mediaItem(key, 800, 800)),
  };
}

/** A smaller store sells two goods of a kind under its owner's name. In the mall they stand after the others. */
export function addStoreGoods(seeder: Seeder, store: Merchant, kind: string) {
  const { random } = seeder;
  // The kind must be one of the sample lines, or the next call fails.
  const line = sampleLines.find((each) => each.kind === kind)!;
  const place = placeOf(seeder, line, store);
  // The first word of the name, up to a space, gives way to the store's name. The random offset is
  // added in yuan, before the change to fen, so prices move by whole yuan.
  return line.products.slice(0, 2).map(([name, color, yuan]) =>
    seeder.add(productTable, {
      ...place,
      ...presentationOf(line, name.replace(/^\S+/, store.data.name), color),
      price: (yuan + random.whole(-9, 20)) * 100,
      stock: random.whole(20, 90),
      order: 1,
    }),
  );
}

/** The dashcam from both sides, in seven seconds. */
function addVideo(seeder: Seeder) {
  // Found relative to this module, so it doesn't matter from which directory the program is
  // started.
  const file = readFileSync(new URL('./pictures/dashcam.webm', import.meta.url));
  return {
    ...mediaItem(seeder.file('行车记录仪.webm', file), 480, 480),
    type: 'video',
    poster: pictureOf('dashcam', 'black'),
  };
}

function seedProducts(seeder: Seeder): void {
  const { records, random } = seeder;
  const storeOf = ({ store }: SampleLine) => records.find(merchantTable, { name: store && sampleStoreNames[store] });
  const tags = ['正品保障', '当天发货', '7 天可退'].map((name) => seeder.add(tagTable, { name }).uuid);
  // All places are settled before the first product is added.
  const lines = sampleLines.map((line) => ({ line, place: placeOf(seeder, line, storeOf(line)) }));
  // The newest products stand first, so each line's last one is entered last: the first page shows one of each kind.
  const entries = lines
    .flatMap((entry) =>
      entry.line.products.map((product, index, all) => ({ ...entry, product, age: all.length - index })),
    )
    .sort((one, other) => other.age - one.age);

  // The index sets the date: entry 0 is 160 days old, entry 10 is 140, each two days newer than
  // the one before. It also puts every second product, from the first on, up for promotion with a
  // commission.
  entries.forEach(({ line, place, product: [name, color, yuan] }, index) => {
    // Rounded because yuan with decimals aren't exact: 19.9 × 100 gives slightly less than 1990.
    const price = Math.round(yuan * 100);
    const data = {
      ...place,
      ...presentationOf(line, name, color),
      price,
      stock: random.whole(80, 400),
      // What was sold over the counter before the goods came into the app.
      sales: random.whole(20, 900),
      ...propertiesOf(seeder, line, price),
      tag_uuids: line.store ? tags.slice(0, line.store === 'parts' ? 2 : 3) : [],
      attribute: {
        brand: name.split(' ')[0],
        origin: random.pick(['四川成都', '浙江宁波', '广东东莞']),
        warranty: '12 个月',
      },
      category_attribute: line.kind === 'oil' ? { viscosity: '5W-30', base: '全合成' } : {},
      is_pshop: index % 2 === 0,
      pshop_percent: index % 2 === 0 ? random.pick([5, 8, 10]) : 0,
    };
    // Wrapped in a function so that nothing is added until the video has been put in front of the
    // images, and so that `named` can make the call itself.
    const add = () => seeder.add(productTable, data, seeder.daysAgo(160 - index * 2, '10:00'));
    if (name.includes('星光夜视行车记录仪')) data.images.unshift(addVideo(seeder));
    if (name === sampleProductName) seeder.named('sample product', add);
    else add();
  });
}

function seedOffers(seeder: Seeder): void {
  const products = seeder.records.all(productTable);
  // The hyphen after the kind matters: "goods/oil-" doesn't match "goods/oilfilter-blue.svg".
  const ofKinds = (...kinds: string[]) =>
    products
      .filter(({ data }) => kinds.some((kind) => data.image?.startsWith(`goods/${kind}-`)))
      .map(({ uuid }) => uuid);

  seeder.add(memberBenefitTable, {
    summary: '会员购买本商品享 9 折',
    percent: 90,
    product_uuids: ofKinds('mat', 'dashcam', 'pump', 'plug'),
  });
  // Takes yuan and stores fen: 300 and 30 become 30000 and 3000.
  const spendAndSave = (name: string, min: number, off: number, product_uuids: string[]) =>
    seeder.add(promotionTable, { name, kind: 'threshold', min_price: min * 100, reduction: off * 100, product_uuids });
  spendAndSave('换季保养', 300, 30, ofKinds('oil', 'oilfilter', 'filter'));
  // Oil is in both of these promotions. They don't add up: reduceGroup takes the larger reduction,
  // so 650 yuan of oil gets 80 off, not 110.
  spendAndSave('机油囤货', 600, 80, ofKinds('oil'));
  seeder.add(promotionTable, {
    name: '限时 8.5 折',
    kind: 'discount',
    percent: 85,
    product_uuids: ofKinds('wax', 'wiper'),
  });
}

export function seedMall(seeder: Seeder): void {
  const { records } = seeder;
  // The three names must be keys of the banner table in drawMallBanner.ts, and 1000 by 400 is the
  // size it draws.
  seeder.add(mallConfigTable, {
    vykapp_images: ['care', 'tyres', 'electric'].map((name) => mediaItem(`mall/${name}.svg`, 1000, 400)),
    is_search_image: true,
    darur_related_vykapp: 'gh_5d1e7a90c3b2',
    is_attribute: true,
    attribute_form: formOf({ brand: '品牌', origin: '产地', warranty: '质保' }),
  });
  // Their categories and tags come before the oldest of them.
  seeder.at(seeder.daysAgo(170), () => seedProducts(seeder));
  seedOffers(seeder);
  // This category comes into being with the oil products, so the update has to follow them. Its
  // form keys are the ones that seedProducts fills in for oil.
  records.update(categoryTable, records.find(categoryTable, { name: '机油' })!, {
    is_attribute: true,
    attribute_form: formOf({ viscosity: '黏度', base: '基础油' }),
  });
}
