/*
 * Finds the app user of this installation, or has the backend create or update one from a WeChat
 * authorisation code and then logs that user in. Failures from the WeChat request onwards come
 * back as status 'error', while a rejected first request reaches the caller, since it is made
 * outside the try.
 */
import type { ZstoreState } from '../config/appData';
import { Api } from '../net/api';
import type { Installation } from '../net/installation';
import { appuserLogin } from '../net/session';
import { wechat } from '../platform/wechat';

/** Logs in as the WeChat app user. `isKnownEnough` takes one that the backend knows already, without asking WeChat. */
export async function getAppUser({ isKnownEnough }: { isKnownEnough: boolean }) {
  const { data: detail } = await Api.fetch('post/darur/get_installation_detail');
  if (detail.status === 'error') return detail;
  if (isKnownEnough && detail.status === 'success' && detail.appuser) return detail;
  try {
    const answer = await wechat.sendAuthRequest('snsapi_userinfo');
    console.log('getAppUser response', Boolean(answer.code));
    // The spread goes first, so that a status or message from WeChat can't replace these two.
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
