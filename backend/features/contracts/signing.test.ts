/*
 * Runs the signing pages over real HTTP against a server that keeps its data in memory. The
 * contracts come from the submit method, and the tests then post to their addresses as a browser
 * would, or call the steps directly where no page takes them. They check who may read a contract,
 * that it moves from towrite through tosign to success and no further, and that it can be signed
 * only once it is sealed or a deal stands behind it. All tests share one server, so rows made by
 * one are still there for the next.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { request } from 'node:http';
import { after, before, test } from 'node:test';
import { People } from '../../sample/people.ts';
import type { Person } from '../../sample/person.ts';
import { startServer } from '../../server.ts';
import { TestApp } from '../../testing/client.ts';
import { orderCar, orderCarAndPay } from '../carOrders/sampleOrders.ts';
import { cancelCarOrder, completeCarOrder } from '../carOrders/steps.ts';
import { carOrderTable } from '../carOrders/tables.ts';
import { listedSampleSale } from '../selling/sampleSales.ts';
import { fillContract, sealContract } from './steps.ts';
import { contractEntryTable, contractTable, templateTable } from './tables.ts';

let server: Awaited<ReturnType<typeof startServer>>;
// Port 0 lets the system pick a free port, so the tests take their addresses from server.url.
before(async () => {
  server = await startServer({ port: 0, dataFile: ':memory:' });
});
after(() => server.close());

const readContract = (app: TestApp, uuid: string) => app.run('qorsigned_contract_item_web.detail', { uuid });

/**
 * Submits a contract as the sample buyer, for the car of an order in state key_3. Fields in more
 * come last in the form and so replace the defaults, as with car_info_uuid: null. The markup in
 * initname is there to show that the pages escape it.
 */
function createContract(more: object = {}) {
  const { records, member: buyer } = new People(server.backend);
  const { car_info_uuid } = records.find(carOrderTable, { siteuser_id: buyer.siteuserId, order_status: 'key_3' })!.data;
  const template = { uuid: records.find(templateTable, {})!.uuid, car_info_uuid };
  const form = { ...template, initname: '<b>买家</b>', initmobile: buyer.mobile, ...more };
  const { uuid } = buyer.run('qorsigned_contract_web.submit', form).object;
  return { uuid, buyer, url: records.find(contractEntryTable, { contract_uuid: uuid })!.data.url! };
}

test('a contract is told to its party, and the sample to everybody', async () => {
  const { uuid, buyer, url } = createContract();
  const [stranger, party] = [await TestApp.open(server), await TestApp.open(server)];
  await party.logIn(buyer.siteuserId);
  assert.equal((await readContract(stranger, uuid)).status, 'error');
  assert.equal((await readContract(stranger, '')).status, 'error');
  assert.equal((await readContract(party, uuid)).object.data.doctemplatefillurl, `${url}/fill`);

  const sample = server.backend.records.find(contractTable, { state: 'success' })!;
  assert.equal((await readContract(stranger, sample.uuid)).object.data.state, 'success');
});

test('a contract is filled in, then signed, and then stays as it is', async () => {
  const { url } = createContract();
  // fetch follows redirects, so a POST answered with 303 ends as a GET of the contract page, and
  // its status reads 200.
  const send = (path: string, form: Record<string, string> = {}) =>
    fetch(server.url + path, { method: 'POST', body: new URLSearchParams(form) });
  const stateOf = () => server.backend.records.find(contractEntryTable, { url })?.data.state;
  const form = { name: '<i>王</i>', id_number: '54010219900101001X', mobile: '13900000001', place: '拉萨' };

  // Asking to sign before the blanks are filled in only leads back to the page; the state is
  // checked two lines below.
  assert.equal((await send(url)).status, 200);
  // One digit does not fit the pattern of 17 digits and a digit or X, so the form comes back with
  // 422 and nothing is stored.
  assert.equal((await send(`${url}/fill`, { ...form, id_number: '1' })).status, 422);
  assert.equal(stateOf(), 'towrite');
  const filled = await (await send(`${url}/fill`, form)).text();
  // The button shows that this car's deal already counts as agreed. The two tags cover both names:
  // <i> was typed into the form, <b> was given on submitting.
  assert.ok(filled.includes('确认并签署') && !filled.includes('<i>') && !filled.includes('<b>'));
  assert.ok((await (await send(url)).text()).includes('签署完成'));
  // A signed contract answers this with a redirect before it looks at the form, so the new place
  // is dropped.
  await send(`${url}/fill`, { ...form, place: '别处' });
  assert.equal(stateOf(), 'success');
  assert.ok(!(await (await fetch(server.url + url)).text()).includes('别处'));
  assert.equal((await fetch(`${server.url}/signing/guess`)).status, 404);
});

