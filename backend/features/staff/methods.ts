/*
 * Counts cars for the staff's figures and lists members for all callers. A search by name is taken
 * out of the list's filters and replaced by a condition on the name that a member shows under,
 * which may be the nickname; other filters go on to the generic list unchanged.
 */
import { dayOf } from '../../clock.ts';
import { forAll, forStaff, listArgs, type Methods } from '../../methods/index.ts';
import { memberTable, siteuserTable, type DataOf, type Records, type Where } from '../../records/index.ts';
import { carTable } from '../cars/tables.ts';

/** The members who show under a name with `part` in it: their own or, without one, their nickname. */
function shownUnder(records: Records, part: string): Where<DataOf<typeof memberTable>> {
  const accounts = records.all(siteuserTable, { nickname: { contains: part } }).map(({ id }) => id);
  // A member with a name is dropped here even if the nickname matches, since the nickname isn't
  // what others see.
  const nameless = records.all(memberTable, { siteuser_id: { in: accounts } }).filter(({ data }) => !data.name);
  return { or: [{ name: { contains: part } }, { id: { in: nameless.map(({ id }) => id) } }] };
}

export const methods = {
  vehicle_statistics: forStaff({}, (_, { records }) => ({
    sh_car: records.count(carTable, { audit_status: 'key_0' }),
    zs_car: records.count(carTable, { is_onsale: true }),
    jrcs_car: records.count(carTable, { sold_at: { gte: dayOf() } }),
  })),

  'qoruser_member_admin.list': forAll(listArgs, (kwargs, { records, generic }) => {
    const { data__name__icontains: part, ...filters } = kwargs.filters ?? {};
    if (typeof part !== 'string' || part === '') return generic.list(memberTable, kwargs);
    return generic.list(memberTable, { ...kwargs, filters }, shownUnder(records, part));
  }),
} satisfies Methods;
