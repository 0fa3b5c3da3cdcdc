import { StatusBar } from 'react-native';
import { asyncGetRootUrl, asyncSetRootUrl } from '../config/appConfig';
import { EVENT_TO_WEBVIEW, globalEvents } from '../net/globals';
import { translateLocationToGcj02, type NotifyOption } from '../net/location';
import { isWebAddress } from '../net/webAddress';
import { locationService, type Coordinates } from '../platform/location';
import { Printer } from '../platform/printer';
import { speech, type SpeechEvent, type SpeechStage } from '../platform/speech';
import { amapGetCurrentPositionSignIn } from '../runtime/amapLocation';
import { getAppUser } from '../runtime/appUser';
import { runCcode, type CcodeIdentity } from '../runtime/ccode';
import { deviceOperations } from '../runtime/deviceOperations';
import { pageStorage } from '../runtime/functions/pageStorage';
import { Geolocation, positionProvider } from '../runtime/geolocation';
import { ModalManager } from '../runtime/modalStack/ModalManager';
import { tabbarBadgeStore } from '../runtime/navigationStores';
import { runtimeApi } from '../runtime/runtimeApi';
import { requestAndroidPermission } from './androidPermissions';
import { InnerAudioContext, playAudio } from './audio';
import { executeScript } from './executeScript';
import { miniStorage, NULL } from './miniStorage';
import { tcpOperations } from './tcpClient';
import { deprecate, impl, type WxCallbacks, type WxResult } from './wxMimic';

const POSITION_OPTIONS = { timeout: 10_000, maximumAge: 1_440_000, enableHighAccuracy: false };

/** An operation by its name; what every object has, such as "constructor", is none. */
function operationOf(owner: object, name: string): (...args: unknown[]) => unknown {
  const operation = Object.hasOwn(owner, name) ? (owner as Record<string, unknown>)[name] : undefined;
  if (typeof operation !== 'function') throw new Error(`没有方法 ${name}`);
  return operation as (...args: unknown[]) => unknown;
}

const storage = {
  // Shared with native pages. A web page may keep entries of its own there, too, which no type knows.
  vykGetStorage: ({ key }: { key: string }) => pageStorage.getStorage(key as keyof PageStorage),
  vykSetStorage: async ({ key, value }: { key: string; value?: unknown }) =>
    void (await pageStorage.setStorage(key as keyof PageStorage, value as never)),
  multiGetStorage: async ({ keys }: { keys?: string[] }) => (keys?.length ? pageStorage.multiGetStorage(keys) : []),

  setStorage: (options: WxCallbacks & { key: string; data?: unknown }) =>
    impl('setStorage', options, () => miniStorage.setItemSync(options.key, options.data)),
  setStorageSync: miniStorage.setItemSync,
  removeStorage: (options: WxCallbacks & { key: string }) =>
    impl('removeStorage', options, () => miniStorage.removeItemSync(options.key)),
  removeStorageSync: miniStorage.removeItemSync,
  getStorage: (options: WxCallbacks & { key: string }) =>
    impl('getStorage', options, (result) => {
      const data = miniStorage.getItemSync(options.key);
      if (data === NULL) throw new Error('data not found');
      result.data = data ?? '';
    }),
  getStorageSync(key: string) {
    const data = miniStorage.getItemSync(key);
    return data === NULL ? '' : (data ?? '');
  },
  getStorageInfo: (options: WxCallbacks = {}) =>
    impl('getStorageInfo', options, (result) => void Object.assign(result, miniStorage.infoSync())),
  getStorageInfoSync: miniStorage.infoSync,
  clearStorage: (options: WxCallbacks = {}) => impl('clearStorage', options, miniStorage.clearSync),
  clearStorageSync: miniStorage.clearSync,
};

async function getPosition(type?: string): Promise<Partial<Coordinates>> {
  const coords = await new Promise<Coordinates>((resolve, reject) => {
    void Geolocation.getCurrentPosition(resolve, (reason) => reject(new Error(reason)), POSITION_OPTIONS);
  });
  if (type !== 'gcj02') return coords;
  const [latitude, longitude] = await translateLocationToGcj02([coords.latitude, coords.longitude]);
  return { ...coords, latitude, longitude };
}

async function startLocationUpdate(options: WxCallbacks = {}) {
  Geolocation.startWatch();
  options.success?.({});
  options.complete?.({});
}

const positions = {
  startLocationUpdate,
  startLocationUpdateBackground: startLocationUpdate,
  stopLocationUpdate: () => Geolocation.stopWatch(),
  onLocationChange: (callback: unknown, options?: NotifyOption) => Geolocation.onLocationChange(callback, options),
  getLocation: (options: WxCallbacks & { type?: string }) =>
    impl('getLocation', options, async (result) => void Object.assign(result, await getPosition(options.type))),
  callLocationService: async ({ apiName, options }: { apiName: string; options?: unknown }) =>
    operationOf(locationService, apiName)(...(options === undefined ? [] : [options])),
  async callGeolocation({ apiName, options }: { apiName: string; options?: object }) {
    if (apiName !== 'getCurrentPosition') return undefined;
    return new Promise((resolve) =>
      positionProvider.getCurrentPosition(
        resolve,
        (reason) => resolve({ status: 'error', error: String(reason) }),
        options,
      ),
    );
  },
  amapGetCurrentPositionSignIn: () => amapGetCurrentPositionSignIn(),
};

