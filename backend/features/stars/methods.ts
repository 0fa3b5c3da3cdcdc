/*
 * Tells whether the caller keeps an item, adds or removes the star, and names the two tabs.
 * `submit` takes the wanted state rather than flipping the present one, so a repeated request
 * changes nothing more. After its write it recounts a store's stars onto the merchant's record,
 * which therefore has to come last.
 */
import { z } from 'zod';
import { arg, forAll, forMembers, type Methods } from '../../methods/index.ts';
import { displayOf, notFound, type Records } from '../../records/index.ts';
import { merchantTable } from '../merchants/tables.ts';
import { starTable } from './tables.ts';

const PAPP_SLUG = 'usedcar';

/**
 * These values double as table names: `submit` hands one to `records.table`, and `list_tabs` looks
 * up its caption in `starTable`. A new kind needs a choice there and a branch in `starRules` too.
 */
const itemType = z.enum(['qorprod_product', 'qorstore_store']);
const itemArgs = { item_type: itemType, item_uuid: arg.uuid };

/**
 * Counts the rows afresh instead of adding or taking one, so the stored number can't drift when a
 * submit changes nothing.
 */
function countStoreStars(records: Records, item_uuid: string | undefined): void {
  const store = records.get(merchantTable, item_uuid);
  if (store) records.update(merchantTable, store, { stars_count: records.count(starTable, { item_uuid }) });
}

export const methods = {
  'qorstar_star_web.get_status': forAll(
    itemArgs,
    ({ item_type, item_uuid }, { records, caller }) =>
      records.count(starTable, { item_type, item_uuid, siteuser_id: caller.siteuser?.id }) > 0,
  ),

  'qorstar_star_web.submit': forMembers(
    { ...itemArgs, name: arg.text, vykhref: arg.text, target_state: z.boolean() },
    ({ item_type, item_uuid, name, vykhref, target_state }, { records, caller, generic }) => {
      // One member, one kind and one item make a star. The lookup and the new row share this
      // object, so a second star for the same three is not created here.
      const identity = { siteuser_id: caller.siteuser.id, item_type, item_uuid };
      const star = records.find(starTable, identity);
      // Removing doesn't look the item up, so a star can still be dropped after its product or
      // store has gone.
      if (star && !target_state) records.remove(starTable, star);
      if (!star && target_state) {
        // Looked up through `generic`, not `records`, and before the write, so an item that isn't
        // found leaves no star behind.
        if (!generic.get(records.table(item_type), item_uuid)) throw notFound();
        records.create(starTable, { ...identity, name, vykhref: vykhref.replace('{pappSlug}', PAPP_SLUG) });
      }
      // Runs after the star was added or removed; earlier, it would store the old count.
      if (item_type === 'qorstore_store') countStoreStars(records, item_uuid);
      return { status: 'success', message: target_state ? '收藏成功' : '取消收藏成功' };
    },
  ),

  // Always both: the page keeps its chosen tab for good.
  'qorstar_star_web.list_tabs': forAll({}, () =>
    itemType.options.map((id) => ({ id, name: displayOf(starTable, 'item_type', id) })),
  ),
} satisfies Methods;
