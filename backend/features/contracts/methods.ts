import { arg, forAll, type Methods } from '../../methods/index.ts';
import { refuse, shownAs } from '../../records/index.ts';
import { contractEntryTable } from './tables.ts';

/** Where the signing service shows a contract. Whoever knows the key may fill in and sign it. */
export const signingAddresses = (key: string) => ({
  url: `/signing/${key}`,
  doctemplatefillurl: `/signing/${key}/fill`,
});

export const sampleAddresses = signingAddresses('sample');

export const methods: Methods = {
  /** A contract's entry, by the contract's uuid, for its own party. The sample belongs to nobody and is shown to all. */
  'qorsigned_contract_item_web.detail': forAll({ uuid: arg.uuid }, ({ uuid }, { records, generic }) => {
    const sample = records.find(contractEntryTable, { contract_uuid: uuid, url: sampleAddresses.url });
    if (sample) return { status: 'success', object: shownAs(sample, { shows: 'all' }) };
    const [entry] = generic.list(contractEntryTable, {}, { contract_uuid: uuid }).objects;
    if (!entry) return refuse('合同不存在，或不属于当前账号', { message_type: 'not_found' });
    return { status: 'success', object: entry };
  }),
};
