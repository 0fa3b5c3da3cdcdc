/*
 * Lets members mark their messages as read, one at a time or all together.
 */
import { arg, forMembers, type Methods } from '../../methods/index.ts';
import { messageTable } from './tables.ts';

/**
 * `generic.own` ties the uuid to the caller, so another member's message gives an error.
 */
export const methods = {
  'qoruser_message_user.mark_read': forMembers({ uuid: arg.uuid }, ({ uuid }, { records, generic }) => ({
    status: 'success',
    object: records.update(messageTable, generic.own(messageTable, uuid), { is_read: true }),
  })),

  'qoruser_message_user.mark_all_read': forMembers({}, (_, { records, caller }) => {
    // Fetching only unread rows spares the others a needless update.
    const unread = records.all(messageTable, { siteuser_id: caller.siteuser.id, is_read: false });
    for (const message of unread) records.update(messageTable, message, { is_read: true });
    return { status: 'success' };
  }),
} satisfies Methods;
