/*
 * Guards what a member writes to an application: one per partner, with pictures that pass
 * `checkPictures`, and a review that ends when the reviewed content changes.
 */
import { isDeepStrictEqual } from 'node:util';
import { defineRules, Refused } from '../../records/index.ts';
import { checkPictures } from '../../uploads/checkPictures.ts';
import { applicationTable } from './tables.ts';

export const applicationRules = defineRules(applicationTable, {
  beforeWrite({ data, before }, { records }) {
    if (!before && records.count(applicationTable, { partner_uuid: data.partner_uuid }) > 0) {
      throw new Refused('您已提交过申请，请重新打开本页修改');
    }
    checkPictures(records, [{ value: data.id_card_img1 }, { value: data.id_card_img2 }, ...data.business_license]);

    // A review holds for what was reviewed. The age alone changes by itself.
    const isAsReviewed =
      before &&
      Object.entries(data).every(
        ([name, value]) => name === 'age' || isDeepStrictEqual(value, Reflect.get(before.data, name)),
      );
    // A new application has no `before`, so it takes the same reset and starts out waiting.
    return isAsReviewed ? {} : { audit_status: 'key_0', audit_reason: '', member_uuid: null };
  },
});
