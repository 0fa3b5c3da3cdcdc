import { wallClock } from '../../clock.ts';
import { notFound, type Key, type Records } from '../../records/index.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { sampleAddresses } from './methods.ts';
import { isAgreed } from './parties.ts';
import { contractEntryTable, contractTable, type Contract, type ContractEntry } from './tables.ts';

/** With its blanks filled in, a contract waits to be signed. Filling them in again takes the seal off. */
export const fillContract = (records: Records, entry: ContractEntry, filled: Record<string, string>) =>
  records.update(contractEntryTable, entry, {
    filled,
    state: 'tosign',
    is_sealed: entry.data.is_sealed && entry.data.state === 'towrite',
  });

/** The company puts its seal to what was filled in, where no deal stands behind it. No page takes this step. */
export function sealContract(records: Records, key: Key): void {
  records.transaction(() => {
    const contract = records.get(contractTable, key);
    const entry = records.find(contractEntryTable, { contract_uuid: contract?.uuid, state: 'tosign' });
    if (!contract || !entry || isAgreed(records, entry)) throw notFound();
    records.update(contractEntryTable, entry, { is_sealed: true });
    if (contract.data.siteuser_id)
      sendMessage(records, contract.data.siteuser_id, {
        message_type: 'order',
        name: '合同已盖章',
        description: `《${contract.data.name}》已由公司确认并盖章，请在线签署。`,
        vykhref: `app_usedcar-qorsigned_contractdetail?uuid=${contract.uuid}`,
      });
  });
}

export function signContract(records: Records, entry: ContractEntry, contract: Contract): void {
  records.transaction(() => {
    records.update(contractEntryTable, entry, { state: 'success', is_sealed: true, signed_at: wallClock() });
    records.update(contractTable, contract, { state: 'success' });
    const { siteuser_id, name } = contract.data;
    // A seller's order has no button for its contracts, so this is their way back to it.
    if (siteuser_id)
      sendMessage(records, siteuser_id, {
        message_type: 'order',
        name: '合同已签署',
        description: `《${name}》已签署完成，可随时查看。`,
        vykhref: `app_usedcar-qorsigned_contractdetail?uuid=${contract.uuid}`,
      });
  });
}

/** The company shows a contract that it has drawn up between made-up people to everybody. It is nobody's then. */
export function publishAsSample(records: Records, entry: ContractEntry, contract: Contract): void {
  records.transaction(() => {
    records.update(contractEntryTable, entry, { ...sampleAddresses, member_uuid: null });
    records.update(contractTable, contract, { member_uuid: null, siteuser_id: null });
  });
}
