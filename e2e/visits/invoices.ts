/*
 * Opens the receipt editor on a unit receipt, and the application on the visitor's own item still
 * in state toopen.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qorpiao_receiptedit': { params: ({ first }) => ({ uuid: first('receipt', { type: 'unit' }).uuid }) },
  'app_usedcar-qorpiao_apply': {
    params: ({ first, me }) => ({ uuid: first('qorpiao_item', { siteuser_id: me, state: 'toopen' }).uuid }),
  },
} satisfies Visits;
