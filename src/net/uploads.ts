import { appConfigBase, asyncGetRootUrl } from '../config/appConfig';
import { own } from '../config/own';
import { settings } from '../config/settings';
import { systemAlert } from '../platform/alert';
import { appendFile, type LocalFile } from '../platform/formFile';
import { Api, isNetworkFailure, type Reply } from './api';

export type { LocalFile };

/** The backend's record of a stored file; pages keep its `key`. */
export interface StoredFile {
  id: number;
  key: string;
  data: { url?: string; [field: string]: unknown };
  [field: string]: unknown;
}

/** Told a whole percentage. */
export type OnUploadProgress = (percent: number) => void;

interface UploadRequest {
  file: LocalFile;
  provider?: string;
  bucket?: string;
  callback?: OnUploadProgress;
  signal?: AbortSignal;
}

/** Answers false for an upload that it leaves to the app. */
type UploadOverride = (request: UploadRequest) => Awaitable<StoredFile | undefined | false>;
type Awaitable<T> = T | Promise<T>;

const DEFAULT_BUCKET = 'zadado4';
const UPLOAD_FAILED = '文件上传失败！';
const CONFIG_FAILED = '文件上传配置获取失败！';
const RECORD_FAILED = '文件元数据更新失败！';

const qiniuUploadUrl =
  appConfigBase.qstoreType === 'qstore' && appConfigBase.qstoreUrl ? appConfigBase.qstoreUrl : settings.uploadUrl;

interface RequestOptions {
  method?: string;
  headers?: Record<string, string>;
  body?: XMLHttpRequestBodyInit | FormData;
  onProgress?: (event: ProgressEvent) => void;
  signal?: AbortSignal;
}

/** In milliseconds. A large file on a slow network may take as long as it likes, while it moves. */
const LONGEST_STANDSTILL = 30_000;

/** One request that tells how much of it has been sent; answers whatever its status. */
export const fetchWithProgress = (
  url: string,
  { method = 'GET', headers = {}, body, onProgress, signal }: RequestOptions = {},
): Promise<XMLHttpRequest> =>
  new Promise((resolve, reject) => {
    signal?.throwIfAborted();
    const request = new XMLHttpRequest();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    let timer: ReturnType<typeof setTimeout>;
    const awaitProgress = () => {
      clearTimeout(timer);
      timer = setTimeout(() => request.abort(), LONGEST_STANDSTILL);
    };
    request.upload.onprogress = (event) => {
      awaitProgress();
      onProgress?.(event);
    };
    request.onload = () => resolve(request);
    request.onerror = () => reject(new Error(`网络错误: ${url}`));
    request.ontimeout = request.onerror;
    request.onabort = request.onerror;
    request.onloadend = () => clearTimeout(timer);
    signal?.addEventListener('abort', () => request.abort());
    awaitProgress();
    request.send(body as XMLHttpRequestBodyInit);
  });

/** Ends an upload: the user is told its message once, and the caller gets no file. */
class UploadFailure extends Error {}

/** The reply's object; an error, or a reply without what was asked for, ends the upload. */
function takeObject<Answer>(data: Reply, fallback: string): Answer {
  if (data?.status !== 'error' && data?.object) return data.object as Answer;
  console.error('uploadFile:reply', data?.status, data?.message);
  // The message of a dead network is an address and an error, for the log.
  throw new UploadFailure((!isNetworkFailure(data) && data?.message) || fallback);
}

async function sendForm(
  url: string,
  fields: Record<string, string>,
  { file, callback, signal }: UploadRequest,
): Promise<XMLHttpRequest> {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  await appendFile(form, 'file', file);
  const request = await fetchWithProgress(url, {
    method: 'POST',
    body: form,
    signal,
    onProgress: ({ loaded, total }) => total > 0 && callback?.(Math.min(100, Math.floor((loaded / total) * 100))),
  });
  if (request.status !== 200) {
    console.log('uploadFile:status', request.status, url);
    throw new UploadFailure(`${UPLOAD_FAILED}(${request.status})`);
  }
  return request;
}

