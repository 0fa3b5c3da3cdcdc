/*
 * Opens the flash-sale pages on an entry of the running slot, and the order page on a sent order
 * of the visitor.
 */
import type { Sample, Visits } from '../visit.ts';

/** The first entry of the slot that runs. */
async function runningEntry({ listed }: Sample) {
  // Each answer leads to the next: the slot's uuid finds the event, and the event's data holds its
  // entries.
  const slot = await listed('qorkill_time_web.get_list_new', {});
  const event = await listed('qorkill_seckill_web.list', { time_uuid: slot.uuid });
  return event.data.tomany__qorkill_event_product__event_uuid[0];
}

export default {
  'app_usedcar-qorkill_seckilldetail': { params: async (sample) => ({ uuid: (await runningEntry(sample)).uuid }) },
  'app_usedcar-qorkill_seckillcheckout': {
    // The purchase is made while the arrival is being prepared, so the backend has it before the
    // page opens. The local value then names the same entry.
    async locals(sample) {
      const { uuid, data } = await runningEntry(sample);
      await sample.call('qorkill_event_cart.buy_now', {
        uuid,
        sku: data.product_uuid__toone.data.property.sku[0],
        quantity: 1,
      });
      return { 'qorkill:checkout': { uuid, type: 'create' } };
    },
  },
  'app_usedcar-qorkill_orderdetail': {
    params: ({ first, me }) => ({
      uuid: first('qororder_order', { siteuser_id: me, type: 'qorkill', state: 'send' }).uuid,
    }),
  },
} satisfies Visits;
