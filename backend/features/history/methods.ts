import { dayOf } from '../../clock.ts';
import { arg, forMembers, type Methods } from '../../methods/index.ts';
import { visitTable } from './tables.ts';

export const methods = {
  /** A car has one record a day for each member, which the page counts on. */
  'browse_records_admin.create': forMembers({ formData: arg.form }, ({ formData }, { generic }) => {
    const today = { car_info_uuid: String(formData.car_info_uuid), created: { gte: dayOf() } };
    const [seen] = generic.list(visitTable, {}, today).objects;
    return { status: 'success', object: seen ?? generic.create(visitTable, formData) };
  }),
} satisfies Methods;
