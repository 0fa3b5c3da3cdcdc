import { rowTile, tileRow } from './tileRow';

// Phones on which the sum of the bare widths and gaps is larger than the line.
test.each([
  { screen: 1220 / 2.8125, columns: 5, width: 60, gap: 0 },
  { screen: 393, columns: 9, width: 28, gap: 6 },
  { screen: 1240 / 3, columns: 4, width: 69, gap: 8 },
])('$columns tiles fit into the line that they fill, and keep their places', ({ screen, columns, width, gap }) => {
  const pm = (size: number) => (size * screen) / 320;
  const { columnGap } = tileRow(pm(gap));
  // As a phone adds them up.
  let taken = 0;
  for (let column = 0; column < columns; column++) {
    const tile = Math.fround(pm(width)) + rowTile.marginRight;
    taken = Math.fround(taken + Math.fround(tile + (column && columnGap)));
  }
  expect(taken).toBeLessThanOrEqual(Math.fround(pm(300)));
  expect(columnGap + rowTile.marginRight).toBeCloseTo(pm(gap));
});
