import type { Content } from '../backend/content.ts';
import { startServer } from '../backend/server.ts';
import { logIn } from './logIn.ts';
import type { Stored } from './stored.ts';

/** A backend that forgets what a visit did, so that no page depends on which ones came before it. */
export async function startForgetfulServer(content?: Partial<Content>) {
  const server = await startServer({ port: 0, dataFile: ':memory:', content });
  const { database } = server.backend;
  const logins = new Map<string | undefined, Stored>();
  database.exec('SAVEPOINT visit');
  return {
    ...server,
    /** How many rows were written so far; the reports of what was looked at come by themselves. */
    countWrites: () =>
      database.get<{ count: number }>('SELECT total_changes() - (SELECT count(*) FROM sys_event) AS count')!.count,
    /** Goes back to the sample data. Logins are kept, since the app goes on running with one. */
    async reset(mobile?: string): Promise<Stored> {
      database.exec('ROLLBACK TO visit');
      if (!logins.has(mobile)) {
        logins.set(mobile, await logIn(server, mobile));
        database.exec('RELEASE visit; SAVEPOINT visit');
      }
      return logins.get(mobile)!;
    },
  };
}
