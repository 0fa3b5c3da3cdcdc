import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { after, before, test } from 'node:test';
import { signingAddresses } from '../backend/features/contracts/methods.ts';
import { generate } from '../tools/embedPageScripts.mts';
import { startApp, visible, type App } from './app.ts';
import { callRuntime, webPageIn } from './webPage.ts';
import { contractEntryTable, contractTable } from '../backend/features/contracts/tables.ts';
import { siteuserTable, memberTable } from '../backend/records/index.ts';

let app: App;
before(async () => {
  app = await startApp();
});
after(() => app.close());

const detail = '/app_usedcar-qorsigned_contractdetail';
const write = '/app_usedcar-qorsigned_contractwrite';

test('the script of the web pages is the one in its folder', () => {
  const file = new URL('../src/webview/page/scripts.generated.ts', import.meta.url);
  assert.ok(readFileSync(file, 'utf8') === generate(), 'Run: node tools/embedPageScripts.mts');
});

test('without a contract the sample is drawn, and a stranger’s contract is not', async () => {
  const { page, problems } = await app.open(detail);
  const contract = page.frameLocator('iframe[srcdoc]').frameLocator('iframe');
  await contract.getByText('二手车买卖合同（示例）').waitFor();
  await page.goto(`${app.url}${detail}?uuid=somebody%27s`);
  await visible(page, '合同不存在，或不属于当前账号').waitFor();
  assert.deepEqual(problems, []);
});

test('a buyer fills in and signs their contract', async () => {
  const { records, accounts } = app.backend;
  const buyer = records.create(siteuserTable, { nickname: '买家', mobile: '13900000002' });
  const member = records.create(memberTable, { siteuser_id: buyer.id });
  const contract = records.create(contractTable, { name: '购车合同', signname: 'Rovaly', state: 'waitsign' });
  const entry = { contract_uuid: contract.uuid, member_uuid: member.uuid, state: 'towrite' as const };
  records.create(contractEntryTable, { ...entry, ...signingAddresses('e2e') });

  const { page } = await app.open(detail);
  await callRuntime(await webPageIn(page), 'loginByToken', accounts.issueToken(buyer.id));
  await page.goto(`${app.url}${write}?uuid=${contract.uuid}`);
  const form = page.frameLocator('iframe[srcdoc]').frameLocator('iframe');
  for (const [label, text] of [
    ['姓名', '王小明'],
    ['身份证号', '540102199001010019'],
    ['联系电话', '13900000002'],
    ['交车地点', '拉萨门店'],
  ]) {
    await form.getByLabel(label).fill(text);
  }
  await form.getByText('保存并查看合同').click();
  await form.getByText('确认并签署').click();
  await form.getByText(/签署完成/).waitFor();
  assert.equal(records.get(contractTable, contract.id)?.data.state, 'success');
});

test('the app hears only the page that it loaded', async () => {
  const { page } = await app.open(detail);
  const frame = await webPageIn(page);
  await page.frameLocator('iframe[srcdoc]').frameLocator('iframe').getByText('二手车买卖合同（示例）').waitFor();
  const message = { action: 'bridge:navigate', params: { path: 'default-home' }, uuid: '1', key: 'guess' };
  const text = `json:${JSON.stringify(message)}`;
  // From the document within the page, from the page without its channel, and from a page that the frame moved on to.
  await frame.childFrames()[0].evaluate((data) => window.top!.postMessage(data, '*'), text);
  await frame.evaluate((data) => window.parent.postMessage(data, '*', [new MessageChannel().port2]), text);
  await frame.evaluate(() => void setTimeout(() => window.location.replace('/terms/service')));
  await page.frameLocator('iframe[srcdoc]').getByText('服务协议').first().waitFor();
  await page.waitForTimeout(300);
  assert.equal(new URL(page.url()).pathname, detail);
});
