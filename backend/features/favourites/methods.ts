import { z } from 'zod';
import { arg, forAll, forMembers, listArgs, pageOf, type Methods } from '../../methods/index.ts';
import { carTable } from '../cars/tables.ts';
import { keptCarTable } from './tables.ts';

export const methods = {
  /** The caller's own favourites. Their status is the car's, which the favourite itself doesn't know. */
  'collect_vehicle_admin.list': forAll(listArgs, ({ filters, order_by, ...range }, { records, generic }) => {
    const { data__car_status: status, ...rest } = filters;
    const { objects } = generic.list(keptCarTable, { filters: rest, order_by });
    return pageOf(
      objects.filter((kept) => !status || records.related(kept, 'car_info_uuid', carTable)?.data.car_status === status),
      range,
    );
  }),

  /** Keeping a car that is kept already changes nothing, so a double tap leaves one favourite. */
  'collect_vehicle_admin.create': forMembers(
    { formData: z.object({ car_info_uuid: arg.uuid }) },
    ({ formData }, { generic }) => {
      const [kept] = generic.list(keptCarTable, {}, { car_info_uuid: formData.car_info_uuid }).objects;
      return { status: 'success', object: kept ?? generic.create(keptCarTable, formData) };
    },
  ),
} satisfies Methods;
