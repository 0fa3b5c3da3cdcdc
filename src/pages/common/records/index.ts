export { findHanded } from './findHanded';
export { findRecord } from './findRecord';
export { listRecords, STAFF_ORDER } from './listRecords';
export {
  accountOf,
  askForMember,
  contactOf,
  loadMember,
  requireMember,
  type Member,
  type MemberAccount,
  type MemberData,
} from './member';
export { listKwargs, NO_DATE, rowsOf, type DataRecord, type ListReply, type MediaItem, type Related } from './records';
export { recordOf, type PageReply, type RecordReply } from './replies';
export { resourceUriOf } from './resourceUriOf';
export { readConfigs, readModules } from './switches';
export { toEntry } from './toEntry';
