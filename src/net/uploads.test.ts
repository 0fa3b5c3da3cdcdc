/*
 * Drives `uploadFile` and `fetchWithProgress` against a faked backend and a faked XMLHttpRequest,
 * and checks which form reaches which store, what is answered and what the user is told. `answer`
 * installs both fakes and empties the logs `calls` and `forms`, so it has to run before an upload
 * whose traces are compared. The upload override and the company's default store outlive a single
 * test, so the one is cleared and the other reset.
 */
import { appConfigBase } from '../config/appConfig';
import { settings } from '../config/settings';
import { systemAlert } from '../platform/alert';
import { Api, type Reply } from './api';
import { fetchWithProgress, setGlobalUploadFile, uploadFile } from './uploads';

jest.mock('../platform/alert', () => ({ systemAlert: jest.fn() }));

const file = { uri: 'file:///car.jpg', name: 'car.jpg', type: 'application/octet-stream' };
/**
 * The same object that `uploadFile` reads at each call, so a store set here counts for the next
 * upload.
 */
const company = appConfigBase.zstoreState.company.settings!;

let calls: [path: string, kwargs: unknown][];
let forms: { url: string; fields: string[] }[];
/**
 * Read while a form is being sent, so a test may still set it after `answer` has run.
 */
let sentAnswer: { status: number; body: unknown };

/** Plays the backend's side and the store's: the one by the request's path, the other by `sentAnswer`. */
function answer(replies: Record<string, Reply>) {
  calls = [];
  forms = [];
  Api.fetch = async (path, kwargs) => {
    calls.push([path, kwargs]);
    // A path without a reply gets an error, which `takeObject` turns into a failed upload.
    return { data: replies[path] ?? { status: 'error', message: '网络错误' } };
  };
  globalThis.XMLHttpRequest = class {
    upload: { onprogress?: (event: object) => void } = {};
    status = 0;
    responseText = '';
    onload = () => {};
    onabort = () => {};
    /**
     * Looks up `onabort` when it is called, and so reaches the rejecting handler that
     * `fetchWithProgress` has put there by then.
     */
    abort = () => this.onabort();
    onloadend = () => {};
    url = '';
    open(_method: string, url: string) {
      this.url = url;
    }
    send(form: FormData) {
      forms.push({ url: this.url, fields: [...(form as unknown as Map<string, unknown>).keys()] });
      // If a callback aborts here, the loop and `onload` still run, but the promise is already
      // rejected and a later resolve changes nothing.
      for (const loaded of [0, 333, 1000]) this.upload.onprogress?.({ loaded, total: 1000 });
      this.status = sentAnswer.status;
      this.responseText = JSON.stringify(sentAnswer.body);
      this.onload();
      // Clears the standstill timer, which would otherwise stay pending for 30 seconds after the
      // test.
      this.onloadend();
    }
  } as never;
}

const stored = { id: 7, key: 'u/car.jpg', data: {} };
const config = { url: 'http://store/form', key: 'u/car.jpg' };
const replies: Record<string, Reply> = {
  'post/pagestatic_admin/create_with_token': {
    status: 'success',
    object: { id: 7, key: 'u/car.jpg', _token: 'permit' },
  },
  'post/pagestatic_admin/update_after_upload': { status: 'success', object: stored },
  'get/oss/create_upload_config': {
    status: 'success',
    object: { config: { ...config, post_form: { policy: 'p', signature: 's' } }, pagestatic: { id: 7 } },
  },
  'post/oss/after_upload': { status: 'success', object: stored },
  'get/aliyun_oss/create_upload_config': {
    status: 'success',
    object: { config: { ...config, OSSAccessKeyId: 'i', policy: 'p', signature: 's', callback: 'c' } },
  },
};

beforeEach(() => {
  jest.mocked(systemAlert).mockClear();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  sentAnswer = { status: 200, body: { status: 'success', object: stored } };
  company.oss_default_provider = null;
});

// Without a provider the choice falls to 'default', which is not in `stores`, so the form goes to
// Qiniu. The file is the last field because form uploads of the S3 kind ignore what follows it.
test.each([
  [undefined, settings.uploadUrl, ['token', 'key', 'file']],
  ['cos_public', config.url, ['policy', 'signature', 'key', 'success_action_status', 'file']],
  ['aliyun_oss', config.url, ['key', 'OSSAccessKeyId', 'policy', 'signature', 'callback', 'file']],
  ['minio', `${settings.siteUrl}/zapi/minio/upload`, ['provider', 'file']],
])('%s: the form goes to its store with the fields in order', async (provider, url, fields) => {
  answer(replies);
  const percents: number[] = [];
  await expect(uploadFile(file, provider, undefined, (percent) => percents.push(percent))).resolves.toEqual(stored);
  expect(forms).toEqual([{ url, fields }]);
  // Percentages are rounded down: 333 of 1000 is 33.3 and is told as 33.
  expect(percents).toEqual([0, 33, 100]);
  expect(systemAlert).not.toHaveBeenCalled();
});

