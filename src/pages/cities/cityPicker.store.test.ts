/*
 * Checks how the city picker settles between the located city, the stored one and a tapped one.
 * Each test opens the store on a test page with a stubbed position and address lookup, dispatches
 * actions, then compares the state, the storage and the toasts collected in `said`.
 */
import { openPage } from '../common/testing';
import { cityPickerStore } from './cityPicker.store';

describe('the city picker', () => {
  // The lookup answers with a district code, while the tests expect the city's own: 330106 becomes
  // 330100.
  const place = { ad_info: { adcode: '330106', city: '杭州市' } };
  // The stubs are put on the page before the first dispatch, since `onLoad` already searches for
  // the device. The place is the same for either status, so only `status` decides whether the
  // search succeeds.
  function openPicker(status: string) {
    const page = openPage(cityPickerStore);
    Object.assign(page.vyk, {
      getLocation: async () => ({ latitude: 30.2, longitude: 120.1 }),
      fetch: async () => ({ data: { status, object: place } }),
    });
    return page;
  }
  // The payload of a tap on the located city. Without it, `loadUserPosition` acts as the automatic
  // search.
  const select = { context: { eventData: 'select' } };

  // The extra `level` of the tapped city must not reach the storage. The automatic search shows no
  // toast, so `said` holds just the two taps.
  test('takes the located city while none is chosen, and leaves a chosen one until it is tapped', async () => {
    const page = openPicker('success');
    await page.store.dispatch('onLoad');
    expect(await page.vyk.getStorage('city')).toEqual({ code: '330100', name: '杭州市' });
    await page.store.dispatch('selectCity', { context: { eventData: { code: '110100', name: '北京市', level: 2 } } });
    expect(await page.vyk.getStorage('city')).toEqual({ code: '110100', name: '北京市' });
    await page.store.dispatch('loadUserPosition');
    expect(page.state).toMatchObject({ adcode_item: { name: '北京市' }, userCity: { name: '杭州市' } });
    await page.store.dispatch('loadUserPosition', select);
    expect(page.state.adcode_item?.name).toBe('杭州市');
    expect(page.said).toEqual(['已选择北京市', '定位杭州市']);
  });

  // The search is deliberately not awaited before the tap, so its result arrives when it is
  // already outdated. It may still fill `userCity`, but neither the choice nor the storage, and
  // its toast is left out.
  test('keeps a city that was tapped while the device was still being found', async () => {
    const page = openPicker('success');
    const search = page.store.dispatch('loadUserPosition', select);
    await page.store.dispatch('selectCity', { context: { eventData: { code: '110100', name: '北京市' } } });
    await search;
    expect(page.state).toMatchObject({ adcode_item: { name: '北京市' }, userCity: { name: '杭州市' } });
    expect([page.said, await page.vyk.getStorage('city')]).toEqual([
      ['已选择北京市'],
      { code: '110100', name: '北京市' },
    ]);
  });

  // The city is stored from within `getLocation`, which places the write in the middle of the
  // search.
  test('shows a city that another page stored while the device was being found', async () => {
    const page = openPicker('success');
    const getLocation = async () => {
      await page.vyk.setStorage('city', { code: '540100', name: '拉萨市' });
      return { latitude: 30.2, longitude: 120.1 };
    };
    Object.assign(page.vyk, { getLocation });
    await page.store.dispatch('onLoad');
    expect(page.state).toMatchObject({ adcode_item: { name: '拉萨市' }, userCity: { name: '杭州市' } });
  });

  // The failure on load stays silent; only the tap reports it, hence a single toast.
  test('stores nothing when the device can’t be found', async () => {
    const page = openPicker('error');
    await page.store.dispatch('onLoad');
    await page.store.dispatch('loadUserPosition', select);
    expect(page.said).toEqual(['定位失败']);
    expect([page.state.adcode_item, await page.vyk.getStorage('city')]).toEqual([null, null]);
  });
});
