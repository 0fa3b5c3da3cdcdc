/*
 * Lets the app run a backend method by its name, under two paths that share one handler, and
 * announces a websocket session with the caller's credentials.
 */
import { refuse } from '../records/index.ts';
import type { Endpoint, Endpoints } from './endpoint.ts';

interface CodeCall {
  action?: unknown;
  kwargs?: unknown;
}

const runCode: Endpoint = async ({ action, kwargs }: CodeCall, { run }) => {
  if (typeof action !== 'string' || !action) return { status: 'error', message: '缺少方法名 action', logs: [] };
  // What the method throws isn't caught here; `callEndpoint` turns an `InputError` into an error
  // reply.
  return { status: 'success', result: await run(action, kwargs), message: '', logs: [] };
};

export const ccode: Endpoints = {
  'post/ccode/run_ccode': runCode,
  'post/ccode/run_ccode_union': runCode,
  'post/ccode/create_websocket_session': (_kwargs, { query, sessions, credentials }) => {
    if (!query.connection_uuid) return refuse('缺少 connection_uuid', { message_type: 'missing_connection_uuid' });
    sessions.announce(query.connection_uuid, credentials);
    return { status: 'success' };
  },
};
