/*
 * Bundles the messages feature's tables, methods, translations and sample data, and adds the
 * number of a user's unread messages to their account summary.
 */
import type { Feature } from '../../feature.ts';
import { accountSummary } from '../members/accountSummary.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { seedMessages } from './sample.ts';
import * as tables from './tables.ts';

export const messages = {
  tables,
  methods,
  listeners: [
    accountSummary.on((records, { siteuserId }) => ({
      message_unread_count: records.count(tables.messageTable, { siteuser_id: siteuserId, is_read: false }),
    })),
  ],
  english,
  sample: seedMessages,
} satisfies Feature;
