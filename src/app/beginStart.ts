// Comes first: it sets up what all other modules rely on, the fetching of code among it.
import 'expo';
import { MMKV_KEYS_APP } from '../config/keys';
import { appSettings } from '../config/release';
import { onLoginEnd, onLoginRefused } from '../net/loginEnd';
import { MMKVS } from '../platform/fastStore';
import { showNotice } from '../runtime/toasts';
import { forgetPerson } from './forgetPerson';
import { forceLaunchApp } from './launchApp';

// Before any launch, which may find the stored login refused.
onLoginEnd(forgetPerson);
onLoginRefused(() => showNotice('登录已失效，请重新登录'));

const { forceAgreeAgreement, disableAutoLaunch } = appSettings.data.launchStyle ?? {};

export const isAgreed = () =>
  Boolean(forceAgreeAgreement) || MMKVS.getString(MMKV_KEYS_APP.isAgreeAgreement) === 'true';

export const loadLaunchedApp = () => import('./LaunchedApp');

let begun: Promise<boolean> | null = null;

/** Sets off what takes longest before the first view is drawn: fetching the app's code, and the launch. */
export function beginStart(): void {
  // Who needs the code asks again for it, and hears of a failure then.
  loadLaunchedApp().catch(() => {});
  if (disableAutoLaunch || !isAgreed()) return;
  begun = forceLaunchApp();
  begun.catch(() => {});
}

/** Answers the launch that has begun, or begins one. */
export function launchOnce(): Promise<boolean> {
  if (disableAutoLaunch) return Promise.resolve(true);
  const launch = begun ?? forceLaunchApp();
  begun = null;
  return launch;
}
