/*
 * Gives members their own record, and builds the account summary from the parts that the features
 * contribute through `accountSummary`.
 */
import { forAll, forMembers, type Methods } from '../../methods/index.ts';
import { installedModules } from '../configs/installedModules.ts';
import { accountSummary } from './accountSummary.ts';

export const methods = {
  'qoruser_member_web.get_create_member': forMembers({}, (_, { caller }) => ({
    status: 'success',
    object: caller.member(),
  })),

  /** A guest gets the modules and no counts. */
  'qoraccount_zcenter.summary': forAll({}, (_, { records, caller }) => {
    const [{ siteuser }, member] = [caller, caller.member()];
    const parts =
      siteuser && member ? accountSummary.call(records, { siteuserId: siteuser.id, memberUuid: member.uuid }) : [];
    // Parts are merged in order, so a later one replaces an equal key, even `status`; features
    // need distinct names.
    return Object.assign({ status: 'success', qormods: installedModules(records) }, ...parts);
  }),
} satisfies Methods;
