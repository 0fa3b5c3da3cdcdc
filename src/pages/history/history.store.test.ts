/*
 * Checks which days the history store asks for, how it treats a guest, and how it recovers when
 * one of its two lists fails. The backend is played by functions that choose their reply by the
 * start of the requested range.
 */
import { openPage } from '../common/testing/testPage';
import { historyStore } from './history.store';

const visit = (id: number) => ({ id, uuid: `${id}`, data: { car_info_uuid__toone: { uuid: `car${id}`, data: {} } } });
type DayQuery = { filters: { created__range: string[] } };
/**
 * Compares text: `2025-01-01…` sorts before `2025-03` and gets visit 2, while `2025-03-10…` sorts
 * after its own prefix and gets visit 1.
 */
const byDay = ({ filters }: DayQuery) => ({ objects: filters.created__range[0] < '2025-03' ? [visit(2)] : [visit(1)] });

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // 17:30 UTC on 9 March is 01:30 on 10 March in UTC+8, so a store that used the UTC date would
  // ask for the wrong day.
  jest.useFakeTimers({ now: Date.parse('2025-03-09T17:30:00Z') });
});
afterEach(() => void jest.useRealTimers());

test('the days are those of UTC+8, and only the member’s views are asked for', async () => {
  const { store, state, kwargsOf } = openPage(historyStore, { replies: { 'browse_records_admin.list': byDay } });
  await store.dispatch('onShow');
  expect(kwargsOf('browse_records_admin.list').map(({ filters }) => filters)).toEqual([
    { data__member_uuid: 'member', created__range: ['2025-03-10T00:00:00.000', '2025-03-10T23:59:59.999999'] },
    { data__member_uuid: 'member', created__range: ['2025-01-01T00:00:00.000000', '2025-03-09T23:59:59.000000'] },
  ]);
  expect(state).toMatchObject({ isReady: true, hasFailed: false, today: [visit(1)], yesterday: [visit(2)] });
});

test('a guest is led to the login and asks for nothing; after it the lists load', async () => {
  const page = openPage(historyStore, { replies: { 'browse_records_admin.list': byDay }, isLoggedIn: false });
  await page.store.dispatch('onShow');
  expect([page.opened, page.calls, page.state.isReady, page.state.hasFailed]).toEqual([
    ['feature-login'],
    [],
    true,
    false,
  ]);
  // The same page is shown again after the login, so the store must look up the member anew.
  page.isLoggedIn = true;
  await page.store.dispatch('onShow');
  expect(page.state.today).toHaveLength(1);
});

test('a list that fails leaves the other one, and a later show brings it', async () => {
  const answers = { isOnline: false };
  const list = (kwargs: DayQuery) => {
    const isToday = kwargs.filters.created__range[0].startsWith('2025-03-10');
    return isToday && !answers.isOnline ? new Error('offline') : byDay(kwargs);
  };
  const { store, state } = openPage(historyStore, { replies: { 'browse_records_admin.list': list } });
  await store.dispatch('onShow');
  // The failed list stays null rather than `[]`, which would read as a day without views.
  expect(state).toMatchObject({ isReady: true, hasFailed: true, today: null, yesterday: [visit(2)] });
  answers.isOnline = true;
  await store.dispatch('onShow');
  expect(state).toMatchObject({ hasFailed: false, today: [visit(1)] });
});
