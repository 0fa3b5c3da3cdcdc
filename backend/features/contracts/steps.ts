import { wallClock } from '../../clock.ts';
import type { Records } from '../../records/index.ts';
import { contractEntryTable, contractTable, type Contract, type ContractEntry } from './tables.ts';

/** With its blanks filled in, a contract waits to be signed. */
export const fillContract = (records: Records, entry: ContractEntry, filled: Record<string, string>) =>
  records.update(contractEntryTable, entry, { filled, state: 'tosign' });

export function signContract(records: Records, entry: ContractEntry, contract: Contract): void {
  records.transaction(() => {
    records.update(contractEntryTable, entry, { state: 'success', signed_at: wallClock() });
    records.update(contractTable, contract, { state: 'success' });
  });
}
