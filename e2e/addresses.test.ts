/*
 * Takes one member's address through its life in a single page: added, made the default, and
 * deleted after a confirmation, which leaves the list empty.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { answer, button, startApp, visible } from './app.ts';
import { addAddress } from './flows/shopping.ts';

const app = await startApp();
after(() => app.close());

test('a member makes an address from a pasted text, sets it as the default and deletes it', async () => {
  const { page, problems } = await app.open('/app_usedcar-qoraddress_list', { as: '13900001502' });
  // addAddress resolves to what the list must then show.
  await visible(page, await addAddress(page)).waitFor();
  await visible(page, '设为默认').click();
  await visible(page, '已默认').waitFor();
  await button(page, '删除').click();
  await answer(page, '确认删除收货地址？');
  await visible(page, '暂无数据').waitFor();
  assert.deepEqual(problems, []);
});
