/*
 * Checks which rows of a long list are drawn as it is first shown, scrolled, lengthened and cut
 * short. Throughout, the places above and below must make up for what isn't drawn, or the list
 * would jump.
 */
import { rowsAtFirst, rowsInView, type ListView } from './rowsInView';

const list: ListView = { rowCount: 1000, heights: [300], estimatedHeight: 100, top: 0, bottom: 800 };
const heightOfAll = 300 + 999 * 100;

/**
 * Adds the drawn rows to both places; only row 0 is 300 high.
 */
const placeOf = ({ first, end, above, below }: ReturnType<typeof rowsAtFirst>) => ({
  rows: [first, end],
  height: above + below + (first === 0 ? 300 : 100) + (end - first - 1) * 100,
});

test('draws what is seen, then what comes next, and keeps the height of the whole list', () => {
  const atFirst = rowsAtFirst(list);
  // 300 + 5 * 100 reaches the bottom at 800.
  expect(placeOf(atFirst)).toEqual({ rows: [0, 6], height: heightOfAll });
  const drawn = rowsInView(list, atFirst);
  // Drawn ahead to 800 + 1200 = 2000, which is 300 + 17 * 100.
  expect(placeOf(drawn)).toEqual({ rows: [0, 18], height: heightOfAll });
  // Needs rows to 1100 + 900 = 2000, which are there, so the very same object returns.
  expect(rowsInView({ ...list, top: 400, bottom: 1100 }, drawn)).toBe(drawn);
  const scrolled = rowsInView({ ...list, top: 50_000, bottom: 50_800 }, drawn);
  expect(placeOf(scrolled)).toEqual({ rows: [486, 518], height: heightOfAll });
});

test('goes on with the drawn rows when more are added, and follows a list that gets shorter', () => {
  const drawn = rowsInView(list, rowsAtFirst(list));
  expect(rowsAtFirst({ ...list, rowCount: 1010 }, drawn)).toMatchObject({ first: 0, end: 18, rowCount: 1010 });
  const atEnd = rowsInView({ ...list, top: 99_000, bottom: 99_800 }, drawn);
  // Row 2 is the last one left, though the view still stands far below it.
  expect(rowsAtFirst({ ...list, rowCount: 3, top: 99_000, bottom: 99_800 }, atEnd)).toMatchObject({ first: 2, end: 3 });
  expect(rowsAtFirst({ ...list, rowCount: 0 }, drawn)).toMatchObject({ first: 0, end: 0, above: 0, below: 0 });
});
