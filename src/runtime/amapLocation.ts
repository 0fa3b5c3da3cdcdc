/*
 * Gets one position for a sign-in and returns it with a status. Only an undetermined permission
 * brings up the app's own question, and either kind of refusal there returns before the system is
 * asked. The position comes from locateWithAmap where there is one, else from locateWithDevice,
 * which gives its fix the same shape.
 */
import { MMKV_KEYS_APP } from '../config/keys';
import { translateFix } from '../net/location';
import { locateWithAmap, type AmapPosition } from '../platform/amap';
import { MMKVS } from '../platform/fastStore';
import { deviceLocation } from '../platform/location';
import type { AskModal } from './customModal';
import { askForLocation, type LocationQuestion } from './functions/location';

async function locateWithDevice(): Promise<AmapPosition> {
  const { coords, timestamp } = await translateFix(await deviceLocation.getCurrentPosition('highest'));
  return { location: { ...coords }, accuracy: coords.accuracy, timestamp };
}

/** One position on Chinese maps for a sign-in, after a question of its own whose refusal is remembered. */
export async function amapGetCurrentPositionSignIn(question: LocationQuestion = {}, ask?: AskModal) {
  // A permission that is already granted or denied skips the app's question and goes straight to
  // the system request below.
  if ((await deviceLocation.getPermission()) === 'undetermined') {
    const answer = await askForLocation(question, MMKV_KEYS_APP.rejectAmapGetLocation, ask);
    if (answer === 'refusedEarlier') {
      return {
        errMsg: 'getLocation:fail',
        status: 'error',
        message_type: 'rejectAmapGetLocation',
        message: '用户之前拒绝获取地理位置(rejectAmapGetLocation)',
      };
    }
    if (answer === 'refused') {
      return { status: 'error', message_type: 'modalCancel', message: '请授权获取地理位置权限(modalCancel)' };
    }
  }
  // As for `getLocation`: the system would ask a second time.
  if ((await deviceLocation.requestPermission()) !== 'granted') MMKVS.set(MMKV_KEYS_APP.rejectAmapGetLocation, 'true');
  try {
    const position = await (locateWithAmap ?? locateWithDevice)();
    console.log('amapGetCurrentPositionSignIn:success');
    return { ...position, status: 'success', message_type: 'success' };
  } catch (error) {
    console.warn('amapGetCurrentPositionSignIn:error', error);
    // Refusals of the app's question are returned, but a failed reading rejects. The error carries
    // the same status and message_type fields, so a caller can read both alike.
    throw Object.assign(new Error(String(error)), { status: 'error', message_type: 'exception' });
  }
}
