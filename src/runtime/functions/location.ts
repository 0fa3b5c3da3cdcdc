import { MMKV_KEYS_APP } from '../../config/keys';
import { settings } from '../../config/settings';
import { translateFix } from '../../net/location';
import { buildParamsString } from '../../net/query';
import { MMKVS } from '../../platform/fastStore';
import { openBrowser } from '../../platform/links';
import { deviceLocation } from '../../platform/location';
import { askCustomModal, type AskModal } from '../customModal';
import { waitAtMost } from '../waitAtMost';

const FIX_LIMIT = 10_000;

const failures = {
  denied: '请授权获取地理位置权限(denied)',
  rejectGetLocation: '用户之前拒绝获取地理位置(rejectGetLocation)',
  modalCancel: '请授权获取地理位置权限(modalCancel)',
  requestMultipleFail: '请授权获取完整地理位置权限(requestMultipleFail)',
  timeout: '获取位置信息超时',
};

type Failure = keyof typeof failures | 'exception';

const fail = (message_type: Failure, message = failures[message_type as keyof typeof failures]) => ({
  errMsg: 'getLocation:fail',
  status: 'error' as const,
  message_type,
  message,
});

export interface LocationQuestion {
  beforeModalTitle?: string;
  beforeModalBody?: string;
}

interface GetLocationOptions extends LocationQuestion {
  /** "gcj02" for the point on Chinese maps; the device's own point otherwise. */
  type?: string;
  [ignored: string]: unknown;
}

/**
 * Explains why the position is wanted before the system asks for it. Only a press on "取消" is a refusal to be
 * remembered: the modal is also closed when its page is left.
 */
export async function askForLocation(
  { beforeModalTitle, beforeModalBody }: LocationQuestion,
  refusalKey: string,
  ask: AskModal = askCustomModal,
): Promise<'confirmed' | 'refused' | 'refusedEarlier'> {
  if (MMKVS.getString(refusalKey) === 'true') return 'refusedEarlier';
  const answer = await ask({
    title: beforeModalTitle || '权限使用说明',
    content: beforeModalBody || '是否允许申请地理位置权限用于查找附近的门店？',
    cancelText: '取消',
    confirmText: '允许',
  });
  if (answer === 'cancel') MMKVS.set(refusalKey, 'true');
  return answer === 'confirm' ? 'confirmed' : 'refused';
}

/** Leads the user through the questions; answers what stopped it, or nothing once the position may be read. */
async function obtainPermission(question: LocationQuestion, ask?: AskModal): Promise<Failure | undefined> {
  const permission = await deviceLocation.getPermission();
  if (permission === 'denied') return 'denied';
  if (permission === 'undetermined') {
    const answer = await askForLocation(question, MMKV_KEYS_APP.rejectGetLocation, ask);
    if (answer === 'refusedEarlier') return 'rejectGetLocation';
    if (answer === 'refused') return 'modalCancel';
  }
  if ((await deviceLocation.requestPermission()) === 'granted') return undefined;
  // The system would ask a second time.
  MMKVS.set(MMKV_KEYS_APP.rejectGetLocation, 'true');
  return 'requestMultipleFail';
}

async function getLocation(options: GetLocationOptions = {}, ask?: AskModal) {
  try {
    const failure = await obtainPermission(options, ask);
    if (failure) return fail(failure);
    const fix = await waitAtMost(FIX_LIMIT, deviceLocation.getCurrentPosition());
    if (!fix?.coords) return fail('timeout');
    const { coords } = options.type === 'gcj02' ? await translateFix(fix) : fix;
    const { accuracy, latitude, longitude, speed } = coords;
    return {
      errMsg: 'getLocation:ok',
      status: 'success' as const,
      message_type: 'success',
      accuracy,
      horizontalAccuracy: accuracy,
      latitude,
      longitude,
      speed,
    };
  } catch (error) {
    console.warn('getLocation:error', error);
    return fail('exception', String(error));
  }
}

interface Place {
  latitude: number | string;
  longitude: number | string;
  name?: string;
  [ignored: string]: unknown;
}

export const location = {
  getLocation,
  /** Shows the point on the map service's page. */
  openLocation({ latitude, longitude, name }: Place) {
    const url = `${settings.mapWebUrl}?${buildParamsString({ q: `${latitude},${longitude}`, name: name || '查看位置' })}`;
    console.log('openLocation:url', url);
    void openBrowser(url);
    return { errMsg: 'openLocation:ok' };
  },
};
