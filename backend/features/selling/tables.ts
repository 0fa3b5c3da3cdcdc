import { z } from 'zod';
import {
  bool,
  choice,
  defineTable,
  float,
  json,
  ownerRights,
  pictures,
  text,
  time,
  toone,
  type RowOf,
} from '../../records/index.ts';
import { dueFields } from '../orders/dues.ts';
import { accountFields, photoFields } from './saleFields.ts';

/** What the my-car form keeps beside the fields while the user picks, and sends along. */
const workingKeys = [
  ...['brand', 'series', 'models'].flatMap((step) => [`${step}_id`, `${step}_name`]),
  ...['province', 'regions', 'district', 'city'].flatMap((level) => [`${level}_code`, `${level}_name`]),
];

/** A car that a member owns. Lists are oldest first, so that of several cars with `mark` the chosen one stays first. */
export const vehicleTable = defineTable('user_vehicle', {
  fields: {
    member_uuid: toone('qoruser_member', { required: true, onDelete: 'cascade' }),
    brand_uuid: toone('brand', { caption: '品牌', required: true }),
    series_uuid: toone('series', { caption: '车系', required: true }),
    models_uuid: toone('models', { caption: '车型', required: true }),
    plate_time: time({ caption: '上牌日期' }),
    license_plate: text({ caption: '车牌', default: '', max: 32 }),
    /** In kilometres, as it was typed: "850.50" stays a text. */
    mileage: json({ caption: '行驶里程', schema: z.union([z.number(), z.string().max(32)]), default: '' }),
    color: text({ caption: '车身颜色', default: '', max: 32 }),
    province_uuid: toone('regions', { caption: '省份' }),
    regions_uuid: toone('regions', { caption: '上牌城市' }),
    district_uuid: toone('regions', { caption: '区县' }),
    images: pictures(),
    /** The default car. */
    mark: bool({ default: true }),
  },
  owner: 'member_uuid',
  rights: ownerRights,
  writable: [
    'brand_uuid',
    'series_uuid',
    'models_uuid',
    'plate_time',
    'license_plate',
    'mileage',
    'color',
    'province_uuid',
    'regions_uuid',
    'district_uuid',
    'mark',
  ],
  ignored: workingKeys,
});

export type Vehicle = RowOf<typeof vehicleTable>;

const photo = text({ caption: '车辆照片', default: '' });
const account = (caption: string) => text({ caption, default: '', max: 254 });
const companyFlag = bool({ default: false, readonly: true });

/** A member's request that the company sell their car. What is `readonly` moves only by the steps in steps.ts. */
export const saleTable = defineTable('sale_car', {
  fields: {
    member_uuid: toone('qoruser_member', { required: true }),
    user_vehicle_uuid: toone('user_vehicle', { caption: '车辆', onDelete: 'unset' }),
    quality_service: bool({ default: true }),
    company_intervene: bool({ default: true }),
    img1: photo,
    img2: photo,
    img3: photo,
    img4: photo,
    img5: photo,
    img6: photo,
    name: text({ caption: '联系人', default: '', max: 254 }),
    mobile: text({ caption: '联系电话', default: '', max: 254 }),
    remark: text({ caption: '补充说明', default: '', max: 2000 }),
    account_bank: account('开户银行'),
    account_name: account('银行户名'),
    account_number: account('银行卡号'),

    sale_car_status: choice(['待审核', '审核中', '审核成功', '审核失败'], { default: 'key_0', readonly: true }),
    audit_user: toone('qoruser_member', { readonly: true }),
    audit_reason: text({ default: '', readonly: true }),
    /** In yuan. */
    service_fee: float({ caption: '服务费', default: 0, min: 0, readonly: true }),
    ...dueFields,
    pay_service_fee: companyFlag,
    apply_refund: companyFlag,
    refund_status: companyFlag,
    push_car: choice(['未上架', '已上架'], { default: 'key_0', readonly: true }),
    car_info_uuid: toone('car_info', { readonly: true, onDelete: { refuse: '该车辆有卖车申请，不能删除' } }),
    /** The proceeds have been paid out to the seller. */
    uer_payment: companyFlag,
  },
  owner: 'member_uuid',
  rights: { list: 'owner', create: 'owner', delete: 'owner' },
  writable: [
    'user_vehicle_uuid',
    'quality_service',
    'company_intervene',
    ...photoFields,
    'name',
    'mobile',
    'remark',
    ...accountFields,
  ],
  // As the garage offers "编辑" or "重新提交", and "取消出售".
  updateWhen: { sale_car_status: { in: ['key_0', 'key_3'] } },
  deleteWhen: { sale_car_status: { not: 'key_1' }, pay_service_fee: false },
  order: ['-created', '-id'],
});

export type Sale = RowOf<typeof saleTable>;
