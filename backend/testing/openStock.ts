import { wallClock } from '../clock.ts';
import { Database } from '../records/database.ts';
import { RecordStore } from '../records/store.ts';
import { gatherContent } from '../content.ts';
import { features } from '../features/index.ts';
import type { MethodContext } from '../methods/method.ts';

const { tables, methods, seed } = gatherContent(features);

/** The sample stock in memory, and a way to call methods on it as a guest or as a member. */
export function openStock() {
  const database = new Database(':memory:');
  const records = new RecordStore(database, tables);
  database.transaction(() => seed(records));

  const run = (name: string, kwargs: object = {}, memberUuid?: string): any => {
    const member = memberUuid ? records.get('qoruser_member', memberUuid) : null;
    const caller = {
      installationId: null,
      siteuser: member && { id: member.id },
      member: () => member,
      isStaff: false,
    };
    const context = {
      records,
      caller,
      now: wallClock,
      transaction: (work: () => unknown) => database.transaction(work),
    };
    return methods[name](kwargs, context as unknown as MethodContext);
  };
  return { records, run };
}
