import { openBackend } from '../backend.ts';
import { gatherContent } from '../gatherContent.ts';
import type { Feature } from '../feature.ts';
import { memberTable, siteuserTable, type Caller, type DataOf } from '../records/index.ts';
import { describeSiteuser } from '../records/siteusers.ts';
import type { Answer } from '../sample/person.ts';
import { settings } from '../settings.ts';

/** A backend in memory with no more than the tables, rules and methods that a test of the engine defines. */
export function openEngine(feature: Feature) {
  const content = { ...gatherContent({ feature }), seed: () => {} };
  const backend = openBackend({ ...settings, dataFile: ':memory:' }, content);
  const { records, database } = backend;
  backend.files.close();

  const runAs =
    (caller: Caller) =>
    (action: string, kwargs: unknown = {}, key?: string): Answer =>
      backend.run(action, kwargs, { ...backend.common, root: '', query: {}, caller, key });

  function addPerson(data: Partial<DataOf<typeof siteuserTable>>) {
    const account = records.create(siteuserTable, data);
    const member = records.create(memberTable, { siteuser_id: account.id, name: data.nickname });
    const caller = {
      installationId: null,
      siteuser: describeSiteuser(account),
      member: () => member,
      isStaff: account.data.is_staff,
    };
    return { id: account.id, member, run: runAs(caller) };
  }

  return {
    records,
    database,
    guest: { run: runAs({ installationId: null, siteuser: null, member: () => null, isStaff: false }) },
    ann: addPerson({ nickname: '13800001234', mobile: '13800001234', password_hash: 'hashed', pshop_money: 777 }),
    bob: addPerson({ nickname: 'Bob', mobile: '13900005678' }),
    staff: addPerson({ nickname: 'Staff', is_staff: true }),
  };
}
