/*
 * Checks how the agreement pages treat records handed over in the global locals: when the detail
 * takes one, when it asks the backend, and that both leave them unchanged.
 */
import { openPage } from '../common/testing';
import { agreementDetailStore, agreementListStore } from './agreements.store';

const handed = { id: 1, uuid: 'one', data: { type: 'service' } };
const globals = { mergeterms_web_list: [handed] };

// A row holds the query, the item expected and the filters of the requests expected. The fourth
// shows that a uuid outranks a type: 'two' is asked for, although a handed record has the type
// 'service'.
test.each<[Record<string, string>, object | null, object[]]>([
  [{ uuid: 'one' }, handed, []],
  [{ type: 'service' }, handed, []],
  [{ type: 'privacy' }, null, [{ data__type: 'privacy' }]],
  [{ uuid: 'two', type: 'service' }, null, [{ uuid: 'two' }]],
  [{}, null, []],
])('the detail of %j', async (query, item, asked) => {
  const page = openPage(agreementDetailStore, { query, globals });
  await page.show();
  expect(page.state.item).toEqual(item);
  expect(page.calls.map(({ kwargs }) => kwargs.filters)).toEqual(asked);
  expect(page.globals).toEqual(globals);
});

test('an empty page leaves the handed records', async () => {
  const page = openPage(agreementListStore, { globals });
  await page.show();
  expect(page.globals).toEqual(globals);
});
