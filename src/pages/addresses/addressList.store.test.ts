/*
 * Runs the address list store on a simulated page whose backend returns two addresses, the first
 * being the default. The tests fire the same actions as the screen and check what was stored, said
 * and opened.
 */
import { openPage } from '../common/testing';
import { addressListStore } from './addressList.store';

const home = { id: 1, uuid: 'home', data: { is_default: true } };
const office = { id: 2, uuid: 'office', data: { is_default: false } };

async function openList(query = {}) {
  const page = openPage(addressListStore, {
    query,
    replies: {
      'qoraddress_address_web.list': { objects: [home, office], meta: { offset: 0 } },
      'qoraddress_address_web.set_default': {},
    },
  });
  await page.show();
  return page;
}

test('as a picker it hands the tapped address back', async () => {
  const page = await openList({ type: 'select' });
  await page.fire('clickItem', page.state.items[1]);
  expect(page.storage).toEqual({ qoraddress_addressbook: office });
  expect(page.opened).toEqual(['back']);
});

// The list reply marks the rows [true, false], which neither expected pair equals, so the marks
// must come from the store's own change. Tapping office moves the mark to it; tapping home,
// already the default, leaves none.
test.each([
  [office, '已设为默认', [false, true]],
  [home, '取消默认地址成功', [false, false]],
])('at most one address stays the default after a tap on %j', async (entry, toast, marks) => {
  const page = await openList();
  await page.fire('setDefault', entry);
  expect(page.said.join()).toContain(toast);
  expect(page.state.items.map(({ data }) => data.is_default)).toEqual(marks);
});
