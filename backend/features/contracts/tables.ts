import {
  bool,
  choice,
  defineTable,
  json,
  manytomany,
  published,
  siteuser,
  text,
  time,
  toone,
  type RowOf,
} from '../../records/index.ts';

/** Contracts are made and changed by their methods and the signing pages; their parties only read them. */
const readByParty = { owner: 'member_uuid', staff: 'read', rights: { list: 'owner' } } as const;

export const templateTable = defineTable('qorsigned_contract_temple', {
  fields: {
    name: text({ caption: '模板名称', required: true }),
    /** The stored key of its document. */
    url: text({ caption: '模板文件', required: true }),
    attachment_type: choice({ user: '个人签署', store: '企业签署' }, { default: 'user' }),
  },
  ...published,
});

export const contractTable = defineTable('qorsigned_contract', {
  fields: {
    name: text({ default: '' }),
    initname: text(),
    initmobile: text(),
    signname: text(),
    signmobile: text(),
    contact_name: text({ default: '' }),
    contact_mobile: text({ default: '' }),
    type: text(),
    end_date: time({ default: '1970-01-01T00:00:00.000000' }),
    files: json<object[]>({ default: [] }),
    attachment: json<object[]>({ default: [] }),
    signs: json<object[]>({ default: [] }),
    /** Further members who sign, and those who get a copy. */
    member_uuids: manytomany('qoruser_member'),
    carbon_uuids: manytomany('qoruser_member'),
    /** The signing service's own numbers, which the local one does without. */
    signtaskid: text({ default: '' }),
    signtemplateid: text({ default: '' }),
    state: choice({ waitsign: '待签署', success: '已完成' }, { default: 'waitsign' }),
    member_uuid: toone('qoruser_member'),
    siteuser_id: siteuser(),
    contract_temple_uuid: toone('qorsigned_contract_temple', { onDelete: 'unset' }),
  },
  ...readByParty,
  tomany: [{ table: 'qorsigned_item', field: 'contract_uuid' }],
});

export const signerTable = defineTable('qorsigned_signer', { fields: { name: text(), mobile: text() } });

/** A signer's part in one contract. */
export const signerEntryTable = defineTable('qorsigned_item', {
  fields: {
    contract_uuid: toone('qorsigned_contract', { required: true, onDelete: 'cascade' }),
    signer_uuid: toone('qorsigned_signer', { required: true, only: ['name'] }),
    is_init: bool({ default: false }),
  },
  owner: 'contract_uuid',
  staff: 'read',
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
    /** The company stands by what it says. A contract that follows from a deal is sealed as it is signed. */
    is_sealed: bool({ default: false }),
    /** The blanks hold an ID number, so they stay with the signing service. */
    filled: json<Record<string, string>>({ secret: true }),
    signed_at: time(),
  },
  ...readByParty,
  indexed: ['url'],
  depth: 3,
  order: ['-created', '-id'],
});

export type Contract = RowOf<typeof contractTable>;
export type ContractEntry = RowOf<typeof contractEntryTable>;
