/*
 * Serves a page's ad group and its banners as two separate lookups by slug. An empty slug falls
 * back to the general group, whereas an unknown one gives no group and an empty list.
 */
import { arg, forAll, pageOf, type Methods } from '../../methods/index.ts';
import { adGroupTable, adTable } from './tables.ts';

/** The group that a page shows which names none. */
const general = 'page';

export const methods = {
  'qorads_group_web.list': forAll({ slug: arg.text }, ({ slug }, { records }) => ({
    status: 'success',
    object: records.find(adGroupTable, { slug: slug || general }) ?? undefined,
  })),

  'qorads_web.list': forAll({ slug: arg.text }, ({ slug }, { records }) =>
    pageOf(records.all(adTable, { group_slug: slug || general })),
  ),
} satisfies Methods;
