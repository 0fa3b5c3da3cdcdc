/*
 * Shows the page twice against a canned reply and expects one request with empty arguments, and
 * the figures unchanged in the state, zeros included.
 */
import { openPage } from '../common/testing';
import { workbenchStore } from './workbench.store';

test('the figures are asked for once, however often the page is shown', async () => {
  const figures = { sh_car: 0, zs_car: 1256, jrcs_car: 3 };
  const page = openPage(workbenchStore, { replies: { vehicle_statistics: figures } });
  await page.show();
  await page.show();
  expect(page.kwargsOf('vehicle_statistics')).toEqual([{}]);
  expect(page.state.car_st).toEqual(figures);
});
