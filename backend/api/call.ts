import type { Backend } from '../backend.ts';
import { HttpError } from '../http/httpError.ts';
import { PreparedReply } from '../http/json.ts';
import { InputError } from '../records/inputError.ts';
import { present } from '../records/present.ts';
import type { EndpointContext } from './endpoint.ts';
import { endpoints } from './index.ts';

/** What an app says of itself with every request. */
export interface Credentials {
  installationId: string;
  token: string;
  lang: string;
  root: string;
  /** What the site's pages have left in a browser. */
  cookies?: string;
  /** The network address that the request came from. */
  address?: string;
}

export function createContext(
  backend: Backend,
  credentials: Credentials,
  { query = {}, ...rest }: Partial<Pick<EndpointContext, 'query' | 'key' | 'caller'>> = {},
): EndpointContext {
  const context: EndpointContext = {
    ...backend.common,
    credentials,
    root: credentials.root,
    caller: rest.caller ?? backend.accounts.identify(credentials.installationId, credentials.token),
    key: rest.key,
    query,
    run: (action, kwargs) => backend.run(action, kwargs, context),
  };
  return context;
}

/** Answers the endpoint's reply; a throw becomes an error reply, and goes into the log unless the caller caused it. */
export async function callEndpoint(path: string, kwargs: unknown, context: EndpointContext): Promise<unknown> {
  const known = [context.content.endpoints, endpoints].find((group) => Object.hasOwn(group, path));
  const endpoint = known?.[path as keyof typeof endpoints];
  if (!endpoint) throw new HttpError(404, `没有接口 ${path}`);
  try {
    const reply = await endpoint(kwargs as never, context);
    return reply instanceof PreparedReply ? reply : present(reply, context.records, context.caller);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    if (error instanceof InputError) return { status: 'error', message: error.message };
    const { action = '' } = (kwargs ?? {}) as { action?: unknown };
    console.error(`${path} ${String(action)} failed:`, error);
    return { status: 'error', message: '服务器出错了，请稍后再试' };
  }
}
