/*
 * Checks the map pages' logic without drawing it: stores are opened with `openPage` on prepared
 * replies, events are fired at them, and the resulting state and calls are compared. Time is
 * faked, so delays and slow answers are played through by `pass` in a fixed order. The cases
 * centre on distances, failures and answers that overlap.
 */
import { heldReplies, openPage } from '../common/testing';
import { addressPickerStore } from './addressPicker.store';
import { nearbySearchStore } from './nearbySearch.store';
import { placeRows } from './placeRows';
import { suggestionsStore } from './suggestions.store';

const EXPLORE = 'qorlbs_tencent_search.surround_recommend_explore';
/**
 * Wraps places as `placesOf` expects them, under `object.data.data`. Called with nothing it gives
 * an empty list, which is a search without results and not a refusal.
 */
const found = (...data: object[]) => ({ object: { data: { data } } });
/**
 * The async form lets promises settle between timers, so a timer set after an `await` fires as
 * well.
 */
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('places stand by their distance from the user, with both forms of their area', () => {
  // One degree of latitude is about 111195 metres on the sphere that `placeRows` uses, so `metres
  // / 111195` puts a place that many metres north. The four values sit on both sides of the limits
  // at 100 and 1000.
  const places = [1001, 99, 1000, 100].map((metres) => ({
    id: '',
    city: '拉萨市',
    location: { lat: metres / 111195, lng: 0 },
  }));
  const rows = placeRows(places, { latitude: 0, longitude: 0 });
  expect(rows.map((row) => row._distance)).toEqual(['100m以内', '100m', '1000m', '1.00km']);
  expect(rows[0].ad_info?.city).toBe('拉萨市');
});

describe('the address picker', () => {
  // The bridge is replaced before `show`, and `show` isn't awaited because its timers stand still
  // until `pass` moves them.
  async function open(call: () => Promise<object>, replies = {}) {
    const page = openPage(addressPickerStore, { replies });
    Object.assign(page.vyk.app, { DarurBridge: { call } });
    void page.show();
    await pass(700);
    return page;
  }
  const denied = () => Promise.reject(new Error('denied'));

  test('goes back and does nothing more when the consent is cancelled', async () => {
    const page = await open(async () => ({ status: 'error', message_type: 'modalCancel' }));
    expect([page.opened, page.calls, page.loadings, page.storage]).toEqual([['back'], [], [], {}]);
  });

  test('shows the map on the default fix when everything fails', async () => {
    const page = await open(denied, {
      'qorlbs_tencent_address.inverse_analysis': new Error('offline'),
      [EXPLORE]: new Error('offline'),
    });
    expect(page.state).toMatchObject({ ready: true, hasFailed: true, center: { latitude: 29.654, longitude: 91.141 } });
  });

  test('searches where a drag began and where it ended, and leaves the centre to the map', async () => {
    const page = await open(denied);
    for (const latitude of [1, 2, 3]) {
      void page.fire('onDarurCameraMove', undefined, { cameraPosition: { target: { latitude, longitude: 9 } } });
    }
    await pass(2000);
    // `slice(1)` leaves out the first search, so that those of the drag are compared; the middle
    // position, 2, must not appear.
    expect(
      page
        .kwargsOf(EXPLORE)
        .slice(1)
        .map(({ boundary }) => boundary),
    ).toEqual(['nearby(1,9,1000,1)', 'nearby(3,9,1000,1)']);
    expect(page.state.center.latitude).toBe(29.654);
  });
});

test('of two nearby searches the newest counts, and one that finds nothing leaves the map where it is', async () => {
  const held = heldReplies();
  const page = openPage(nearbySearchStore, { replies: { 'qorlbs_tencent_search.surround_search': held.reply } });
  const { centerLocation } = page.state;
  const searches = Promise.all([page.fire('getSurroundMarkers'), page.fire('getSurroundMarkers')]);
  // The second search is answered first and finds nothing. The first search's late answer has a
  // place, which must not reach the markers or the centre.
  void held.answer(1, found());
  void held.answer(0, found({ id: 'old', location: { lat: 1, lng: 2 } }));
  await searches;
  expect(page.state).toMatchObject({ markers: [], centerLocation });
});

test('a text typed during a lookup is looked up after it', async () => {
  const slowly = ({ keyword }: { keyword: string }) =>
    new Promise((resolve) => setTimeout(resolve, 2000, found({ title: keyword, _distance: 1000 })));
  const page = openPage(suggestionsStore, { replies: { 'qorlbs_tencent_search.suggestion': slowly } });
  // The first lookup starts at 500 ms and ends at 2500. The other two texts arrive meanwhile, so
  // one more lookup follows with the newest text and ends at 4500: two calls for three inputs.
  for (const value of ['云', '云杉', '云杉路']) {
    void page.fire('handleChange', undefined, { detail: { value } });
    await pass(600);
  }
  await pass(4000);
  expect([page.calls.length, page.state.items]).toEqual([2, [{ title: '云杉路', _distance: '1.0km' }]]);
});
