/*
 * Defines two tables: the offers that are put on show, and the sign-ups that members send in
 * answer to them.
 */
import { bool, choice, defineTable, pictures, published, text, toone } from '../../records/index.ts';

export const advertisementTable = defineTable('advertisement', {
  fields: {
    name: text(),
    type: choice(['驾校', '物流', '分期购车', '合伙人招募']),
    img_files: pictures(),
    body_img: text(),
    body_text: text(),
    /** Whether its page shows the map. */
    is_show: bool(),
    address: text(),
    /** Longitude and latitude, joined by a comma. */
    position: text(),
    mobile: text(),
  },
  ...published,
});

/**
 * `member_uuid` is the owner but is not among the writable fields, so a form can't sign up
 * somebody else. The mobile must be exactly 11 digits: 1390000 has 7 and is refused.
 */
export const signUpTable = defineTable('external_records', {
  fields: {
    member_uuid: toone('qoruser_member'),
    source: choice(['驾校报名', '物流下单'], { caption: '服务类型', required: true }),
    name: text({ caption: '姓名', required: true, max: 254 }),
    mobile: text({ caption: '手机号码', required: true, check: (number) => /^\d{11}$/.test(number) }),
  },
  owner: 'member_uuid',
  staff: 'manage',
  rights: { list: 'owner', create: 'owner' },
  writable: ['source', 'name', 'mobile'],
});
