/*
 * Opens the address editor on the first address the visitor's own list answers.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qoraddress_edit': {
    params: async ({ listed }) => ({ addressbook_uuid: (await listed('qoraddress_address_web.list', {})).uuid }),
  },
} satisfies Visits;
