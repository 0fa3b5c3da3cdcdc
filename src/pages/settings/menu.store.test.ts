/*
 * Checks that a failed load of the modules sets hasGaps, and that the next show asks again, clears
 * it and fills allqoros.
 */
import { openPage } from '../common/testing';
import { menuStore } from './menu.store';

test('a menu tells that rows are missing until the modules could be loaded', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const page = openPage(menuStore(true), { replies: { 'qoruser_base.get_all_qormods': new Error('offline') } });
  await page.show();
  expect(page.state.hasGaps).toBe(true);
  page.replies['qoruser_base.get_all_qormods'] = { qorhelp: true };
  await page.show();
  expect(page.state).toMatchObject({ hasGaps: false, allqoros: { qorhelp: true } });
});
