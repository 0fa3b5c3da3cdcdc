/*
 * Guards writes to a member's car, to the request to sell it and to the listing that comes of it.
 * Each hook stops a change by throwing, before anything is stored. The three hang together through
 * the request's `sale_car_status` and `push_car`: while a request is open they freeze the car, and
 * once it is listed `isListed` and `hasTwinOnSale` take over.
 */
import { dayOf } from '../../clock.ts';
import { voidCharge } from '../../payments/index.ts';
import { defineRules, notAllowed, Refused, type DataOf, type Records } from '../../records/index.ts';
import { captionOf } from '../../records/table.ts';
import { isStoredPicture } from '../../uploads/isStoredPicture.ts';
import { carTable } from '../cars/tables.ts';
import { checkModel } from '../catalogue/checkModel.ts';
import { regionTable } from '../regions/tables.ts';
import { fee } from './fee.ts';
import { accountFields, photoFields } from './saleFields.ts';
import { hasTwinOnSale, isListed } from './isListed.ts';
import { saleTable, vehicleTable } from './tables.ts';

type VehicleData = DataOf<typeof vehicleTable>;

function checkRegions(records: Records, car: VehicleData): void {
  // Answers null for a region that isn't found as well as for one without a parent.
  const parentOf = (uuid: string | null) => records.find(regionTable, { uuid })?.data.parent_uuid ?? null;
  // A city without districts stands for its own one.
  const isInCity = car.district_uuid === car.regions_uuid || parentOf(car.district_uuid) === car.regions_uuid;
  if (!isInCity || parentOf(car.regions_uuid) !== car.province_uuid) throw new Refused('上牌城市有误，请重新选择');
}

/** What the company reviews of a car, and lists it with. */
const reviewedFields = ['models_uuid', 'plate_time', 'license_plate', 'mileage'] as const;

export const vehicleRules = defineRules(vehicleTable, {
  beforeWrite({ data, before }, { records }) {
    checkModel(records, data);
    checkRegions(records, data);
    // An unchanged date isn't tested again. The days are compared as texts, and today itself still
    // passes.
    const isNewDate = data.plate_time !== before?.data.plate_time;
    if (isNewDate && data.plate_time && data.plate_time.slice(0, 10) > dayOf())
      throw new Refused('上牌日期不能晚于今天');
    // Other fields, such as the colour, stay free during a review. The comparison is strict, so a
    // mileage of 850 and one of "850" count as different.
    if (!before || reviewedFields.every((field) => data[field] === before.data[field])) return;
    // Requests at key_0 or key_3 don't block the edit, nor do listed ones, whose `push_car` is
    // key_1.
    const inReview = records.count(saleTable, {
      user_vehicle_uuid: before.uuid,
      sale_car_status: { in: ['key_1', 'key_2'] },
      push_car: 'key_0',
    });
    if (inReview > 0) throw new Refused('该车辆的卖车申请正在办理，暂不能修改');
  },

  // Stricter than `isOpen`: a rejected request that was never listed blocks the deletion too.
  beforeDelete({ uuid }, { records }) {
    if (records.count(saleTable, { user_vehicle_uuid: uuid, push_car: 'key_0' }) > 0)
      throw new Refused('该车辆有未完成的卖车申请，不能删除');
    if (isListed(records, uuid)) throw new Refused('该车辆正在出售，不能删除');
  },
});

/** Its car is to be sold by it, and is not on sale yet. */
const isOpen = { sale_car_status: { not: 'key_3' }, push_car: 'key_0' } as const;

export const saleRules = defineRules(saleTable, {
  beforeWrite({ data, before }, { records }) {
    if (!data.user_vehicle_uuid) throw new Refused('请选择车辆');
    if (!photoFields.some((field) => data[field])) throw new Refused('请上传至少一张车辆照片');
    // Only a picture that differs from the stored one is checked, so emptying a field or leaving
    // it alone passes.
    for (const field of photoFields) {
      const isNew = data[field] && data[field] !== before?.data[field];
      if (isNew && !isStoredPicture(records, data[field])) throw new Refused('车辆照片无效，请重新上传');
    }
    // On creation there is no `before`, so all three must be filled. On an edit, only a field that
    // this write blanks is refused.
    const missing = accountFields.find((field) => data[field] !== before?.data[field] && !data[field].trim());
    if (missing) throw new Refused(`请填写${captionOf(saleTable, missing)}`);
    const others = records.all(saleTable, { user_vehicle_uuid: data.user_vehicle_uuid, ...isOpen });
    // An edited request finds itself among the open ones and must not count as its own duplicate.
    if (others.some(({ uuid }) => uuid !== before?.uuid)) throw new Refused('该车辆的卖车申请正在办理，请勿重复提交');
    if (isListed(records, data.user_vehicle_uuid)) throw new Refused('该车辆正在出售，请勿重复提交');
  },

  beforeDelete(sale, { records }) {
    // Must come before the charge is voided, as it throws while an announced transfer is still
    // undecided.
    fee.checkNoTransfer(sale);
    if (sale.data.order_id) voidCharge(records, sale.data.order_id);
  },
});

/**
 * A seller withdraws their listing and relists it, unless staff took it off; the table sees to it that it is theirs and
 * in one of these states.
 */
export const listingRules = defineRules(carTable, {
  beforeWrite({ data, before }, { records, caller }) {
    const isMoved = data.car_status !== before?.data.car_status;
    // Staff skip the seller's checks below. Their move to key_4 sets the flag, a move to another
    // status clears it, and an edit without a move leaves it as it was.
    if (caller.isStaff) return isMoved ? { is_withheld: data.car_status === 'key_4' } : {};
    if (data.is_withheld && isMoved) throw new Refused('该车辆已由平台下架，请联系客服');
    const isPaidFor = records.count(saleTable, { car_info_uuid: before?.uuid, pay_service_fee: true }) > 0;
    if (!isPaidFor || (data.car_status !== 'key_1' && data.car_status !== 'key_4')) throw notAllowed();
    if (isMoved && data.car_status === 'key_1' && hasTwinOnSale(records, before))
      throw new Refused('该车辆已经上架，不能重复出售');
    return {};
  },
});