async function callPackagePrinter({ method, args = [] }: { method: string; args?: unknown[] }) {
  try {
    if (!['show', 'getBondedDevices', 'print'].includes(method)) {
      return { status: 'error', message: `非法的方法: ${method}` };
    }
    if (!Printer) throw new Error('Printer module is not part of this build');
    const printer = Printer;
    if (method === 'getBondedDevices') {
      const names = await new Promise((resolve) => printer.getBondedDevices(resolve));
      return { status: 'success', names };
    }
    if (method === 'print') {
      return await new Promise((resolve) =>
        printer.print(args[0], args[1], (status, message) => resolve({ status, message })),
      );
    }
    printer.show(args[0], args[1]);
    return { status: 'success' };
  } catch (error) {
    return { status: 'error', message: `执行失败: ${error}` };
  }
}

const tellSpeechEvent = (stage: SpeechStage, event: SpeechEvent) =>
  globalEvents.emit(EVENT_TO_WEBVIEW, { type: `tts:${stage}`, data: event });

const nothing = async () => {};

/**
 * What web pages may use of this device. Some operations answer a value, others, in the mini-program style, through
 * the callbacks in their options.
 */
export const wx = {
  ...deviceOperations,
  ...storage,
  ...positions,
  ...tcpOperations,

  async call(name: string, argument?: unknown): Promise<unknown> {
    if (name.startsWith('_')) return undefined;
    return operationOf(wx, name)(argument || {});
  },

  /** Calls a mini-program operation; `reply` gets what it hands to one of its callbacks. */
  callFromWebview(name: string, options: object | undefined, reply: (result: WxResult) => void): void {
    if (name.startsWith('_')) return;
    void operationOf(wx, name)({ ...options, success: reply, fail: reply });
  },

  asPromise: (call: (options: object) => void, options: WxCallbacks = {}) =>
    new Promise((resolve, reject) =>
      call({
        ...options,
        success: (result: WxResult) => {
          options.success?.(result);
          resolve(result);
        },
        fail: (result: WxResult) => {
          options.fail?.(result);
          reject(result);
        },
      }),
    ),

  /** Calls one of the runtime functions that native pages have. */
  async callVykRuntime({ apiName, option }: { apiName: string; option?: unknown }) {
    console.log('callVykRuntime', apiName);
    return operationOf(runtimeApi, apiName)(option);
  },

  /** Calls a backend method as a native page's `run` does; its answer comes in `result`. */
  async run({ name, kwargs, identity }: { name: string; kwargs?: Record<string, unknown>; identity: CcodeIdentity }) {
    return { result: await runCcode(() => identity, name, kwargs) };
  },

  getAppUser: () => getAppUser({ isKnownEnough: true }),
  getRootConfig: () => ({ rootUrl: asyncGetRootUrl() }),

  /** Moves the app to another backend for good, so an address that can't be one is not taken. */
  setRootConfig({ rootUrl }: { rootUrl?: string } = {}) {
    console.log('setRootConfig', rootUrl);
    if (isWebAddress(rootUrl)) {
      const { origin, pathname } = new URL(rootUrl);
      asyncSetRootUrl((origin + pathname).replace(/\/+$/, ''));
    }
    return wx.getRootConfig();
  },

  async ttsSpeak(options: Parameters<typeof deviceOperations.ttsSpeak>[0]) {
    speech.addListener(tellSpeechEvent);
    return deviceOperations.ttsSpeak(options);
  },

  requestAndroidPermission,
  playAudio,
  StatusBarSetHidden: async (isHidden: unknown) => StatusBar.setHidden(Boolean(isHidden)),
  callPackagePrinter,
  executeScript: (script: Parameters<typeof executeScript>[0]) => executeScript(script, wx),
  startListernHost: nothing,

  showToast: (options: WxCallbacks & Parameters<typeof ModalManager.showToast>[0] = {}) =>
    impl('showToast', options, () => ModalManager.showToast(options)),
  showLoading: (options: WxCallbacks & Parameters<typeof ModalManager.showLoading>[0] = {}) =>
    impl('showLoading', options, () => ModalManager.showLoading(options)),
  hideToast: (options: WxCallbacks = {}) => impl('hideToast', options, () => ModalManager.hideToast()),
  hideLoading: (options: WxCallbacks = {}) => impl('hideLoading', options, () => ModalManager.hideLoading()),
  async showModal(options: Parameters<typeof runtimeApi.showModal>[0] & WxCallbacks) {
    const result = { ...(await runtimeApi.showModal(options)) };
    options.success?.(result);
    options.complete?.(result);
  },
  showActionSheet: nothing,

  openLocation: nothing,
  chooseLocation: nothing,
  saveVideoToPhotoAlbum: nothing,
  createVideoContext: nothing,
  chooseVide: nothing,
  chooseMedia: nothing,

  stopVoice: (options: WxCallbacks = {}) => deprecate('stopVoice', options),
  playVoice: (options: WxCallbacks = {}) => deprecate('playVoice', options),
  pauseVoice: (options: WxCallbacks = {}) => deprecate('pauseVoice', options),
  setInnerAudioOption: (options: WxCallbacks & { obeyMuteSwitch?: boolean } = {}) =>
    impl('setInnerAudioOption', options, () => {
      InnerAudioContext.options.obeyMuteSwitch = options.obeyMuteSwitch ?? true;
    }),
  getAvailableAudioSource: (options: WxCallbacks = {}) =>
    impl('getAvailableAudioSource', options, (result) => void (result.audioSources = ['auto'])),
  createAudioContext() {
    console.warn('[deprecated]', 'createAudioContext');
    return new InnerAudioContext();
  },
  createInnerAudioContext: () => new InnerAudioContext(),

  setTabBarBadge: async (badge: { index?: number; text?: string } = {}) => tabbarBadgeStore.setTabbarBadges(badge),
  removeTabBarBadge: async ({ index }: { index?: number } = {}) => tabbarBadgeStore.setTabbarBadges({ index }),
};
