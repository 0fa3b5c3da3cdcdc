/*
 * Opens the staff's work pages, lists and forms, all as the staff account.
 */
import { STAFF } from '../people.ts';
import type { Visit, Visits } from '../visit.ts';

/**
 * Makes two visits of one form: without parameters it is blank, with a uuid it edits the first
 * record that passes the filters.
 */
const formOf = (table: string, filters = {}): Visit[] => [
  { name: 'new', as: STAFF },
  { name: 'edit', as: STAFF, params: ({ first }) => ({ uuid: first(table, filters).uuid }) },
];

export default {
  'app_usedcar-work_index': { as: STAFF },
  'app_usedcar-car_list': { as: STAFF },
  'app_usedcar-store_list': { as: STAFF },
  'app_usedcar-staff_list': { as: STAFF },
  'app_usedcar-car_add': formOf('car_info', { data_source: 'key_1' }),
  'app_usedcar-store_add': formOf('store_info'),
  'app_usedcar-staff_add': formOf('qoruser_member', { is_staff: true }),
} satisfies Visits;
