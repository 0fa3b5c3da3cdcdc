/*
 * Approves or refuses a partner application on the company's behalf. Both answers go through
 * `decide`, which checks that the application is still waiting, messages the applicant and stores
 * the outcome with the reviewer.
 */
import { memberTable, Refused, type Key, type Records, type RowOf } from '../../records/index.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { applicationTable } from './tables.ts';

// The company's answers to an application. No page gives them. `reviewer` is a member's uuid.

function decide(records: Records, key: Key, outcome: Partial<RowOf<typeof applicationTable>['data']>, news: string) {
  const application = records.get(applicationTable, key);
  // A missing application is refused here as well, since undefined is not 'key_0'. A decided one
  // cannot be decided again until an edit resets it.
  if (application?.data.audit_status !== 'key_0') throw new Refused('该申请不在审核中');
  const siteuserId = records.get(memberTable, application.data.partner_uuid)?.data.siteuser_id;
  // Without a linked site user there is no message, but the decision is still stored.
  if (siteuserId) {
    const vykhref = 'app_usedcar-add_partner';
    sendMessage(records, siteuserId, { name: '合伙人申请结果', description: news, vykhref });
  }
  return records.update(applicationTable, application, outcome);
}

export const approvePartner = (records: Records, key: Key, reviewer: string) =>
  decide(records, key, { audit_status: 'key_1', member_uuid: reviewer }, '您的合伙人申请已通过审核。');

export const refusePartner = (records: Records, key: Key, reviewer: string, audit_reason: string) =>
  decide(
    records,
    key,
    { audit_status: 'key_2', member_uuid: reviewer, audit_reason },
    `您的合伙人申请未通过审核：${audit_reason}`,
  );
