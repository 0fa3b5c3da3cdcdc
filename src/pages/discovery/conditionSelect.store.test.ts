/*
 * Tests the condition picker's store through its dispatched actions, with a small tree of
 * conditions as the server's reply. The tests cover ticking and unticking options, marking and
 * scrolling to a category, the reset, and handing the form to other pages. Every test opens a page
 * of its own, so no choices carry over.
 */
import type { Condition } from '../common/cars/searchForm';
import { openPage } from '../common/testing/testPage';
import { conditionSelectStore } from './conditionSelect.store';

const option = (id: number, data: string, data2: string | number) => ({
  id,
  name: `${data2}`,
  data,
  data2,
  check: false,
});
/**
 * The seat options hold the number 5 and the text "5" on purpose: they look alike but must be told
 * apart.
 */
const tree = [
  {
    id: 1,
    name: '基本条件',
    item: [
      { id: 1001, name: '品牌车系', top: 0, check: true, item: [] },
      {
        id: 1002,
        name: '价格',
        top: 80,
        item: [option(1002000, 'carPrice', '0-3'), option(1002001, 'carPrice', '3-5')],
      },
      { id: 1006, name: '座位数', top: 200, item: [option(1006000, 'carZws', 5), option(1006001, 'carZws', '5')] },
    ],
  },
];

async function openPicker() {
  const page = openPage(conditionSelectStore, {
    replies: { search_condition: { data: tree } },
    query: { page_name: 'new_car_page' },
  });
  // The conditions must be loaded before `ticked` runs, since it reads `condition` as present.
  await page.store.dispatch('onLoad');
  const tap = ({ data, data2, id }: ReturnType<typeof option>) =>
    page.store.dispatch('条件选择变动', {
      context: { eventData: data, eventData2: data2, eventData3: id, eventData4: id },
    });
  const ticked = () => {
    const options = page.state.condition!.flatMap(({ item }) => item.flatMap((category) => category.item ?? []));
    return options.filter(({ check }) => check).map(({ id }) => id);
  };
  return { ...page, tap, ticked };
}

const [, price, seats] = tree[0].item;
const [cheap, dear] = price.item as ReturnType<typeof option>[];
const [fiveSeats, fiveAsText] = seats.item as ReturnType<typeof option>[];

test('each category has one choice, which a second tap takes back', async () => {
  const { state, tap, ticked } = await openPicker();
  await tap(cheap);
  await tap(fiveSeats);
  // Replaces the cheaper price, because both are in one category; the seat choice in the other
  // category stays.
  await tap(dear);
  expect(state.form).toMatchObject({ priceType: '3-5', zwsType: 5, colorType: '' });
  expect(ticked()).toEqual([1002001, 1006000]);
  // A second tap on the ticked price empties `priceType` again.
  await tap(dear);
  await tap(fiveAsText);
  expect(state.form).toMatchObject({ priceType: '', zwsType: '5' });
  expect(ticked()).toEqual([1006001]);
  // An option with an unknown condition name leaves the ticks alone, even though its id exists in
  // the tree.
  await tap({ ...cheap, data: 'unknown' });
  expect(ticked()).toEqual([1006001]);
});

test('a category is marked and scrolled to, again when it is tapped again; a reset clears marks and form', async () => {
  const { state, store, tap, ticked } = await openPicker();
  const goTo = () => store.dispatch('父级选择', { context: { eventData: 80, eventData2: 1002 } });
  const marked = () => state.condition![0].item.filter(({ check }) => check).map(({ id }) => id);
  expect(marked()).toEqual([1001]);
  await goTo();
  // Copies the number now, for comparison with the value after the second tap.
  const { top } = state;
  await goTo();
  expect(marked()).toEqual([1002]);
  // The second value still rounds to 80 but isn't equal to the first, so a repeated tap does
  // change the state.
  expect([top, Math.round(state.top), state.top === top]).toEqual([80, 80, false]);

  await tap(cheap);
  await store.dispatch('重置');
  // A set holding just the empty string proves that no form field kept a value.
  expect([marked(), ticked(), new Set(Object.values(state.form))]).toEqual([[], [], new Set([''])]);
});

test('the form goes to the list that opened the picker, through the brand picker too', async () => {
  const { store, vyk, opened, tap } = await openPicker();
  await tap(cheap);
  await store.dispatch('查品牌', { context: { eventData: 'brand_select' } });
  const handed = vyk.getGlobalLocals('condition') as Condition;
  expect(handed).toMatchObject({ priceType: '0-3', page_name: 'new_car_page' });
  await tap(dear);
  // What was handed over is a snapshot: the later tap on 3-5 doesn't reach it.
  expect(handed.priceType).toBe('0-3');
  // The tap names "page2", yet the page opened is the `page_name` from the query, as the last
  // expectation shows.
  await store.dispatch('topage', { context: { eventData: 'page2' } });
  expect((vyk.getGlobalLocals('condition') as Condition).priceType).toBe('3-5');
  expect(opened.map((page) => page.split(' ')[0])).toEqual(['brand_select', 'new_car_page']);
});
