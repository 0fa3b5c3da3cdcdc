import { choice, defineTable, json, text, time, toone, type RowOf } from '../../records/index.ts';

/** Contracts are made and changed by their methods and the signing pages; their parties only read them. */
const readByParty = { owner: 'member_uuid', staff: 'read', rights: { list: 'owner' } } as const;

export const contractTable = defineTable('qorsigned_contract', {
  fields: {
    name: text({ default: '' }),
    initname: text(),
    initmobile: text(),
    signname: text(),
    signmobile: text(),
    state: choice({ waitsign: '待签署', success: '已完成' }, { default: 'waitsign' }),
    member_uuid: toone('qoruser_member'),
  },
  ...readByParty,
});

export const contractEntryTable = defineTable('qorsigned_contract_item', {
  fields: {
    contract_uuid: toone('qorsigned_contract'),
    car_info_uuid: toone('car_info', { onDelete: { refuse: '该车辆已有合同，不能删除' } }),
    member_uuid: toone('qoruser_member'),
    state: choice({ towrite: '待填写', tosign: '待签署', success: '已完成' }, { default: 'towrite' }),
    /** The signing service's form for the contract's blanks, and its page to read and sign the contract. */
    doctemplatefillurl: text(),
    url: text(),
    filled: json<Record<string, string>>(),
    signed_at: time(),
  },
  ...readByParty,
  indexed: ['url'],
});

export type Contract = RowOf<typeof contractTable>;
export type ContractEntry = RowOf<typeof contractEntryTable>;
