import { bool, choice, defineTable, siteuser, text, type RowOf } from '../../records/index.ts';

/** A delivery address. It is its owner's alone: staff see no others either. */
export const addressTable = defineTable('qoraddress_address', {
  fields: {
    siteuser_id: siteuser({ required: true, only: [] }),
    name: text({ caption: '联系人', required: true, max: 50 }),
    mobile: text({ caption: '手机号码', required: true, check: (mobile) => /^1\d{10}$/.test(mobile) }),
    /** Province, city and district as one text, with or without blanks; `adcode` is what to compare by. */
    address: text({ caption: '所在地区', required: true, max: 100 }),
    adcode: text({ caption: '所在地区', required: true, check: (code) => /^\d{2,9}$/.test(code) }),
    detail: text({ caption: '详细地址', required: true, max: 200 }),
    /** "longitude,latitude". */
    position: text({ max: 50 }),
    sex: choice({ secret: '保密', male: '先生', female: '女士' }, { default: 'secret' }),
    tag: text({ caption: '标签', default: '', check: (tag) => ['', '家', '公司', '学校'].includes(tag) }),
    is_default: bool({ default: false }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner', create: 'owner', update: 'owner' },
  writable: ['name', 'mobile', 'address', 'adcode', 'detail', 'position', 'sex', 'tag', 'is_default'],
  order: ['-id'],
  depth: 0,
});

export type Address = RowOf<typeof addressTable>;
