/*
 * Holds the device operations as a plain table, which the bridge mixes into its class and looks up
 * by key. Renaming a key therefore changes what callers must ask for. The functions take at most
 * one options object and none of them uses `this`.
 */
import { systemAlert } from '../platform/alert';
import { exitApp } from '../platform/exitApp';
import { activateKeepAwakeAsync, deactivateKeepAwake } from '../platform/keepAwake';
import { openBrowser } from '../platform/links';
import { speech } from '../platform/speech';
import { wechat } from '../platform/wechat';
import { wifi } from '../platform/wifi';

/** What native and web pages alike may ask of the device, beyond the runtime functions. */
export const deviceOperations = {
  isWXAppInstalled: () => wechat.isWXAppInstalled(),
  getPlatformOS: async () => 'android',
  exitApp: async () => exitApp(),
  async openBrowserAsync({ url }: { url?: string }): Promise<void> {
    if (url) void openBrowser(url);
  },
  wifiConnectToProtectedSSID: (options: { SSID: string; password: string; isWEP?: boolean }) => wifi.connect(options),
  wifiGetCurrentWifiSSID: () => wifi.currentSSID(),
  // A failure is answered as a reply with status "error" instead of a rejection, so callers have
  // to look at the status. A missing engine is left to them, while any other error also raises an
  // alert.
  async ttsSpeak({ text, options }: { text: string; options?: object }) {
    try {
      return { status: 'success', result: await speech.speak(text, options) };
    } catch (error) {
      const code = (error as { code?: string }).code;
      if (code !== 'no_engine') systemAlert(`TTS 出现未知错误: ${error}`);
      return { status: 'error', code, message: String(error) };
    }
  },
  ttsRemoveAllListeners: async () => speech.removeAllListeners(),
  ttsVoices: () => speech.voices(),
  ttsStop: () => speech.stop(),
  async activateKeepAwake() {
    await activateKeepAwakeAsync();
    return true;
  },
  async deactivateKeepAwake() {
    await deactivateKeepAwake();
    return true;
  },
};
