/*
 * Drives the product detail store through a simulated page: loading, the SKU popup and gallery,
 * purchase, sharing and favourites. `open` shows product 'a' once with replies that work, and a
 * test overrides only those it is about. Races are staged with `heldReplies`, which lets a test
 * answer requests by index in an order of its own. What the user would meet is read from `said`,
 * `modals` and `opened`.
 */
import { CART_CHANGE } from '../../common/checkout/cartRecords';
import { heldReplies, openPage, settle } from '../../common/testing';
import { productDetailStore } from './productDetail.store';

const DETAIL = 'qorprod_product_web.detail';
const TEMPLATE = 'get/pagetemplate_web/get_pagetemplate_configs';

/**
 * k0 is active and k1 is not, so choosing the second one leads to the message about available
 * specifications.
 */
const skus = [true, false].map((active, index) => ({ key: `k${index}`, property_keys: [], config: { active } }));
const product = (uuid: string, data = {}) => ({
  object: { id: 1, uuid, data: { name: '脚垫', is_property: true, property: { sku: skus }, ...data } },
});

async function open(replies = {}) {
  const query = { uuid: 'a' };
  const page = openPage(productDetailStore, {
    query,
    replies: {
      [DETAIL]: product('a', { store_uuid: 's' }),
      'qorstore_web.list': { objects: [{ id: 1, uuid: 's', data: {} }] },
      'qorprod_config.get': { data: { darur_related_vykapp: 'gh_1' } },
      'qorstar_star_web.get_status': () => true,
      ...replies,
    },
  });
  await page.show();
  // The query object is handed back so that a test can change the route's uuid between two shows.
  return Object.assign(page, { query });
}

test('store, favourite and reviews follow the product, and the newest load counts', async () => {
  const page = await open();
  expect(page.state).toMatchObject({ storeObject: { uuid: 's' }, isStar: true });
  // The loaded store is left in the same global from which the store's page takes its hand-off.
  expect(page.globals.qorstore_web_list).toHaveLength(1);

  const held = heldReplies();
  page.replies[DETAIL] = held.reply;
  // Product 'b' gets a refused status, so the favourite of 'a' must not linger.
  page.replies['qorstar_star_web.get_status'] = { status: 'error' };
  const shows = [page.show()];
  // Changed after the first show has begun, so the two loads ask for different products.
  page.query.uuid = 'b';
  shows.push(page.show());
  // The newer load is answered first; the late answer for 'a' must then change nothing.
  await held.answer(1, product('b'));
  await held.answer(0, product('a', { store_uuid: 's' }));
  await Promise.all(shows);
  expect(page.state).toMatchObject({
    item: { uuid: 'b' },
    storeObject: null,
    isStar: false,
    reviewsParams: { filters: { data__product_uuid: 'b' } },
  });
});

test('the gallery keeps the quantity and chooses the SKU last shown; the popup keeps the SKU; a show closes both', async () => {
  const page = await open();
  await page.fire('addToCart');
  // Any value but 1 would do: it tells a kept quantity from a reset one.
  page.state.quantity = 3;
  await page.fire('showLoopProperty');
  // Slide 1 stands for `skus[1]`, the inactive one, which closing the gallery chooses.
  await page.fire('sliderPageChange', undefined, { detail: { current: 1 } });
  await page.fire('hideLoopProperty');
  await page.fire('buyConfirm');
  expect(page.state).toMatchObject({ sku: skus[1], quantity: 3, showSelect: true });
  expect(page.said).toEqual(['提示: 请先选择可用的规格!']);

  await page.fire('closeSelectPopup');
  expect(page.state).toMatchObject({ sku: skus[1], quantity: 1 });
  await page.fire('showLoopProperty');
  await page.show();
  expect(page.state).toMatchObject({ sku: null, showSelect: false, showSkuItems: false });
});

test('a refused purchase leaves the popup open; one that goes through waits for the cart, and leads to the checkout', async () => {
  const page = await open({ 'qorprod_cart.buy_now': { status: 'error', message: '库存不足' } });
  await page.fire('buyNow');
  page.state.sku = skus[0];
  await page.fire('buyConfirm');
  expect([page.said, page.state.showSelect]).toEqual([['提示: 错误库存不足'], true]);

  page.replies['qorprod_cart.buy_now'] = { status: 'success' };
  let end = () => {};
  // Stands for a cart change still under way. The promise executor runs at once, so `end` is
  // already the resolver when it is called below.
  page.globals[CART_CHANGE] = new Promise<void>((resolve) => (end = resolve));
  const purchase = page.fire('buyConfirm');
  await settle();
  // The one call is the refused purchase from before; the second must not go out until `end()` is
  // called.
  expect(page.kwargsOf('qorprod_cart.buy_now')).toHaveLength(1);
  end();
  await purchase;
  expect(page.kwargsOf('qorprod_cart.buy_now')[1]).toEqual({ sku: skus[0], uuid: 'a', quantity: 1 });
  expect([page.opened, page.state.showSelect]).toEqual([['qorprod_checkout'], false]);
});

test('a failed template request is made again, and the closing dialog shows though sharing throws', async () => {
  const page = await open({ [TEMPLATE]: new Error('offline') });
  const share = jest.fn().mockRejectedValue(new Error('no SDK'));
  Object.assign(page.vyk.app, { DarurBridge: { share } });
  await expect(page.fire('goShare')).rejects.toThrow();
  expect(page.said).toEqual(['加载失败']);

  // Only the reply changes before the same action is fired again, so a remembered failure would
  // show up here.
  page.replies[TEMPLATE] = { object: { 'pagetemplate.slug': 'usedcar' } };
  await page.fire('goShare');
  expect(share.mock.calls[0][1].path).toBe('pages/plugin-redirect/index?path=app_usedcar-qorprod_detail&uuid=a');
  expect(page.modals.at(-1)?.content).toContain('正在尝试分享到微信');
});

// The second column is the server's message. Without one the page falls back to a general text,
// and `hasFailed` is true instead of the message.
test.each([
  ['加载失败', undefined],
  ['商品已下架', '商品已下架'],
])('without a product the page says "%s", and share and favourite do nothing', async (said, message) => {
  const page = await open({ [DETAIL]: { status: 'error', message } });
  // Counted after the show, so an equal count at the end proves that neither action sent a
  // request.
  const asked = page.calls.length;
  await page.fire('goShare');
  await page.fire('toogleStar');
  expect([page.modals.map(({ content }) => content), page.calls.length]).toEqual([[said], asked]);
  expect(page.state.hasFailed).toBe(message ?? true);
});

test('an overtaken load that found nothing says nothing', async () => {
  const page = await open();
  const held = heldReplies();
  page.replies[DETAIL] = held.reply;
  const shows = [page.show(), page.show()];
  await held.answer(1, product('a'));
  // The refusal belongs to the older show; a dialog for it would cover a product that has loaded
  // well.
  await held.answer(0, { status: 'error' });
  await Promise.all(shows);
  expect(page.modals).toEqual([]);
});
