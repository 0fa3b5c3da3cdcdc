import { defineTable, siteuser } from '../../records/index.ts';

/** Who has brought whom to the app. */
export const invitationTable = defineTable('qorigft_inviterecord', {
  fields: {
    inviter_id: siteuser({ required: true }),
    acceptor_id: siteuser({ required: true }),
  },
  owner: 'acceptor_id',
  depth: 0,
});
