/*
 * Serves the mall's public reading side: settings, category trees, product lists, product details
 * and picture search. Lists and searches offer only goods on sale, and a product's page adds the
 * offers that apply to the caller.
 */
import { arg, forAll, listArgs, type Methods } from '../../methods/index.ts';
import { refuse, type Records, type Row, type Table } from '../../records/index.ts';
import { isStoredPicture } from '../../uploads/isStoredPicture.ts';
import { couponActivitiesOf, offersFor, offersOn } from './offers.ts';
import { searchByPicture } from './searchByPicture.ts';
import { categoryTable, mallConfigTable, productTable, shelfTable } from './tables.ts';

/**
 * Only two levels are supported: `treeOf` places a row either at the top or under a top row, so a
 * grandchild would appear nowhere.
 */
type Nested = { parent_uuid: string | null };

/** The first level, each with its children under `nodes`. */
const treeOf = (rows: Row<Nested>[]) => ({
  status: 'success',
  objects: rows
    .filter(({ data }) => !data.parent_uuid)
    .map((top) => ({ ...top, nodes: rows.filter(({ data }) => data.parent_uuid === top.uuid) })),
});

/** A filter by a category that takes its children in too; none when the page has chosen no category. */
function within(records: Records, table: Table<Nested>, uuid: unknown) {
  // The filter comes from the page with an unknown type; anything but a non-empty text counts as
  // no choice.
  if (typeof uuid !== 'string' || !uuid) return null;
  // A category without children gives a list of just itself.
  return [uuid, ...records.all(table, { parent_uuid: uuid }).map((child) => child.uuid)];
}

const onSale = { is_onsale: true };

export const methods = {
  'qorprod_config.get': forAll({}, (_, { records }) => records.ensure(mallConfigTable)),

  'qorprod_category_admin.get_category_tree': forAll({}, (_, { records }) => treeOf(records.all(categoryTable))),

  'qorprod_store_product_category_admin.get_category_tree': forAll(
    { store_uuid: arg.uuid },
    ({ store_uuid }, { records }) => treeOf(records.all(shelfTable, { store_uuid })),
  ),

  'qorprod_product_web.list': forAll(listArgs, (kwargs, { records, generic }) => {
    // Both category filters are taken out of `others`; left in, they would still ask for an exact
    // match and shut out the children's products.
    const { data__category_uuid: category, data__store_product_category_uuid: shelf, ...others } = kwargs.filters;
    const filters = {
      ...others,
      data__category_uuid__in: within(records, categoryTable, category),
      data__store_product_category_uuid__in: within(records, shelfTable, shelf),
    };
    return generic.list(productTable, { ...kwargs, filters }, onSale);
  }),

  'qorprod_product_web.detail': forAll({ uuid: arg.uuid }, ({ uuid }, { records, caller }) => {
    // A product that is no longer on sale gets the same answer as an unknown uuid.
    const product = records.find(productTable, { uuid, ...onSale });
    if (!product) return refuse('商品已下架');
    // A guest has no `siteuser`, so `benefits` is empty, but the active promotions naming this
    // product still show.
    const { benefits, promotions } = offersOn(product, offersFor(records, caller.siteuser?.id));
    // The hook's answer is a list of lists, which `flat` joins into one.
    const couponActivitys = couponActivitiesOf.call(records, product).flat();
    return {
      status: 'success',
      object: { ...product, extraData: { memberBenefits: benefits, promotions, couponActivitys } },
    };
  }),

  'qorbaidu_product_image.search': forAll({ image: arg.text }, ({ image }, { records }) =>
    isStoredPicture(records, image)
      ? { status: 'success', object: { result: searchByPicture(image, records.all(productTable, onSale)) } }
      : refuse('没有找到这张图片，请重新上传'),
  ),
} satisfies Methods;
