import type { Methods } from '../../methods/method.ts';
import { refuse } from '../../methods/method.ts';

/** Where the signing service shows a contract. Whoever knows the key may fill in and sign it. */
export const signingAddresses = (key: string) => ({
  url: `/signing/${key}`,
  doctemplatefillurl: `/signing/${key}/fill`,
});

export const methods: Methods = {
  /** A contract's entry, by the contract's uuid, for its own party. The sample belongs to nobody and is shown to all. */
  'qorsigned_contract_item_web.detail'({ uuid }: { uuid?: unknown }, { records, caller }) {
    // An empty filter would find any contract.
    const filters = { data__contract_uuid: typeof uuid === 'string' && uuid ? uuid : 'none' };
    const entry = records.list('qorsigned_contract_item', { filters, limit: 1 }).objects.at(0);
    const owner = entry?.data.member_uuid;
    if (!entry || (owner && !caller.isStaff && owner !== caller.member()?.uuid)) {
      return refuse('合同不存在，或不属于当前账号', { message_type: 'not_found' });
    }
    return { status: 'success', object: entry };
  },
};
