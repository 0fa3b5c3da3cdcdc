import { openBackend } from '../backend.ts';
import { gatherContent } from '../content.ts';
import { features } from '../features/index.ts';
import { memberTable, siteuserTable } from '../records/index.ts';
import { describeSiteuser } from '../records/siteusers.ts';
import { settings } from '../settings.ts';

/** The sample stock in memory, and a way to call methods on it as a guest or as a member. */
export function openStock() {
  const backend = openBackend({ ...settings, dataFile: ':memory:' }, gatherContent(features));
  const { records } = backend;
  backend.files.close();

  const run = (name: string, kwargs: object = {}, memberUuid?: string): any => {
    let member = records.get(memberTable, memberUuid);
    if (member && !member.data.siteuser_id)
      member = records.update(memberTable, member, { siteuser_id: records.create(siteuserTable, {}).id });
    const account = records.get(siteuserTable, member?.data.siteuser_id);
    const caller = {
      installationId: null,
      siteuser: account && describeSiteuser(account),
      member: () => member,
      isStaff: false,
    };
    return backend.run(name, kwargs, { ...backend.common, caller });
  };
  return { records, run };
}
