/*
 * Fills the sample backend with coupon models, activities, links to them, and a history of claims
 * and gifts. Models go in before the activities that refer to them, and both before the claims,
 * which run through the public methods at past times and so meet the same rules as real ones.
 * `addActivities` returns the claim arguments by model name for that last step.
 */
import type { PageLink } from '../../pageLink.ts';
import type { Person } from '../../sample/person.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { advertise } from '../ads/advertise.ts';
import { productTable } from '../mall/tables.ts';
import { sampleStoreNames } from '../merchants/sample.ts';
import { merchantTable } from '../merchants/tables.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { sampleActivities, sampleModels, type ModelName, type SampleModel } from './sampleActivities.ts';
import { couponActivityTable, couponModelTable } from './tables.ts';

/** The member's friend, with whom gifts are exchanged. */
const friendMobile = '13800000155';

const storeUuid = ({ records }: Seeder, store?: keyof typeof sampleStoreNames) =>
  store && records.find(merchantTable, { name: sampleStoreNames[store] })?.uuid;

/**
 * A negative number of days ago lies ahead: 45 gives the end of the day 45 days from now.
 */
const endOfDay = (seeder: Seeder, inDays: number) => seeder.daysAgo(-inDays, '23:59:59');

function addModel(seeder: Seeder, { store, goods, endsIn, ...terms }: SampleModel) {
  const products = seeder.records.all(productTable, { name: { contains: goods } });
  // Stock stands before the terms, so a model can set its own, as `rush` does with 1. `endsIn` may
  // be negative for a period already over, but 0 would count as no period.
  return seeder.add(couponModelTable, {
    stock: 500,
    ...terms,
    store_uuid: storeUuid(seeder, store),
    ...(goods && { include_type: 'select', item_uuids: products.map(({ uuid }) => uuid) }),
    ...(endsIn && { is_period: true, end_date: endOfDay(seeder, endsIn) }),
  });
}

/** Enters the models and activities, and answers how to claim each model. */
function addActivities(seeder: Seeder) {
  const uuids = new Map(Object.entries(sampleModels).map(([name, model]) => [name, addModel(seeder, model).uuid]));
  const claims = new Map<ModelName, object>();
  // Entered backwards because the table lists the highest id first, which puts the first sample
  // activity on top.
  for (const { models, store, period = [-59, 90], ...fields } of sampleActivities.toReversed()) {
    const activity = seeder.add(couponActivityTable, {
      ...fields,
      coupon_model_uuids: models.map((name) => uuids.get(name)!),
      store_uuid: storeUuid(seeder, store),
      start_date: seeder.daysAgo(-period[0]),
      end_date: endOfDay(seeder, period[1]),
    });
    // A later activity overwrites an earlier one, so a model in several is claimed through the one
    // that stands first in `sampleActivities`. `large` thus goes through the running free
    // activity, not the paid one or the one that starts in 10 days.
    for (const name of models)
      claims.set(name, { coupon_model_uuid: uuids.get(name), coupon_activity_uuid: activity.uuid });
  }
  return claims;
}

function addLinks(seeder: Seeder): void {
  const memberDay = (store: keyof typeof sampleStoreNames): PageLink =>
    `app_usedcar-qorcoupon_memberday_list?store_uuid=${storeUuid(seeder, store)}`;
  // The file names must match the keys in `banners`.
  advertise(seeder, 'page1', 'banner/coupons.svg', 'app_usedcar-qorcoupon_qor');
  advertise(seeder, 'page1', 'banner/memberday.svg', memberDay('accessories'));
  const { member } = seeder;
  const { uuid } = sendMessage(seeder.records, member.siteuserId, {
    message_type: 'activity',
    name: '格桑汽配会员日',
    description: '每月会员日可领大额券，轮胎、刹车件都能用。',
    vykhref: memberDay('parts'),
  });
  member.run('qoruser_message_user.mark_read', { uuid });
}

export function seedCoupons(seeder: Seeder): void {
  const { member } = seeder;
  const friend = seeder.signUp(friendMobile, '央金');
  const claims = addActivities(seeder);
  addLinks(seeder);

  // Does the work as if at 12:30 on that day; the claims below run from the oldest to the newest.
  const on = <Result>(daysAgo: number, work: () => Result) => seeder.at(seeder.daysAgo(daysAgo, '12:30'), work);
  const claim = (person: Person, name: ModelName): string =>
    person.run('qorcoupon_item_web.get_coupon_item', claims.get(name)).object.uuid;
  // Claims a fresh coupon and gives that one away, so coupons claimed earlier stay with the giver.
  const give = (giver: Person, name: ModelName, { mobile }: Person) =>
    giver.run('qorcoupon_item_web.send_to_siteuser', { mobile, coupon_item_uuid: claim(giver, name) });

  // Day 50 falls within the `season` activity, which ran from 58 to 25 days ago. By today both
  // coupons are past their end: `season` ended 20 days ago, and `wash` lasts 15 days from its
  // claim.
  for (const person of [member, friend]) on(50, () => [claim(person, 'season'), claim(person, 'wash')]);
  // The member's sample orders use these two.
  on(40, () => claim(member, 'small'));
  on(30, () => claim(member, 'large'));
  // Takes the only `rush` coupon, so that the member sees one that has run out.
  on(12, () => claim(friend, 'rush'));
  on(9, () => [claim(member, 'car'), claim(member, 'service')]);
  on(6, () => give(member, 'small', friend));
  // Leaves the member with a coupon marked as a gift, which can't be passed on.
  on(5, () => give(friend, 'accessories', member));
  on(3, () => [claim(member, 'oil'), claim(member, 'lunch'), claim(member, 'small')]);
  on(1, () => seeder.named('sample coupon', () => claim(member, 'large')));
}
