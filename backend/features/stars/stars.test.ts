/*
 * Checks saved items as three callers see them: a guest, the seeded member and a newcomer with
 * nothing saved. The lists come from `seedStars`, so the expected links and types follow from what
 * it submits. The tests share one backend, and the last one withdraws the store, so a test that
 * needs it open belongs before that.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { merchantTable } from '../merchants/tables.ts';

const world = openTestBackend();
const { records, guest, member, newcomer } = world;

/**
 * Lists one tab as `who`. The `owner` right on `starTable` keeps the list to the caller's own
 * stars, which is why the others get an empty one.
 */
const keptBy = (who: typeof guest, data__item_type: string) =>
  who.run('qorstar_star_web.list', { aggs: {}, limit: 16, offset: 0, filters: { data__item_type }, order_by: [] })
    .objects;

test('a guest and a stranger get both tabs, and nothing under them', () => {
  for (const who of [guest, newcomer]) {
    const tabs: { id: string }[] = who.run('qorstar_star_web.list_tabs', { filters: {} });
    assert.deepEqual(
      tabs.map(({ id }) => keptBy(who, id)),
      [[], []],
    );
  }
});

test('a kept product comes with its price and a link that opens', () => {
  const [{ data }] = keptBy(member, 'qorprod_product');
  // The seeded link held `{pappSlug}`; `submit` stored it as `usedcar`.
  assert.deepEqual([data._item_type, data.vykhref], ['product', `app_usedcar-qorprod_detail?uuid=${data.item_uuid}`]);
  assert.ok(data.item_uuid__toone.data.price > 0);
});

test('a kept store shows its public side alone, and nothing once it is withdrawn', () => {
  // A function, not a value, so that the last assertion reads the list again after the update.
  const kept = () => keptBy(member, 'qorstore_store')[0].data;
  const store = records.get(merchantTable, kept().item_uuid)!;
  const { name, license_image } = kept().item_uuid__toone.data;
  // The store's name comes through, while `license_image` is left out of what the member receives.
  assert.deepEqual([name, license_image], [store.data.name, undefined]);
  records.update(merchantTable, store, { apply_state: 'refuse', accepted: false });
  // The star itself stays in the list; just the store it points to becomes null.
  assert.equal(kept().item_uuid__toone, null);
});
