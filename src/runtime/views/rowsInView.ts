/** The rows of a long list that are drawn, and the height of the places that stand for the others. */
interface DrawnRows {
  first: number;
  /** The row after the last one. */
  end: number;
  above: number;
  below: number;
  /** How many rows the list had. */
  rowCount: number;
}

export interface ListView {
  rowCount: number;
  /** The heights of the rows that have been drawn; the others are taken to be as high as `estimatedHeight`. */
  heights: readonly (number | undefined)[];
  estimatedHeight: number;
  /** What is seen of the list, in pixels from its first row on. */
  top: number;
  bottom: number;
}

/** So far beyond the view rows are drawn, so that they are there when they come into it. */
const DRAWN_AHEAD = 1200;
/** More are drawn only when fewer than this are left: a few at a time, so that no frame has to wait for many. */
const LEAST_AHEAD = 900;

type Part = Pick<DrawnRows, 'first' | 'end'>;

const heightOf = ({ heights, estimatedHeight }: ListView, row: number) => heights[row] ?? estimatedHeight;

function partBetween(view: ListView, top: number, bottom: number): Part {
  let first = 0;
  let offset = 0;
  while (first < view.rowCount - 1 && offset + heightOf(view, first) <= top) offset += heightOf(view, first++);
  let end = first;
  while (end < view.rowCount && (end === first || offset < bottom)) offset += heightOf(view, end++);
  return { first, end };
}

function draw(view: ListView, { first, end }: Part): DrawnRows {
  const { rowCount } = view;
  const heightBetween = (from: number, to: number) => {
    let height = 0;
    for (let row = from; row < to; row++) height += heightOf(view, row);
    return height;
  };
  return { first, end, above: heightBetween(0, first), below: heightBetween(end, rowCount), rowCount };
}

const covers = (drawn: Part, part: Part) => drawn.first <= part.first && drawn.end >= part.end;

/** The rows to draw at once when a list is new or its rows have changed: no more than can be seen. */
export function rowsAtFirst(view: ListView, drawn?: DrawnRows): DrawnRows {
  const seen = partBetween(view, view.top, view.bottom);
  return draw(view, drawn && covers(drawn, seen) ? { ...drawn, end: Math.min(drawn.end, view.rowCount) } : seen);
}

/** The rows to draw as the list is scrolled; the drawn ones, unchanged, while they are enough. */
export function rowsInView(view: ListView, drawn: DrawnRows): DrawnRows {
  const needed = partBetween(view, view.top - LEAST_AHEAD, view.bottom + LEAST_AHEAD);
  if (covers(drawn, needed)) return drawn;
  return draw(view, partBetween(view, view.top - DRAWN_AHEAD, view.bottom + DRAWN_AHEAD));
}
