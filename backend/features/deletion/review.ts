import { Refused, siteuserTable, type Key, type Records } from '../../records/index.ts';
import { closeStore } from '../mall/closeStore.ts';
import { obstacleToDeletion } from './obstacles.ts';
import { deletionRequestTable } from './tables.ts';

// The company's answers to a request. No page gives them.

function decide(records: Records, key: Key, state: 'approved' | 'refused') {
  const request = records.get(deletionRequestTable, key);
  if (request?.data.state !== 'waiting') throw new Refused('该申请不在审核中');
  return records.update(deletionRequestTable, request, { state });
}

/**
 * Closes the account: its logins end, its number is free again, and its store leaves the mall. Since the request, money
 * may have come in.
 */
export const approveDeletion = (records: Records, key: Key) =>
  records.transaction(() => {
    const { siteuser_id } = decide(records, key, 'approved').data;
    const obstacle = obstacleToDeletion(records, siteuser_id);
    if (obstacle) throw new Refused(obstacle);
    closeStore(records, siteuser_id);
    records.update(siteuserTable, { id: siteuser_id }, { is_closed: true });
  });

export const refuseDeletion = (records: Records, key: Key) => decide(records, key, 'refused');
