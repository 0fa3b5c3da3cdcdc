/*
 * Names the sort orders of product lists and turns their joined values back into keys for
 * `order_by`.
 */
import type { SortKey } from '../../runtime/backendNames';

interface Sort {
  caption: string;
  /** The keys of `order_by`, joined by ",". */
  value: string;
}

/**
 * `join()` without an argument puts commas between the keys, which is what `orderOf` splits at.
 */
const sort = (caption: string, ...keys: SortKey[]): Sort => ({ caption, value: keys.join() });

export const NEWEST = sort('最新产品', 'data__order__float', '-id');
export const RELEVANCE = sort('综合');

export const priceSorts = [sort('低价优先', 'data__price__int', '-id'), sort('高价优先', '-data__price__int', '-id')];

/**
 * "-data__price__int,-id" gives two keys. The value of `RELEVANCE`, made from no keys, needs its
 * own case: splitting it would give one empty key, not an empty list.
 */
export const orderOf = (joined: string) => (joined ? joined.split(',') : []) as SortKey[];
