import { callEndpoint, createContext } from '../backend/api/call.ts';
import type { Backend } from '../backend/backend.ts';
import type { Answer } from '../backend/sample/person.ts';
import { STAFF } from './people.ts';
import type { Stored } from './stored.ts';
import { siteuserTable } from '../backend/records/index.ts';

interface Login {
  installation?: object;
  zstore_state?: object;
  message?: string;
}

export interface RunningBackend {
  url: string;
  backend: Backend;
}

/** The id of the account behind a number; one that the data doesn't have signs up. */
export function accountOf({ records, accounts }: Backend, mobile: string): number {
  const account = records.find(siteuserTable, { mobile }) ?? accounts.signUp(mobile);
  // Without sample data there is no staff either.
  if (mobile === STAFF && !account.data.is_staff) records.update(siteuserTable, account, { is_staff: true });
  return account.id;
}

/** What a device has stored on which this number has logged in; without a number, a guest's. */
export async function logIn({ url, backend }: RunningBackend, mobile?: string): Promise<Stored> {
  const installation = backend.accounts.register({ modelName: '岚山 X3', deviceName: '测试机' });
  if (!mobile) return { 'login:installation': JSON.stringify(installation) };
  const token = backend.accounts.issueToken(accountOf(backend, mobile));
  const credentials = { installationId: installation.installation_id, token: '', lang: 'zh-cn', root: url };
  const context = createContext(backend, credentials);
  const reply = (await callEndpoint('post/darur/login_by_token', { siteuser_token: token }, context)) as Login;
  if (!reply.installation) throw new Error(`${mobile} can't log in: ${reply.message}`);
  return {
    'login:installation': JSON.stringify(reply.installation),
    'login:zstoreState': JSON.stringify(reply.zstore_state),
  };
}

/** Calls a method as a page would for this number, and answers its result. */
export async function callAs({ url, backend }: RunningBackend, mobile: string, method: string, kwargs: object = {}) {
  const { installation_id: installationId } = backend.accounts.register({});
  const token = backend.accounts.issueToken(accountOf(backend, mobile));
  const context = createContext(backend, { installationId, token, lang: 'zh-cn', root: url });
  return (await context.run(method, kwargs)) as Answer;
}
