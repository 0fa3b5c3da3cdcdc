/*
 * Defines the partner application: the applicant's details, pictures and the outcome of the
 * review. Members may list, create and update their own, but `writable` leaves out the owner and
 * the review fields, which other code sets.
 */
import { choice, defineTable, int, pictures, text, toone } from '../../records/index.ts';

/**
 * A required text of at most 254 characters, named by its caption.
 */
const entry = (caption: string) => text({ caption, required: true, max: 254 });

/**
 * Choices given as a list are stored by position: 'key_0' is waiting, 'key_1' approved and 'key_2'
 * refused.
 */
export const applicationTable = defineTable('partner_list', {
  fields: {
    partner_uuid: toone('qoruser_member'),
    name: entry('姓名'),
    mobile: entry('电话'),
    id_card: entry('身份证号'),
    id_card_img1: entry('身份证人像照'),
    id_card_img2: entry('身份证国徽照'),
    /** As the card's number spells it, which need not be a day of the calendar. */
    birthday: text({ caption: '出生年月', max: 26 }),
    age: int({ caption: '年龄' }),
    store_scale: choice(['微型展厅', '小型门店', '中型门店', '大型卖场', '超大型市场'], {
      caption: '门店规模',
      default: 'key_0',
    }),
    business_license: pictures({ caption: '营业执照', max: 6 }),
    audit_status: choice(['待审核', '已通过', '未通过'], { default: 'key_0', readonly: true }),
    audit_reason: text({ default: '', readonly: true }),
    /** Who reviewed it. */
    member_uuid: toone('qoruser_member', { readonly: true, onDelete: 'unset' }),
  },
  owner: 'partner_uuid',
  staff: 'read',
  rights: { list: 'owner', create: 'owner', update: 'owner' },
  writable: [
    'name',
    'mobile',
    'id_card',
    'id_card_img1',
    'id_card_img2',
    'birthday',
    'age',
    'store_scale',
    'business_license',
  ],
});
