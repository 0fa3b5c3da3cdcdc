import { defineTable, json, text, time, toone } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

/** Contracts are made and changed by their methods and the signing pages; their parties only read them. */
const own = { list: 'owner', create: 'none', update: 'none', delete: 'none' } as const;

export const tables: Table[] = [
  defineTable(
    'qorsigned_contract',
    {
      name: text,
      initname: text,
      initmobile: text,
      signname: text,
      signmobile: text,
      state: { kind: 'choice', choices: { waitsign: '待签署', success: '已完成' } },
      member_uuid: toone('qoruser_member'),
    },
    { owner: 'member_uuid', rights: own },
  ),
  defineTable(
    'qorsigned_contract_item',
    {
      contract_uuid: toone('qorsigned_contract'),
      car_info_uuid: toone('car_info'),
      member_uuid: toone('qoruser_member'),
      state: { kind: 'choice', choices: { towrite: '待填写', tosign: '待签署', success: '已完成' } },
      /** The signing service's form for the contract's blanks, and its page to read and sign the contract. */
      doctemplatefillurl: text,
      url: text,
      filled: json,
      signed_at: time,
    },
    { owner: 'member_uuid', rights: own, indexed: ['url'] },
  ),
];
