/*
 * Answers calls about the caller's own profile, devices and inviter. Whose data is meant follows
 * from the caller and not from the arguments, so an id sent along cannot point to another person's
 * device or profile.
 */
import { z } from 'zod';
import { arg, forAll, forMembers, listArgs, pageOf, type Methods } from '../../methods/index.ts';
import { memberTable, refuse, siteuserTable } from '../../records/index.ts';
import { invitationTable } from './tables.ts';

export const methods = {
  'qoruser_member_web.update_member_info': forMembers(
    { sex: z.unknown().optional(), birthday: z.unknown().optional() },
    (changes, { caller, generic }) => ({
      status: 'success',
      object: generic.update(memberTable, caller.member().uuid, changes),
    }),
  ),

  'qoraccount_installation_web.list': forAll(listArgs, (kwargs, { accounts, caller }) =>
    pageOf(caller.siteuser ? accounts.devicesOf(caller.siteuser.id) : [], kwargs),
  ),

  'qoraccount_installation_web.logout_installation': forMembers({ id: arg.id }, ({ id }, { accounts, caller }) => {
    // Searching only the caller's devices makes a foreign id look like an unknown one.
    const device = accounts.devicesOf(caller.siteuser.id).find((own) => own.id === id);
    if (!device) return refuse('设备不存在或已退出登录');
    if (id === accounts.deviceOf(caller.installationId)?.id) return refuse('不能移除当前设备');
    accounts.logoutDevice(device);
    return { status: 'success', object: device };
  }),

  /** A person is invited once: the first inviter stays. */
  'qorigft_inviterecord_web.create_or_get': forMembers(
    { inviter_id: arg.id },
    ({ inviter_id }, { records, caller }) => {
      const acceptor_id = caller.siteuser.id;
      // Comes before the checks of the inviter, so a repeated call gets the first record even if
      // its inviter_id is unknown.
      const known = records.find(invitationTable, { acceptor_id });
      if (known) return { status: 'success', object: known };
      const inviter = records.get(siteuserTable, inviter_id);
      // A closed account counts as not existing.
      if (!inviter || inviter.data.is_closed) return refuse('邀请人不存在');
      if (inviter.id === acceptor_id) return refuse('不能邀请自己');
      return { status: 'success', object: records.create(invitationTable, { inviter_id: inviter.id, acceptor_id }) };
    },
  ),
} satisfies Methods;
