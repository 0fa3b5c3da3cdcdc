export type { Caller } from './caller.ts';
export {
  bool,
  charge,
  choice,
  float,
  int,
  json,
  manytomany,
  pictures,
  siteuser,
  text,
  time,
  toone,
  type KeyOf,
} from './fields.ts';
export type { ListKwargs } from './query.ts';
export { loginFirst, notAllowed, notFound, refuse, Refused } from './refused.ts';
export { shownAs, type Row } from './row.ts';
export { defineRules, type RuleContext, type Rules } from './rules.ts';
export type { Key, ListResult, Records } from './store.ts';
export { defineTable, displayOf, ownerRights, published, type DataOf, type RowOf, type Table } from './table.ts';
export type { Where } from './where.ts';
export { departmentTable, memberTable, roleTable, type Member } from './members.ts';
export { hideMobile, siteuserTable, type Siteuser } from './siteusers.ts';
