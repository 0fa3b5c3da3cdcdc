/*
 * Reads and updates the caller's own configuration. Both methods find the record by the caller's
 * siteuser id, never by an id from the request, and the form supplies only the new values.
 */
import { arg, forMembers, type MemberContext, type Methods } from '../../methods/index.ts';
import { memberConfigTable } from './tables.ts';

const configOfCaller = ({ records, caller }: MemberContext) =>
  records.ensure(memberConfigTable, { siteuser_id: caller.siteuser.id });

export const methods = {
  'qoruser_config_web.get_create_member_config': forMembers({}, (_, context) => ({
    status: 'success',
    object: configOfCaller(context),
  })),

  'qoruser_config_web.update': forMembers({ formData: arg.form }, ({ formData }, context) => ({
    status: 'success',
    object: context.generic.update(memberConfigTable, configOfCaller(context).id, formData),
  })),
} satisfies Methods;