type Store = (request: UploadRequest, provider: string) => Promise<StoredFile>;

const uploadToQiniu: Store = async (request) => {
  const { file, bucket } = request;
  const { data } = await Api.fetch('post/pagestatic_admin/create_with_token', {
    filename: file.name,
    bucket: bucket || DEFAULT_BUCKET,
  });
  const { id, key, _token: token } = takeObject<StoredFile & { _token?: string }>(data, UPLOAD_FAILED);
  if (!token) throw new UploadFailure(UPLOAD_FAILED);
  const sent = JSON.parse((await sendForm(qiniuUploadUrl, { token, key }, request)).responseText);
  if (sent?.status === 'error') throw new UploadFailure(sent.message || UPLOAD_FAILED);
  const updated = await Api.fetch('post/pagestatic_admin/update_after_upload', { id, key, data: sent });
  return takeObject(updated.data, RECORD_FAILED);
};

interface CosPermit {
  config: { url: string; key: string; post_form: Record<string, string> };
  pagestatic: StoredFile;
}

const uploadToCos: Store = async (request, provider) => {
  const { data } = await Api.fetch('get/oss/create_upload_config', { provider, filename: request.file.name });
  const { config, pagestatic } = takeObject<CosPermit>(data, CONFIG_FAILED);
  await sendForm(config.url, { ...config.post_form, key: config.key, success_action_status: '200' }, request);
  const finished = await Api.fetch('post/oss/after_upload', { pagestatic_id: pagestatic.id });
  return takeObject(finished.data, RECORD_FAILED);
};

interface AliyunPermit {
  config: Record<'url' | 'key' | 'OSSAccessKeyId' | 'policy' | 'signature' | 'callback', string>;
}

/** The store calls the backend itself, and hands on its answer. */
const uploadToAliyun: Store = async (request, provider) => {
  const { data } = await Api.fetch('get/aliyun_oss/create_upload_config', { provider, filename: request.file.name });
  const { url, key, OSSAccessKeyId, policy, signature, callback } = takeObject<AliyunPermit>(
    data,
    CONFIG_FAILED,
  ).config;
  const sent = await sendForm(url, { key, OSSAccessKeyId, policy, signature, callback }, request);
  return takeObject(JSON.parse(sent.responseText), UPLOAD_FAILED);
};

const uploadToMinio: Store = async (request, provider) => {
  const sent = await sendForm(`${asyncGetRootUrl()}/zapi/minio/upload`, { provider }, request);
  return takeObject(JSON.parse(sent.responseText), UPLOAD_FAILED);
};

const stores: Record<string, Store | undefined> = {
  aliyun_oss: uploadToAliyun,
  cos: uploadToCos,
  cos_public: uploadToCos,
  minio: uploadToMinio,
  minio_public: uploadToMinio,
};

let override: UploadOverride | undefined;

/** Every upload asks this function first. */
export const setGlobalUploadFile = (upload?: UploadOverride): void => {
  override = upload;
};

/**
 * Stores a picked file and answers its record, or nothing after the user was told why it failed. Rejects only when
 * the file's own request gets no readable answer. `tell` is the alert of the page that waits for it. An upload that
 * `signal` ends answers nothing, without a word.
 */
export async function uploadFile(
  file: LocalFile,
  provider?: string,
  bucket?: string,
  callback?: OnUploadProgress,
  tell: (message: string) => void = systemAlert,
  signal?: AbortSignal,
): Promise<StoredFile | undefined> {
  const companyDefault = appConfigBase.zstoreState.company.settings?.oss_default_provider;
  console.log('uploadFile', provider, companyDefault);
  const request = { file, provider, bucket, callback, signal };
  if (override) {
    const answer = await override(request);
    if (answer !== false) return answer;
  }
  const chosen = (provider === 'default' && companyDefault) || provider || 'default';
  const upload = own(stores, chosen) ?? uploadToQiniu;
  try {
    return await upload(request, chosen);
  } catch (error) {
    if (signal?.aborted) return undefined;
    if (!(error instanceof UploadFailure)) throw error;
    tell(error.message);
    return undefined;
  }
}
