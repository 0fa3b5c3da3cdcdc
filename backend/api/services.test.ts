/*
 * Runs a whole server over HTTP with a small content of its own, and checks areas, points,
 * choices, translations, events, payments and devices. The tests share this server and the client
 * app, which isn't logged in; the payment test opens a second client for its buyer. Some tests
 * also reach into server.backend, to prepare records or to see what a request has left there.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Area } from '../geo/areaTree.ts';
import { changeChannel, createCharge, defineChargeKind } from '../payments/index.ts';
import { siteuserTable, charge as chargeField, choice, defineTable, siteuser } from '../records/index.ts';
import { startServer } from '../server.ts';
import { TestApp } from '../testing/client.ts';

/**
 * The choices get their keys by position: 待付款 is key_0 and 已付款 is key_1.
 */
const carOrders = defineTable('car_order', {
  fields: { state: choice(['待付款', '已付款']), siteuser_id: siteuser(), order_id: chargeField() },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
});

/**
 * Payment is due in state key_0, and onPaid moves the order to key_1. The payment test reads that
 * state to see whether a report has counted.
 */
const deposit = defineChargeKind('deposit', carOrders, {
  isDue: ({ data }) => data.state === 'key_0',
  onPaid: (order, records) => records.update(carOrders, order, { state: 'key_1' }),
});

let server: Awaited<ReturnType<typeof startServer>>;
let app: TestApp;
before(async () => {
  // Port 0 lets the system pick a free one, and the data stays in memory, so runs don't disturb
  // each other.
  server = await startServer({
    port: 0,
    dataFile: ':memory:',
    content: { tables: [carOrders], chargeKinds: [deposit], methods: {}, seed: () => {} },
  });
  app = await TestApp.open(server);
});
after(() => server.close());

test('the area tree has provinces, cities and districts', async () => {
  const { object } = await app.post('ptools/get_area_data', { type: 'area_tree_legacy' });
  // The municipality 31 has its districts below an intermediate level, so 310117 is looked for
  // among the children of its first child.
  const city = object.find(({ code }: Area) => code === '31').children[0];
  assert.deepEqual(
    [city.name, city.children.some(({ code, name }: Area) => code === '310117' && name === '松江区')],
    ['市辖区', true],
  );
});

test('a point is described by the district around it', async () => {
  const { object } = await app.post('ptools_lbs/gcoder_verbose', { location: [31.2, 121.5] });
  assert.deepEqual(object, {
    address: '上海市黄浦区',
    location: { lat: 31.2, lng: 121.5 },
    ad_info: { adcode: '310101', province: '上海市', city: '上海市', district: '黄浦区' },
  });
  // A text instead of a pair makes readPoint throw, and the client sees that as a reply with the
  // status error.
  assert.equal((await app.post('ptools_lbs/gcoder_verbose', { location: 'here' })).status, 'error');
});

test('the configuration lists the choices of every choice field', async () => {
  const { object } = await app.get('pagetemplate_web/get_pagetemplate_configs?pagetemplate_id=542954');
  assert.deepEqual(object['dataset.table.choices.car_order.state'], [
    { key: 'key_0', name: '待付款' },
    { key: 'key_1', name: '已付款' },
  ]);
});

test('the translation table turns tab titles into English, and another language is refused', async () => {
  assert.equal((await app.get('ctransitem/get_ctransitem_data?lang=en-us')).ctrans_data.买车, 'Buy');
  // Every plain object answers to __proto__, so a bare lookup of the language would find something
  // that is no translation table.
  assert.equal((await app.get('ctransitem/get_ctransitem_data?lang=__proto__')).status, 'error');
});

test('an app’s reports are kept in the order in which they come', async () => {
  // Each request is awaited before the next is sent, which fixes the order that the test expects.
  // The title is 买车 in URL encoding.
  for (const event of ['darur.start', 'darur.view'])
    await fetch(`${server.url}/quarvex.gif?vykapp_event=${event}&title=%E4%B9%B0%E8%BD%A6`);
  assert.deepEqual(
    server.backend.events.list().map(({ vykapp_event, title }) => [vykapp_event, title]),
    [
      ['darur.start', '买车'],
      ['darur.view', '买车'],
    ],
  );
});

test('a payment counts once the payment app has reported it, and only its buyer sees it', async () => {
  const { records } = server.backend;
  const buyer = records.create(siteuserTable, { nickname: '买家' });
  const car = records.create(carOrders, { state: 'key_0', siteuser_id: buyer.id });
  const { id } = createCharge(records, deposit, {
    subject: car,
    siteuserId: buyer.id,
    amount: 12345,
    returnUrl: 'default-home',
  });
  changeChannel(records, id, 'ALIPAY');
  // Ties the order to its charge; the list below shows the charge's address through this field.
  records.update(carOrders, car, { order_id: id });

  const readCharge = async (from: TestApp) => from.get(`darur/get_darur_charge_data?charge_id=${id}&order_id=${id}`);
  // The shared client is no buyer, so the charge is kept from it even with the right id.
  assert.equal((await readCharge(app)).status, 'error');
  const phone = await TestApp.open(server);
  await phone.logIn(buyer.id);
  const [shown] = (await phone.run('car_order_web.list')).objects;
  assert.equal(shown.data.order_id__toone._vyk_pay_url, `charge?id=${id}&order_id=${id}`);
  const { charge, app_pay_url } = (await readCharge(phone)).object;
  assert.deepEqual([charge.amount, charge.paid, charge.vykapp_return_url], [12345, false, 'default-home']);

  const report = async (sign: string) =>
    (await fetch(`${server.url}/payment/notify?order=${id}&sign=${sign}`, { method: 'POST' })).status;
  // A made-up signature and an empty one are both turned away, and the state read next shows that
  // neither has paid the order.
  assert.deepEqual([await report('guess'), await report('')], [403, 403]);
  assert.equal(records.get(carOrders, car.uuid)!.data.state, 'key_0');
  // The valid signature is taken from the payment address that the buyer was given.
  assert.equal(await report(new URLSearchParams(app_pay_url).get('sign')!), 200);
  assert.equal(records.get(carOrders, car.uuid)!.data.state, 'key_1');
  // Once paid, the charge differs in the paid flag alone, and the reply has no app_pay_url any
  // more.
  assert.deepEqual((await readCharge(phone)).object, { charge: { ...charge, paid: true } });
});

test('a device may say of itself what a phone has to say', () => {
  const { accounts } = server.backend;
  const infoOf = (info: object) => accounts.deviceOf(accounts.register(info).installation_id)!.system_info;
  assert.deepEqual(infoOf({ model: 'X5' }), { model: 'X5' });
  // A description of a million characters is dropped whole, yet the device still gets registered.
  assert.deepEqual(infoOf({ model: 'X'.repeat(1e6) }), {});
});
