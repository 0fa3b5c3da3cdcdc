import { appConfigBase, asyncGetRootUrl } from '../config/appConfig';
import type { ZstoreState } from '../config/appData';
import { RELEASE_ID } from '../config/constants';
import { settings } from '../config/settings';
import { getApplicationId, getSystemInfoSync } from '../platform/device';
import { sendAnalyticsEventRegister } from './analytics';
import { beginCall, endCall } from './callKeys';
import { AES } from './cipher';
import {
  getInstallation,
  getZstoreStateVersion,
  isInstallation,
  setInstallation,
  setLogin,
  type Installation,
} from './installation';
import { getLang } from './language';
import { getIsSaveLog } from './logStore';
import { obeyBackend } from './loginEnd';
import { addNetlog, updateNetlog } from './netlog';
import { buildParamsString } from './query';
import type { TranslationTable } from './translations';

/** What the backend answers; only `status` is common to all replies, and even that may be missing. */
export interface Reply {
  status?: 'success' | 'error' | string;
  message?: string;
  message_type?: string;
  installation?: Installation;
  zstore_state?: ZstoreState;
  ctrans_data?: TranslationTable;
  update_version?: string;
  [field: string]: unknown;
}

/** What every answer can tell: whether it was granted, and why not. */
export type Outcome = Pick<Reply, 'status' | 'message'>;

const FAILURE = '网络错误: ';

/** Whether a reply stands for one that never came. What it asked for may have been done. */
export const isNetworkFailure = (reply: Outcome | null | undefined): boolean =>
  reply?.message?.startsWith(FAILURE) ?? false;

interface FetchResult {
  data: Reply;
}

type Kwargs = Record<string, unknown>;

interface FetchOptions {
  params?: Record<string, unknown>;
}

const NEVER_REFRESH = [
  'darur/launch',
  'darur/register',
  'darur/get_installation_detail',
  'darur/login_by_token',
  'darur/logout',
];

export function getAppHeadersSync(): Record<string, string> {
  const installation = getInstallation();
  const headers: Record<string, string | null | undefined> = {
    'X-App-Platform': 'darur',
    'X-Norvane-Lang': getLang(),
    'X-App-Bundle-Id': getApplicationId(),
    'X-App-Install-Id': installation?.installation_id,
    'X-App-Token': installation?.siteuser_token,
  };
  return Object.fromEntries(Object.entries(headers).filter((entry): entry is [string, string] => Boolean(entry[1])));
}

export function buildZapiFullUrl(path: string, query: Record<string, unknown> = {}, body: Kwargs = {}): string {
  const [, group, action] = path.split('/');
  const root = asyncGetRootUrl();
  let url = `${root}/zapi/${group}/${action}`;
  if (appConfigBase.vykappQnodeType === 'qnode') {
    const gateway = `${root}/qapi/${appConfigBase.qnodePappSlug}`;
    if (group === 'ccode' && action === 'run_ccode' && body.action) return `${gateway}/ccode/${body.action}`;
    url = `${gateway}/zapi/${group}/${action}`;
  }
  const search = buildParamsString(query);
  return search ? `${url}?${search}` : url;
}

/** The enciphered form of a request's body, good for the one timestamp that travels beside it. */
export function created(body: unknown, timestamp: number): string {
  return `norvane://${AES.encrypt(JSON.stringify(body), `${settings.bodyKey}:${timestamp}`)}`;
}

interface PreparedRequest {
  url: string;
  method: 'GET' | 'POST';
  headers: Record<string, string>;
  plainBody?: Kwargs;
  body?: string;
}

function prepareRequest(path: string, kwargs: Kwargs, options: FetchOptions): PreparedRequest {
  const headers: Record<string, string> = {
    ...getAppHeadersSync(),
    'Content-Type': 'application/json',
    'X-Requested-With': 'XMLHttpRequest',
  };
  if (getIsSaveLog()) headers['X-Lnode-Profiler'] = 'lnode@20240621';

  if (path.startsWith('app')) {
    const [, papp_slug, action] = path.split('/');
    path = 'post/ccode/run_ccode_union';
    kwargs = { papp_slug, action, kwargs };
  }

  if (path.startsWith('get/')) return { url: buildZapiFullUrl(path, kwargs), method: 'GET', headers };

  const url = buildZapiFullUrl(path, options.params, kwargs);
  if (appConfigBase.vykappQnodeType === 'qnode') {
    const plainBody = path === 'post/ccode/run_ccode' ? (kwargs.kwargs as Kwargs) : kwargs;
    return { url, method: 'POST', headers, plainBody, body: JSON.stringify(plainBody) };
  }
  const timestamp = Date.now();
  headers['Content-Type'] = 'text/plain';
  headers['X-Request-Timestamp'] = String(timestamp);
  return { url, method: 'POST', headers, plainBody: kwargs, body: created(kwargs, timestamp) };
}

