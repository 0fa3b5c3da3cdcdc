/*
 * Launches the app against the backend and tries again when that fails. A single attempt turns its
 * errors into false, and the forced launch repeats it until it succeeds or the retries are used
 * up. A failed WeChat registration is only logged, so it never costs an attempt.
 */
import { settings } from '../config/settings';
import { sendAnalyticsEventStart } from '../net/analytics';
import { launch } from '../net/session';
import { wechat } from '../platform/wechat';

const RETRY_DELAY = 1000;
const MOST_RETRIES = 10;

export const NO_NETWORK = '请授予网络权限或者检查网络连接';

export async function setUpWeChat(): Promise<void> {
  const { wechatAppId, wechatUniversalLink } = settings;
  if (!wechatUniversalLink.startsWith('http')) return;
  try {
    console.log(`WeChat.registerApp appid=${wechatAppId} universalLinks=${wechatUniversalLink}`);
    await wechat.registerApp(wechatAppId, wechatUniversalLink);
    console.log('WeChat.registerApp success');
  } catch (error) {
    console.warn('WeChat.registerApp', error);
  }
}

/** One attempt to launch against the backend. */
export async function launchApp(): Promise<boolean> {
  const start = Date.now();
  console.log('launchApp: start');
  try {
    await launch();
    await setUpWeChat();
    sendAnalyticsEventStart();
    console.log('launchApp: success took:', Date.now() - start, 'ms');
    return true;
  } catch (error) {
    console.log('launchApp: error', error);
    return false;
  }
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

let isRunning = false;

/** Launches until an attempt succeeds; answers false at once while another forced launch is on its way. */
export async function forceLaunchApp(): Promise<boolean> {
  if (isRunning) return false;
  isRunning = true;
  try {
    // The count rises after the wait and is compared with `>`, so there are eleven attempts: the
    // first and ten retries. The eleventh failure makes it 11, which throws after one more wait.
    for (let retries = 0; ;) {
      if (await launchApp()) return true;
      await wait(RETRY_DELAY);
      console.log('launchApp: retry count', ++retries);
      if (retries > MOST_RETRIES) throw new Error(NO_NETWORK);
    }
  } finally {
    // Also reached by the throw, so that a later call can try again.
    isRunning = false;
  }
}
