/*
 * Runs the mall's methods as a guest, a member and a newcomer, and checks prices, refusals, direct
 * purchases, categories, picture search and favourites. The `cart` helper prices the newcomer's
 * stored lines directly, so totals can be compared without the page's format. Amounts are whole
 * hundredths: 59040 stands for 590.40.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import * as fc from 'fast-check';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { cartLinesOf } from './cart.ts';
import { priceCart, shareOut } from './priceCart.ts';
import { sampleProductName } from './sampleGoods.ts';
import { categoryTable, productTable } from './tables.ts';

const world = openTestBackend();
const { records, guest, member, newcomer } = world;

const goods = (name: string) => records.find(productTable, { name: { contains: name } })!;
const mat = goods(sampleProductName);
const sku = { key: 'brown_size_0' };
const cart = () => priceCart(records, newcomer.siteuserId, cartLinesOf(records, newcomer.siteuserId));
/**
 * Without a key `sku` is undefined, which suits products that have no properties.
 */
const add = (name: string, quantity: number, key?: string) =>
  newcomer.run('qorprod_cart.add', { uuid: goods(name).uuid, sku: key && { key }, quantity });

test('a member sees the price that the cart charges, whatever price the page sends; a guest the regular one', () => {
  const bundleOf = (who: typeof guest) => who.run('qorprod_product_web.detail', { uuid: mat.uuid }).object._priceBundle;
  assert.equal(bundleOf(guest).price_member_range_full, '¥ 328.00-428.00');
  // The member price is a tenth lower: 328.00 becomes 295.20, and 428.00 becomes 385.20.
  assert.equal(bundleOf(newcomer).price_member_range, '¥ 295.20-385.20');
  newcomer.run('qorprod_cart.add', { uuid: mat.uuid, sku: { ...sku, config: { price: 1 } }, quantity: 2 });
  // Two pieces at 29520 each; the price of 1 that was sent along changes nothing.
  assert.equal(newcomer.run('qorprod_cart.get_cart_data').cartData.totalPrice, 59040);
});

test('a discount lowers the unit, and a group gets the best reduction that it reaches', () => {
  add('棕榈镀膜蜡', 1);
  // Only the wax counts, although the test before put mats in this cart: the totals rely on each
  // test starting from the seeded data.
  assert.equal(cart().totalPrice, 5865);
  add('全合成机油 5W-30 SP', 1, 'size_0');
  // One oil at 26800 is not enough for a reduction.
  assert.equal(cart().totalPrice, 5865 + 26800);
  add('高原版全合成机油', 1, 'size_0');
  // The second oil costs 32800, so the group comes to 59600 and earns 3000 off.
  assert.equal(cart().totalPrice, 5865 + 59600 - 3000);
  add('高原版全合成机油', 1, 'size_0');
  // At 92400 the group reaches the larger reduction, which replaces the 3000 and isn't added to
  // it.
  assert.equal(cart().totalPrice, 5865 + 92400 - 8000);
});

test('the shares of a reduction add up, and none is more than its line costs', () => {
  fc.assert(
    fc.property(fc.array(fc.nat(100_000)), fc.nat(100_000), (weights, wanted) => {
      const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
      // A reduction above the sum of the lines could not be shared out within their costs, so it
      // is capped first. An empty list caps it at 0.
      const amount = Math.min(wanted, sum(weights));
      const shares = shareOut(amount, weights);
      return sum(shares) === amount && shares.every((share, index) => share >= 0 && share <= weights[index]);
    }),
  );
});

for (const method of ['qorprod_cart.add', 'qorprod_cart.buy_now']) {
  test(`${method} refuses what can’t be bought`, () => {
    const purchase = { uuid: mat.uuid, sku, quantity: 1 };
    // Each entry spoils one field of a purchase that is otherwise valid, so the message can only
    // come from that field. The unknown SKU claims to be active, to show that the page's word
    // doesn't count.
    const refusals: [object, string][] = [
      [{ sku: null }, '该规格已下架'],
      [{ sku: { key: 'red_size_1', config: { active: true } } }, '该规格已下架'],
      [{ uuid: 'gone' }, '商品已下架'],
      [{ quantity: 9999 }, '库存不足'],
      ...[0, -1, 1.5, '', '两件'].map((quantity): [object, string] => [{ quantity }, '购买数量必须是正整数']),
    ];
    for (const [change, message] of refusals) {
      assert.equal(newcomer.attempt(method, { ...purchase, ...change }).message, message, JSON.stringify(change));
    }
    assert.equal(guest.attempt(method, purchase).message, '请先登录');
    // Pauses the store that sells the mat, so a purchase that was valid until now is refused.
    world.person('13800000151').run('qorstore_web.change_state', { state: 'pause' });
    assert.equal(newcomer.attempt(method, purchase).message, '店铺暂停营业');
    // None of the refused attempts may have left a line behind.
    assert.equal(cart().groups.length, 0);
  });
}

test('a direct purchase is a line of its own with exactly its quantity, selected alone', () => {
  add(sampleProductName, 3, sku.key);
  // The second purchase replaces the first, so 2 pieces are expected and not 7.
  for (const quantity of [5, 2]) newcomer.run('qorprod_cart.buy_now', { uuid: mat.uuid, sku, quantity });
  assert.equal(newcomer.run('qorprod_cart.get_cart_data').meta.total_count, 2);
  // The 3 pieces added earlier stay in the cart but are deselected, so they aren't payable.
  assert.deepEqual(
    cart().payable.map(({ line }) => line.data.product_quantity),
    [2],
  );
});

test('a first-level category includes its children', () => {
  const countIn = (name: string) => {
    const filters = { data__category_uuid: records.find(categoryTable, { name })!.uuid, data__lang: null };
    return guest.run('qorprod_product_web.list', { filters }).meta.total_count;
  };
  // The parent's 15 are the 9 of one child and the 6 of the other.
  assert.deepEqual(['轮胎', '刹车', '轮胎刹车'].map(countIn), [9, 6, 15]);
});

test('the picture search is stable, and takes no address', () => {
  const search = (image: string) => guest.attempt('qorbaidu_product_image.search', { image });
  // Searching with the mat's own picture must put the mat first.
  assert.equal(search(mat.data.image!).object.result[0].brief, mat.uuid);
  assert.deepEqual(search('goods/oil-red-2.svg'), search('goods/oil-red-2.svg'));
  assert.equal(search('http://localhost/secret.png').status, 'error');
});

test('a favourite is the caller’s own, one for each item, with its link filled in', () => {
  const item = { item_type: 'qorprod_product', item_uuid: mat.uuid };
  const submit = (target_state: boolean) =>
    newcomer.run('qorstar_star_web.submit', { ...item, vykhref: 'app_{pappSlug}-qorprod_detail', target_state });
  const statuses = () => [newcomer, member, guest].map((who) => who.run('qorstar_star_web.get_status', item));
  submit(true);
  // `target_state` names the wanted state and doesn't toggle, so submitting twice still leaves one
  // favourite.
  submit(true);
  assert.deepEqual(statuses(), [true, false, false]);
  const [star, ...more] = newcomer.run('qorstar_star_web.list').objects;
  // The `{pappSlug}` in the submitted link has been replaced, and the empty rest proves there is
  // no second favourite.
  assert.deepEqual(
    [star.data.vykhref, star.data.item_uuid__toone.uuid, more],
    ['app_usedcar-qorprod_detail', mat.uuid, []],
  );
  submit(false);
  assert.deepEqual(statuses(), [false, false, false]);
});
