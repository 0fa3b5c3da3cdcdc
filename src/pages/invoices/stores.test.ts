/*
 * Runs the stores of the invoice pages without drawing them. A test opens a store through
 * `openPage` with the route query, replies and globals it needs, fires actions by name, and then
 * checks the state, the arguments sent, the pages opened or the messages shown.
 */
import { copyText } from '../../platform/clipboard';
import { makeRecords, openPage } from '../common/testing';
import { applicationStore } from './application.store';
import { invoiceCentreStore } from './invoiceCentre.store';
import { invoiceDetailStore } from './invoiceDetail.store';
import { titleEditorStore } from './titleEditor.store';

// Jest lifts this call above the imports, so the detail store gets the mocked `copyText` as well.
jest.mock('../../platform/clipboard', () => ({ copyText: jest.fn() }));

const title = { id: 7, uuid: 'title', data: { type: 'unit', name: '云杉' } };
const rows = [{ uuid: 'a' }, { uuid: 'b' }];
const replies = {
  'qorpiao_item_web.detail': { object: { id: 3, uuid: 'a', data: { state: 'toopen', order_uuid: 'order' } } },
  'qorpiao_item_web.update': { status: 'success' },
  'qorpiao_item_web.create': { status: 'success' },
};

// The second show must not put the default form back over the input.
test('a new title keeps what was typed through a later show', async () => {
  const page = openPage(titleEditorStore);
  await page.show();
  await page.fire('handleChange', 'name', { detail: { value: '央金' } });
  await page.show();
  expect(page.state.formData.name).toBe('央金');
});

// The empty reply holds no record, so `load` goes back and returns false, which leaves `ready`
// unset.
test('an unknown title goes back without a form', async () => {
  const page = openPage(titleEditorStore, { query: { uuid: 'gone' }, replies: { 'qorpiao_web.detail': {} } });
  await page.show();
  expect([page.opened, page.state.ready]).toEqual([['back'], false]);
});

// The route's uuid and the merged rows are both present, and the uuid has to win: the call is an
// update of id 3 without `qorpiao_items`. The second show checks that the picked title is not
// replaced by the loaded record.
test('a single application keeps its picked title through a show, and takes no merged rows', async () => {
  const globals = { qorpiao_receipt: title, qorpiao_items: rows };
  const page = openPage(applicationStore, { query: { uuid: 'a' }, replies, globals });
  await page.show();
  await page.show();
  await page.fire('handleConfirm');
  const receipt_data = { id: null, uuid: null, data: title.data };
  expect(page.kwargsOf('qorpiao_item_web.update')).toEqual([
    { id: 3, data: { state: 'apply', order_uuid: 'order', receipt_uuid: 'title', receipt_data } },
  ]);
});

// With rows there is one create call that carries them inside the title data; without them nothing
// is sent.
test.each([
  [rows, [{ data: { ...title.data, qorpiao_items: rows } }]],
  [undefined, []],
])('a merged application of %j', async (qorpiao_items, sent) => {
  const page = openPage(applicationStore, { replies, globals: { qorpiao_receipt: title, qorpiao_items } });
  await page.show();
  await page.fire('handleConfirm');
  expect(page.kwargsOf('qorpiao_item_web.create')).toEqual(sent);
});

// Both requests start at offset 0, since a change of tab begins the list anew.
test('the centre sends its null filters, and the order of its route', async () => {
  const page = openPage(invoiceCentreStore, { query: { order_uuid: 'order' } });
  await page.show();
  await page.fire('handleChangeTab', { id: 'apply' });
  expect(page.kwargsOf('qorpiao_item_web.list')).toEqual([
    { limit: 16, offset: 0, filters: { data__order_uuid: 'order', data__state: null } },
    { limit: 16, offset: 0, filters: { data__order_uuid: 'order', data__state: 'apply' } },
  ]);
});

// The third row is marked first and the first row last, with merge mode switched off and on in
// between. The reload brings `is_active: true` for all three, yet both marks hold, and the rows
// are handed over as first, third.
test('marks outlast merge mode and a reload, are handed over in the list’s order, and go once applied for', async () => {
  const objects = makeRecords(3).map((record) => ({ ...record, data: { state: 'toopen' }, is_active: true }));
  const page = openPage(invoiceCentreStore, { replies: { 'qorpiao_item_web.list': { objects } } });
  await page.show();
  await page.fire('model');
  await page.fire('goHreforselect', objects[2]);
  await page.fire('model');
  await page.fire('model');
  await page.fire('goHreforselect', objects[0]);
  await page.show();
  await page.fire('openpiaos');
  expect(page.globals.qorpiao_items).toMatchObject([{ id: objects[0].id }, { id: objects[2].id }]);

  // The same ids return in state `apply`, so `toRow` drops the marks and no row is selected. The
  // second `openpiaos` therefore adds a message, while `opened` still has the single entry from
  // the first.
  const applied = objects.map((record) => ({ ...record, data: { state: 'apply' } }));
  page.replies['qorpiao_item_web.list'] = { objects: applied };
  await page.show();
  await page.fire('openpiaos');
  expect([page.opened, page.said]).toEqual([['qorpiao_apply'], ['提示: 请至少选择两张发票进行合并开票']]);
});

// No show is needed, because `download` takes the file from its event.
test('a copy that fails says so', async () => {
  jest.mocked(copyText).mockResolvedValue(false);
  const page = openPage(invoiceDetailStore);
  await page.fire('download', { data: { url: 'https://example.com/a.pdf' } });
  expect(page.said).toEqual(['复制失败']);
});
