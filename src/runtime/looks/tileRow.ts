/**
 * A row of equal tiles that may fill its lines exactly. A phone adds their widths up as 32-bit numbers, and puts the last
 * tile of a line on the next one where the sum comes out a hair above the room. So a tile asks for a pixel less than its
 * width, and the gap gives it back: all stand where they would, and each line has a pixel to spare.
 */
export const tileRow = (columnGap = 0) =>
  ({ flexDirection: 'row', flexWrap: 'wrap', columnGap: columnGap + 1 }) as const;

/** Goes with `tileRow` into the style of each tile. */
export const rowTile = { marginRight: -1 };
