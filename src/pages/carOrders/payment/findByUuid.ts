import type { DarurVykProxy } from '../../../runtime/proxy';
import { findRecord } from '../../common/records';
import type { DealTable } from '../carOrder';

/** Null when there is no such record. An empty filter would find any record. */
export const findByUuid = async <Data>(vyk: DarurVykProxy, table: DealTable, uuid: string | undefined) =>
  uuid ? findRecord<Data>(vyk, `${table}_admin.list`, { uuid }, 10) : null;
