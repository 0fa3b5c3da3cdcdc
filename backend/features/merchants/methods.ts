/*
 * Serves the public store pages, the application form and the owner's panel. Public store reads go
 * through `generic`; an owner's calls find the store by the caller's own site user id, so nobody
 * can name another's store. Changes to a store's details go through `apply`, while opening and
 * pausing take effect at once.
 */
import { z } from 'zod';
import { dayOf, days, later } from '../../clock.ts';
import { arg, forAll, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { notFound, Refused } from '../../records/index.ts';
import { apply } from './application.ts';
import { merchantCategoryTable, merchantConfigTable, merchantTable, type Merchant } from './tables.ts';

const TERM_NOTICE = days(30);

/** The store as its panel shows it, with the average spend in yuan. */
function forPanel(store: Merchant) {
  const { avg_price, end_date } = store.data;
  // Also true once the term has run out; the tip then names a day already past.
  const isSoonEnd = end_date < later(TERM_NOTICE);
  const soonEndTip = isSoonEnd ? `合作有效期至 ${dayOf(end_date)}，请联系客服续约` : '';
  // Works on a copy: 850 fen becomes 8.5 here, while the saved record keeps fen.
  return { ...store, data: { ...store.data, avg_price: avg_price / 100, isSoonEnd, soonEndTip } };
}

export const methods = {
  // An owner would otherwise find their own application among the stores.
  'qorstore_web.list': forAll(listArgs, (kwargs, { generic }) =>
    generic.list(merchantTable, kwargs, { accepted: true }),
  ),

  'qorstore_web.detail': forAll({ uuid: arg.uuid }, ({ uuid }, { generic }) => {
    const object = generic.get(merchantTable, uuid);
    if (!object) throw notFound();
    return { status: 'success', object };
  }),

  /** With what the owner has changed last, as the form goes on from there. */
  'qorstore_web.get': forMembers({}, (_, { records, caller }) => {
    // An accepted store's unchecked edits wait in `change`. Spreading them last lets them win over
    // the public values; without any, the spread adds nothing.
    const store = records.find(merchantTable, { siteuser_id: caller.siteuser.id });
    return {
      status: 'success',
      object: store ? { ...store, data: { ...store.data, ...store.data.change } } : undefined,
    };
  }),

  'qorstore_web.create': apply,

  'qorstore_web.change_state': forMembers({ state: z.enum(['open', 'pause']) }, ({ state }, { records, caller }) => {
    // `accepted` rather than `apply_state`, so a store whose change is being checked can still
    // open and pause.
    const store = records.find(merchantTable, { siteuser_id: caller.siteuser.id, accepted: true });
    if (!store) throw new Refused('店铺通过审核后才能营业');
    // An owner can't undo a closure, nor close the store here, as the argument allows only the
    // other two states.
    if (store.data.state === 'close') throw new Refused('店铺已注销');
    records.update(merchantTable, store, { state });
    return { status: 'success' };
  }),

  'qorstore_store_admin.get_store_info': forMembers({}, (_, { records, caller }) => {
    const store = records.find(merchantTable, { siteuser_id: caller.siteuser.id });
    return { status: 'success', object: store ? forPanel(store) : undefined };
  }),

  'qorstore_category_admin.all_list': forAll({}, (_, { records }) => ({
    status: 'success',
    objects: records.all(merchantCategoryTable, { is_onsale: true }),
  })),

  'qorstore_category_admin.get_category_tree': forAll({}, (_, { records }) => ({
    status: 'success',
    objects: records.all(merchantCategoryTable, { is_onsale: true }).filter(({ data }) => !data.parent_uuid),
  })),

  'qorstore_config.get': forAll({}, (_, { records }) => records.ensure(merchantConfigTable)),
} satisfies Methods;
