/*
 * Opens the payment, result and detail pages of car sales and purchases, each on a record whose
 * state suits the page.
 */
import type { Visit, Visits } from '../visit.ts';

/** Opens a page on the visitor's newest record of a kind. */
const on = (table: 'sale_car' | 'car_order', filters: object): Visit => ({
  // With 'sale_car' this calls sale_car_admin.list as the visitor and takes the first answer. It
  // throws if nothing matches, so the sample data must hold a record for each filter below.
  params: async ({ listed }) => ({ uuid: (await listed(`${table}_admin.list`, { filters })).uuid }),
});

export default {
  'app_usedcar-payment_page': on('sale_car', { data__sale_car_status: 'key_2', data__pay_service_fee: false }),
  'app_usedcar-payment_result': on('sale_car', { data__pay_service_fee: true }),
  'app_usedcar-sale_car_order_detail': on('sale_car', { data__uer_payment: true }),
  'app_usedcar-buy_payment': on('car_order', { data__order_status: 'key_0' }),
  'app_usedcar-buy_result': on('car_order', { data__deposit_type: 'key_1' }),
  'app_usedcar-buy_car_order_detail': on('car_order', { data__order_status: 'key_3', data__deposit: 3000 }),
  'app_usedcar-buy_car': { params: ({ first }) => ({ car_uuid: first('car_info', { car_status: 'key_1' }).uuid }) },
} satisfies Visits;
