/*
 * Plays a shopper in a browser against one running app that the three tests share, and asks the
 * backend directly where the page alone can't settle a question. The tests cover a product's
 * video, a purchase that begins as a guest, and search by word, category and picture. Each ends by
 * asserting that the page's list of problems is empty, so a flow can reach its goal and still
 * fail.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { answer, button, field, MEMBER, pickFile, startApp, visible } from './app.ts';
import { eventually } from './eventually.ts';
import { goBack } from './flows/moving.ts';
import { logInByCode } from './logInByCode.ts';

const app = await startApp();
after(() => app.close());

const MAT = '雪域 全包围皮革脚垫 专车定制';

test("a product's video plays in its place", async () => {
  const { objects } = await app.call(MEMBER, 'qorprod_product_web.list', {
    filters: { data__name__icontains: '星光夜视' },
  });
  const { page, problems } = await app.open(`/app_usedcar-qorprod_detail?uuid=${objects[0].uuid}`);
  const video = page.locator('video');
  // An image anywhere under the video's grandparent counts as a cover, and it has to be gone
  // before playing is tried.
  const isCovered = () =>
    video.evaluate((player) => Boolean(player.parentElement?.parentElement?.querySelector('img')));
  await eventually(isCovered, false);
  await video.evaluate((player: HTMLVideoElement) => player.play());
  await eventually(() => video.evaluate((player: HTMLVideoElement) => player.currentTime > 0), true);
  assert.deepEqual(problems, []);
});

test('a guest finds goods, reads their reviews, logs in, keeps them and puts them into the cart', async () => {
  const buyer = '13800001599';
  const { page, problems } = await app.open('/');
  await visible(page, '车品商城').click();
  await visible(page, MAT).click();
  await visible(page, '¥ 328.00-428.00').waitFor();
  await visible(page, '评价').click();
  await visible(page, '用户评价(18)').waitFor();
  await visible(page, '商家回复').waitFor();

  await button(page, '加入购物车').click();
  await logInByCode(app, page, buyer);
  // Login lowers the range by a tenth: 328.00 × 0.9 = 295.20 and 428.00 × 0.9 = 385.20.
  await visible(page, '¥ 295.20-385.20').waitFor();
  await button(page, '收藏').click();
  await visible(page, '已收藏').waitFor();

  await button(page, '加入购物车').click();
  await button(page, '确定').click();
  // No specification is chosen yet, so the confirmation is refused; choosing one narrows the range
  // to a single price.
  await answer(page, '请先选择可用的规格!');
  await visible(page, '七座').click();
  await visible(page, '¥ 385.20').waitFor();
  await button(page, '确定').click();
  await visible(page, '已加入购物车').waitFor();
  // The backend counts in hundredths: ¥ 385.20 on the page is 38520 here.
  assert.equal((await app.call(buyer, 'qorprod_cart.get_cart_data', {})).cartData.totalPrice, 38520);

  await visible(page, '进入店铺').click();
  await visible(page, '车载电器').click();
  await visible(page, '雪域 无线数显充气泵').click();
  await button(page, '立即购买').click();
  await button(page, '确定').click();
  await page.waitForURL(/qorprod_checkout/);
  // Buying at once leaves the mat out of the total, which is 15210 and not 38520 + 15210.
  assert.equal((await app.call(buyer, 'qorprod_cart.get_cart_data', {})).cartData.totalPrice, 15210);

  // The texts stand in the order in which going back uncovers their pages: the pump, the store,
  // the mat, the mall's front.
  for (const text of ['预设胎压，充满自停', '更多店铺', '用户评价(18)', '搜索关键词']) {
    await goBack(page);
    await visible(page, text).waitFor();
  }
  assert.deepEqual(problems, []);
});

test('a member searches by word, by category and by picture', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorprod_home', { as: MEMBER });
  await visible(page, '搜索关键词').click();
  await field(page, '搜索产品').fill(' 雨刷 ');
  await button(page, '搜索').click();
  await visible(page, '共搜索到 2 款商品').waitFor();
  await visible(page, '取消').click();
  await visible(page, '搜索历史').waitFor();

  await visible(page, '轮胎刹车').click();
  await visible(page, '岩羊 静音舒适轮胎').waitFor();
  await field(page, '搜索分类下的商品').fill('陶瓷');
  // The brake pads may have been listed before the word was typed, so it is the tyre's
  // disappearance that proves the filter.
  await visible(page, '岩羊 静音舒适轮胎').waitFor({ state: 'hidden' });
  await visible(page, '磐石 陶瓷刹车片 四片装').waitFor();

  await pickFile(page, button(page, '以图搜商品'));
  await visible(page, '找相似').waitFor();
  await visible(page, /^(会员价 )?¥ \d/).waitFor();
  await goBack(page);
  await visible(page, '产品列表').waitFor();
  assert.deepEqual(problems, []);
});
