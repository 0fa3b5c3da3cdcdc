import { Refused, type Key, type Records, type RowOf } from '../../records/index.ts';
import { applicationTable } from './tables.ts';

// The company's answers to an application. No page gives them. `reviewer` is a member's uuid.

function decide(records: Records, key: Key, outcome: Partial<RowOf<typeof applicationTable>['data']>) {
  const application = records.get(applicationTable, key);
  if (application?.data.audit_status !== 'key_0') throw new Refused('该申请不在审核中');
  return records.update(applicationTable, application, outcome);
}

export const approvePartner = (records: Records, key: Key, reviewer: string) =>
  decide(records, key, { audit_status: 'key_1', member_uuid: reviewer });

export const refusePartner = (records: Records, key: Key, reviewer: string, audit_reason: string) =>
  decide(records, key, { audit_status: 'key_2', member_uuid: reviewer, audit_reason });