test('"default" is the store that the company chose', async () => {
  answer(replies);
  company.oss_default_provider = 'cos';
  await uploadFile(file, 'default');
  expect(calls[0]).toEqual(['get/oss/create_upload_config', { provider: 'cos', filename: 'car.jpg' }]);
});

// Each row breaks another step of the upload. A 204 counts as a refusal although it is a 2xx
// status, since `sendForm` accepts nothing but 200. The text of a network failure goes to the log,
// and the user sees the fallback message instead.
test.each<[what: string, provider: string, replies: Record<string, Reply>, sent: typeof sentAnswer, told: string]>([
  [
    'no configuration for want of a network',
    'cos',
    { 'get/oss/create_upload_config': { status: 'error', message: '网络错误: http://store TypeError' } },
    { status: 200, body: {} },
    '文件上传配置获取失败！',
  ],
  ['the store refuses', 'cos', replies, { status: 204, body: '' }, '文件上传失败！(204)'],
  [
    'the reply lacks the token',
    'qiniu',
    { 'post/pagestatic_admin/create_with_token': { status: 'success', object: { id: 7 } } },
    { status: 200, body: {} },
    '文件上传失败！',
  ],
  [
    'status 200 that says error',
    'minio',
    replies,
    { status: 200, body: { status: 'error', message: '空间已满' } },
    '空间已满',
  ],
  [
    'the record is not updated',
    'qiniu',
    { ...replies, 'post/pagestatic_admin/update_after_upload': { status: 'error' } },
    { status: 200, body: {} },
    '文件元数据更新失败！',
  ],
])('%s: told in one alert, and no file is answered', async (_what, provider, given, sent, told) => {
  answer(given);
  sentAnswer = sent;
  await expect(uploadFile(file, provider)).resolves.toBeUndefined();
  expect(jest.mocked(systemAlert).mock.calls).toEqual([[told]]);
});

test('an override may take an upload or leave it', async () => {
  answer(replies);
  // An answer of undefined still means that the override took the upload, so no form is sent;
  // false alone hands it on to the stores.
  setGlobalUploadFile(() => undefined);
  await expect(uploadFile(file)).resolves.toBeUndefined();
  expect(forms).toEqual([]);
  setGlobalUploadFile(async () => false as const);
  await expect(uploadFile(file)).resolves.toEqual(stored);
  // The override is a variable of the module and would be asked first in the tests below too.
  setGlobalUploadFile(undefined);
});

test('an upload that its page ends stops on its way, and nothing is told of it', async () => {
  answer(replies);
  const page = new AbortController();
  // The page aborts at the first progress event, so the form has gone out but the request rejects,
  // and `uploadFile` stays silent because the signal is aborted.
  await expect(uploadFile(file, 'cos', undefined, () => page.abort(), undefined, page.signal)).resolves.toBeUndefined();
  // With a signal aborted beforehand the configuration is still fetched, but `throwIfAborted`
  // rejects before a request is made, so `forms` keeps its single entry.
  await expect(uploadFile(file, 'cos', undefined, undefined, undefined, page.signal)).resolves.toBeUndefined();
  expect([forms.length, calls.map(([path]) => path).includes('post/oss/after_upload')]).toEqual([1, false]);
  expect(systemAlert).not.toHaveBeenCalled();
});

test('an upload may take long, but not stand still', async () => {
  jest.useFakeTimers();
  const request = { open() {}, send() {}, abort: () => request.onabort(), onabort() {}, upload: { onprogress() {} } };
  // A constructor that returns an object makes `new` yield that object, which leaves the handlers
  // within the test's reach. An arrow function could not be called with `new`.
  globalThis.XMLHttpRequest = function () {
    return request;
  } as never;
  const upload = fetchWithProgress('http://store');
  const hasFailed = jest.fn();
  // Attached before the timers move, since a rejection without a handler would be reported as
  // unhandled.
  upload.catch(hasFailed);
  // Five steps of 29 seconds make 145 in all, far beyond the limit of 30, but each progress event
  // starts the wait anew.
  for (let moved = 0; moved < 5; moved++) {
    await jest.advanceTimersByTimeAsync(29_000);
    request.upload.onprogress();
  }
  expect(hasFailed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(30_000);
  await expect(upload).rejects.toThrow('网络错误: http://store');
  jest.useRealTimers();
});