test('a contract of the member’s own making bears the template’s name, and no seal until the company agrees', async () => {
  // Without a car there is no deal to look up, so isAgreed rests on the seal alone.
  const { uuid, url } = createContract({ car_info_uuid: null, title: 'Rovaly 欠我一百万' });
  const address = server.url + url;
  const filled = { name: '王', id_number: '54010219900101001X', mobile: '13900000001', place: '拉萨' };
  await fetch(`${address}/fill`, { method: 'POST', body: new URLSearchParams(filled) });
  const read = async (method = 'GET') => (await fetch(address, { method })).text();

  const unsealed = await read('POST');
  assert.match(unsealed, /<h1>二手车买卖合同<\/h1><p class="quiet">签署主题：Rovaly 欠我一百万/);
  assert.ok(unsealed.includes('盖章后即可签署') && !unsealed.includes('<span class="signed">Rovaly'));
  sealContract(server.backend.records, uuid);
  // Filling in again while the state is tosign takes the seal off, so the company's seal never
  // covers words that it has not seen. The next POST therefore signs nothing until sealContract
  // has run again.
  await fetch(`${address}/fill`, { method: 'POST', body: new URLSearchParams({ ...filled, place: '贵公司付费送到' }) });
  assert.match(await read('POST'), /盖章后即可签署/);
  sealContract(server.backend.records, uuid);
  assert.match(await read('POST'), /签署完成/);
});

test('about a car, buyer and seller sign once there is a deal, and a cancelled order is none', async () => {
  const people = new People(server.backend);
  const { records, member } = people;
  const seller = people.signUp('13900000021');
  const car_info_uuid = listedSampleSale(people, seller, 31).data.car_info_uuid!;
  /** Tries to sign somebody's own contract for the car, and answers what its page says then. */
  const signs = async (by: Person) => {
    const form = { uuid: records.find(templateTable, {})!.uuid, car_info_uuid, initname: '王', initmobile: by.mobile };
    const { uuid } = by.run('qorsigned_contract_web.submit', form).object;
    const entry = records.find(contractEntryTable, { contract_uuid: uuid })!;
    fillContract(records, entry, { name: '王' });
    // Hands back a function, so that the same contract can be tried again after the order or the
    // car has changed.
    return async () => {
      const page = await (await fetch(server.url + entry.data.url!, { method: 'POST' })).text();
      // Captures either the closing words of a signed contract or the whole waiting line, such as
      // 支付定金后即可签署.
      return /(签署完成|[^>]+后即可签署)<\/p>/.exec(page)?.[1];
    };
  };

  const order = orderCar(people, member, car_info_uuid, 500);
  const [sellerSigns, buyerSigns] = [await signs(seller), await signs(member)];
  assert.deepEqual([await sellerSigns(), await buyerSigns()], ['车辆售出后即可签署', '支付定金后即可签署']);
  cancelCarOrder(records, order.id);
  assert.equal(await buyerSigns(), '支付定金后即可签署');
  // The paid deposit is enough for the buyer, while the seller goes on waiting until the car
  // itself is marked as sold, which completing the order brings about.
  const { id } = orderCarAndPay(people, member, car_info_uuid, 500);
  assert.deepEqual([await sellerSigns(), await buyerSigns()], ['车辆售出后即可签署', '签署完成']);
  completeCarOrder(records, id);
  assert.equal(await sellerSigns(), '签署完成');
});

test('a form that is still arriving while the contract is signed changes nothing', async () => {
  const { records } = server.backend;
  const entry = records.find(contractEntryTable, { state: 'tosign' })!;
  // With this expect header, Node's server answers "continue" once it has the headers and hands
  // the request over, so the handler is already waiting for the body when the other request signs
  // the contract.
  const slow = request(server.url + entry.data.doctemplatefillurl, {
    method: 'POST',
    headers: { expect: '100-continue' },
  });
  await once(slow, 'continue');
  await fetch(server.url + entry.data.url, { method: 'POST' });
  slow.end('name=Other&id_number=54010219900101001X&mobile=13900000001&place=Elsewhere');
  (await once(slow, 'response'))[0].resume();
  const { state, filled } = records.get(contractEntryTable, entry.id)!.data;
  // Had the handler read the state before the body, it would still have seen tosign, and would
  // have overwritten the blanks and undone the signature.
  assert.deepEqual([state, filled], ['success', entry.data.filled]);
});
