/*
 * Tries out what the runtime does with files and the position of a device. The tests share one
 * running app, and each opens a page with a web page in a frame. Calls go into that frame, while
 * messages and dialogs are met in the page around it.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Frame, Page } from 'playwright-core';
import { startApp, visible, type App } from './app.ts';
import { callRuntime, press, webPageIn } from './webPage.ts';

let app: App;
before(async () => {
  app = await startApp();
});
after(() => app.close());

async function open(): Promise<{ page: Page; frame: Frame }> {
  const { page } = await app.open('/app_usedcar-qorsigned_contractdetail');
  return { page, frame: await webPageIn(page) };
}

const pixel =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

test('a picture is stored by each of the object stores, and shown again', async () => {
  const { frame } = await open();
  for (const provider of ['default', 'cos', 'aliyun_oss', 'minio']) {
    // The stated type names no picture, so the image/png expected below can't come from this
    // field.
    const file = { uri: pixel, name: 'car.png', type: 'application/octet-stream' };
    const { key } = await callRuntime(frame, 'uploadFileToOSS', { file, provider });
    // Keys come in two shapes: "oss:a/b" is asked for as "oss%3Aa%2Fb", any other lies under
    // /media/.
    const address = key.startsWith('oss:')
      ? `${app.url}/zapi/oss/get_public_url?uri=${encodeURIComponent(key)}`
      : `${app.url}/media/${key}`;
    assert.equal((await fetch(address)).headers.get('Content-Type'), 'image/png', provider);
  }
});

test('a file that the store does not take is told once', async () => {
  const { page, frame } = await open();
  const file = { uri: 'data:text/html,<script>1</script>', name: 'page.html' };
  // Not awaited, as only the message on the page counts here.
  void callRuntime(frame, 'uploadFileToOSS', { file });
  await visible(page, '文件上传失败！(415)').waitFor();
});

test('the position is asked for, found, and counted as on Chinese maps', async () => {
  const { page, frame } = await open();
  await page.context().grantPermissions(['geolocation'], { origin: app.url });
  await page.context().setGeolocation({ latitude: 29.65, longitude: 91.13, accuracy: 20 });
  const position = await callRuntime(frame, 'getLocation', { type: 'gcj02' });
  assert.equal(position.status, 'success');
  // GCJ-02 shifts places in China by some hundred metres. The bounds are about 55 m and 1.1 km:
  // 29.6475 passes, an unshifted 29.65 fails.
  assert.ok(Math.abs(position.latitude - 29.65) > 0.0005 && Math.abs(position.latitude - 29.65) < 0.01);
});

test('a refused position is not asked for again', async () => {
  const { page, frame } = await open();
  // The call stays open until the dialog is answered, so awaiting it here would never reach the
  // press.
  const answer = callRuntime(frame, 'getLocation', {});
  await press(page, '取消');
  assert.equal((await answer).message_type, 'modalCancel');
  // Nothing is pressed this time: the earlier refusal must answer by itself, with another message
  // type.
  assert.equal((await callRuntime(frame, 'getLocation', {})).message_type, 'rejectGetLocation');
});

test('a file is downloaded once, and a missing one is no file', async () => {
  const { page, frame } = await open();
  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  const url = `${app.url}/media/banner/welcome.svg`;
  const { errMsg, tempFilePath } = await callRuntime(frame, 'downloadFile', { url });
  assert.equal(errMsg, 'downloadFile:ok');
  // The same temporary path shows that the first download is used again; the count below proves
  // it.
  assert.equal((await callRuntime(frame, 'downloadFile', { url })).tempFilePath, tempFilePath);
  assert.equal(requests.filter((request) => request === url).length, 1);
  assert.equal((await callRuntime(frame, 'downloadFile', { url: `${app.url}/media/u/none.png` })).statusCode, 500);
});