/** Takes over the server's newer login, unless the user logged in or out while it was on its way. */
async function refreshToken(): Promise<void> {
  console.log('服务器下发指令需要刷新 token 信息');
  const version = getZstoreStateVersion();
  const { data } = await request('post/darur/get_installation_detail', {});
  if (data.status !== 'success' || !isInstallation(data.installation_store)) return;
  if (getZstoreStateVersion() !== version) return;
  const { installation_store, zstore_state } = data;
  obeyBackend(() => setLogin(installation_store, zstore_state));
  console.log('刷新 token 成功');
}

function parseReply(text: string): Reply {
  try {
    return JSON.parse(text);
  } catch {
    console.log('网络请求返回结果非 JSON 格式', text.slice(0, 200));
    return text as unknown as Reply;
  }
}

/** In milliseconds. A request that is never answered would keep its page waiting for good. */
const LONGEST_WAIT = 30_000;

/** Sends a request and reads its whole answer; fails once that has taken too long, even if the device goes on. */
function exchange(url: string, init: RequestInit) {
  const request = new AbortController();
  return new Promise<{ response: Response; text: string }>((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Error(`no answer within ${LONGEST_WAIT / 1000} s`));
      request.abort();
    }, LONGEST_WAIT);
    globalThis
      .fetch(url, { ...init, signal: request.signal })
      .then(async (response) => resolve({ response, text: await response.text() }))
      .catch(reject)
      .finally(() => clearTimeout(timer));
  });
}

/** One request, without looking whether the device is registered. */
async function request(path: string, kwargs: Kwargs = {}, options: FetchOptions = {}): Promise<FetchResult> {
  const { url, method, headers, plainBody, body } = prepareRequest(path, kwargs, options);
  console.log('网络请求', method, url);
  const call = method === 'POST' ? beginCall(`${url} ${JSON.stringify(plainBody)}`) : undefined;
  if (call) headers['Idempotency-Key'] = call.key;
  const netlog = addNetlog({ url, method, headers, body: plainBody });
  const start = Date.now();
  try {
    const { response, text } = await exchange(url, { method, headers, body });
    if (
      response.headers.get('X-App-Need-Refresh-Token') === 'true' &&
      !NEVER_REFRESH.some((part) => url.includes(part))
    ) {
      await refreshToken();
    }
    const data = parseReply(text);
    // What is no JSON comes from a gateway, which may have lost the answer.
    if (call && typeof data !== 'string') endCall(call);
    if (netlog) {
      updateNetlog(netlog, {
        state: response.ok ? 'success' : 'error',
        took: Date.now() - start,
        status: response.status,
        response: data,
        responseHeaders: Object.fromEntries(response.headers.entries()),
      });
    }
    return { data };
  } catch (error) {
    console.log('网络请求错误 fullUrl:', url, ' error:', error);
    if (netlog) {
      updateNetlog(netlog, {
        state: 'error',
        took: Date.now() - start,
        status: -1,
        response: `网络请求错误 error:${error}`,
      });
    }
    const message = `${FAILURE}${url} ${error}`;
    return { data: { status: 'error', error: message, message } };
  }
}

let registration: Promise<true> | null = null;

export const clearRegisterPromiseCache = () => {
  registration = null;
};

async function register(): Promise<true> {
  if (getInstallation()) return true;
  const { data } = await request('post/darur/register', {
    release_id: RELEASE_ID,
    aliyun_deviceid: null,
    system_info: getSystemInfoSync(),
  });
  if (data.status === 'success' && isInstallation(data.installation) && setInstallation(data.installation)) {
    sendAnalyticsEventRegister(data.installation);
    return true;
  }
  console.log('_registerInstallation', data.status, data.message);
  throw new Error('_registerInstallation');
}

/** Registers the device once, however many requests wait for it; a failure is forgotten, so the next one tries again. */
export function registerInstallation(): Promise<true> {
  if (!registration) {
    const attempt = register().catch((error) => {
      if (registration === attempt) registration = null;
      throw error;
    });
    registration = attempt;
  }
  return registration;
}

/**
 * Every exchange with the backend goes through here. Answers the reply whatever its HTTP status, and a reply with
 * `status` "error" when the network fails; rejects only when the device can't be registered or the arguments can't
 * be sent.
 */
async function fetch(path: string, kwargs: Kwargs = {}, options: FetchOptions = {}): Promise<FetchResult> {
  // A registered device sends at once: the first request of a start leaves before the first view is drawn.
  if (!getInstallation()) await registerInstallation();
  return request(path, kwargs, options);
}

export const Api = { fetch };
