/*
 * Derives fields of a car, checks its model against its series and brand before a write, and
 * guards its deletion.
 */
import { wallClock } from '../../clock.ts';
import { defineRules, Refused } from '../../records/index.ts';
import { checkModel } from '../catalogue/checkModel.ts';
import { carTable } from './tables.ts';

const ON_SALE = 'key_1';
const SOLD = 'key_2';

export const carRules = defineRules(carTable, {
  compute({ data, before }) {
    // A car that stays sold keeps its first sold_at; leaving key_2 clears it.
    const soldBefore = before?.data.car_status === SOLD ? before.data.sold_at : null;
    return {
      is_onsale: data.car_status === ON_SALE,
      image: data.car_imgs[0]?.value ?? null,
      sold_at: data.car_status === SOLD ? (soldBefore ?? wallClock()) : null,
    };
  },

  beforeWrite: ({ data }, { records }) => checkModel(records, data),

  /** Whatever names a car keeps it, unless its relation says under `onDelete` what else is to happen. */
  beforeDelete({ uuid }, { records }) {
    // Looks through every table for toone fields aimed at cars; those with onDelete, such as a
    // cascade, are passed over.
    for (const table of records.tables.values()) {
      for (const [name, field] of Object.entries(table.fields)) {
        const keepsCar = field.kind === 'toone' && field.table === carTable.name && !field.onDelete;
        if (keepsCar && records.count(table, { [name]: uuid }) > 0) throw new Refused('该车辆已有业务记录，不能删除');
      }
    }
  },
});
