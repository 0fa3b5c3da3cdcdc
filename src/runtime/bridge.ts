import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { ZstoreState } from '../config/appData';
import { Api } from '../net/api';
import type { Installation } from '../net/installation';
import { appuserLogin, siteuserLogin } from '../net/session';
import { systemAlert } from '../platform/alert';
import { exitApp } from '../platform/exitApp';
import { openBrowser } from '../platform/links';
import { speech } from '../platform/speech';
import { wechat } from '../platform/wechat';
import { wifi } from '../platform/wifi';
import { amapGetCurrentPositionSignIn } from './amapLocation';
import type { LocationQuestion } from './functions/location';
import { pageStorage } from './functions/pageStorage';
import type { DarurVykAppProxy } from './proxy';
import { shareToWechat } from './shareToWechat';

/** What native pages ask of the device beyond the runtime functions; `call` reaches each operation by its name. */
export class DarurBridgeProxy {
  constructor(private readonly app: DarurVykAppProxy) {}

  async call(name: string, options: Record<string, unknown> = {}): Promise<any> {
    if (name.startsWith('_')) return undefined;
    const operation = (this as Record<string, any>)[name];
    if (typeof operation !== 'function' || !Object.hasOwn(DarurBridgeProxy.prototype, name) || name === 'constructor') {
      throw new Error(`DarurBridge has no operation "${name}".`);
    }
    return operation.call(this, options);
  }

  async echo<T>(value: T): Promise<T> {
    return value;
  }

  share(kind: string, options: Record<string, unknown>) {
    return shareToWechat(kind, options);
  }

  login(siteuserToken: string) {
    return siteuserLogin(siteuserToken);
  }

  clearStorage(): void {
    void pageStorage.clearStorage();
  }

  navigateBack(): void {
    this.app.vyk.navigateBack();
  }

  /** Always asks for the authorisation, also when an app user is known already. */
  async getAppUser() {
    const { data: detail } = await Api.fetch('post/darur/get_installation_detail');
    if (detail.status === 'error') return detail;
    try {
      const answer = await wechat.sendAuthRequest('snsapi_userinfo');
      console.log('getAppUser response', Boolean(answer.code));
      if (!answer.code) return { ...answer, status: 'error', message: '授权失败' };
      const { data } = await Api.fetch('post/wechat_app/update_or_create_appuser', { code: answer.code });
      console.log('getAppUser create', data.status);
      if (data.status === 'success') {
        appuserLogin(data.installation_store as Installation, data.zstore_state as ZstoreState);
      }
      return data;
    } catch (error) {
      console.error('getAppUser error', error);
      return { status: 'error', message: `授权失败$ ${error}` };
    }
  }

  async isWXAppInstalled() {
    return wechat.isWXAppInstalled();
  }

  async getPlatformOS() {
    return 'android';
  }

  async exitApp() {
    exitApp();
  }

  async openBrowserAsync({ url }: { url?: string }): Promise<void> {
    if (url) void openBrowser(url);
  }

  async wifiConnectToProtectedSSID(options: { SSID: string; password: string; isWEP?: boolean }) {
    return wifi.connect(options);
  }

  async wifiGetCurrentWifiSSID() {
    return wifi.currentSSID();
  }

  async amapGetCurrentPositionSignIn(question: LocationQuestion) {
    return amapGetCurrentPositionSignIn(question);
  }

  async ttsSpeak({ text, options }: { text: string; options?: object }) {
    try {
      return { status: 'success', result: await speech.speak(text, options) };
    } catch (error) {
      const code = (error as { code?: string }).code;
      if (code !== 'no_engine') systemAlert(`TTS 出现未知错误: ${error}`);
      return { status: 'error', code, message: String(error) };
    }
  }

  async ttsRemoveAllListeners() {
    speech.removeAllListeners();
  }

  async ttsVoices() {
    return speech.voices();
  }

  async ttsStop() {
    return speech.stop();
  }

  async activateKeepAwake() {
    await activateKeepAwakeAsync();
    return true;
  }

  async deactivateKeepAwake() {
    await deactivateKeepAwake();
    return true;
  }
}
