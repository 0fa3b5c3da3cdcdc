import type { ListKwargs, ListResult } from '../records/index.ts';

/** The page that `kwargs` asks for, of a list that a method has put together itself. */
export const pageOf = <Item>(items: Item[], { offset = 0, limit }: ListKwargs = {}): ListResult<Item> => ({
  status: 'success',
  objects: items.slice(offset, limit ? offset + limit : undefined),
  meta: { offset, total_count: items.length },
});
