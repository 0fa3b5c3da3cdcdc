export { findHanded } from './findHanded';
export { findRecord } from './findRecord';
export { listRecords, STAFF_ORDER } from './listRecords';
export {
  admitMember,
  loadMember,
  loadMemberInfo,
  requireMember,
  type Member,
  type MemberAccount,
  type MemberData,
} from './member';
export { listKwargs, rowsOf, type DataRecord, type ListReply, type MediaItem, type Related } from './records';
export { recordOf, type PageReply, type RecordReply } from './replies';
export { toEntry } from './toEntry';
