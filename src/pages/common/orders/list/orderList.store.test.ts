/*
 * Checks the filters of four list requests in turn: on show, after a tab change, an end day and a
 * reset.
 */
import { openPage } from '../../testing';
import { orderListStore } from './orderList.store';

it('sends only the filters that are set', async () => {
  const page = openPage((vyk) => orderListStore(vyk), { query: { state: 'topay' } });
  await page.show();
  await page.fire('handleChangeTab', { id: 'default' });
  await page.fire('chooseEndTime', undefined, '2024-05-01');
  await page.fire('reset');
  const always = { data__parent_order_uuid__isnull: true };
  // toStrictEqual also fails on a key holding undefined, so unset filters must be absent.
  expect(page.kwargsOf('qororder_user.list').map(({ filters }) => filters)).toStrictEqual([
    { ...always, data__state: 'topay' },
    always,
    { ...always, data__created__lte: '2024-05-01T23:59:59.999' },
    always,
  ]);
});
