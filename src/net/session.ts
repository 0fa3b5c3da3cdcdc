import { appConfigBase } from '../config/appConfig';
import type { ZstoreState } from '../config/appData';
import { RELEASE_ID } from '../config/constants';
import { settings } from '../config/settings';
import { systemAlert } from '../platform/alert';
import { Api, clearRegisterPromiseCache, isNetworkFailure, type Reply } from './api';
import {
  deleteLoginData,
  getInstallation,
  isInstallation,
  setInstallation,
  setLogin,
  setZstoreState,
  type Installation,
} from './installation';
import { obeyBackend } from './loginEnd';
import { enableSaveLog } from './logStore';
import { promptUpdate } from './promptUpdate';
import { setCtransData } from './translations';

/** The platform's own company, whose installations are good for every tenant's app. */
const PLATFORM_COMPANY_ID = 500;
const SAVE_FAILED = '用户登录信息保存错误:';

function clearLoginData() {
  deleteLoginData();
  clearRegisterPromiseCache();
}

function takeInstallation(installation: unknown) {
  if (!isInstallation(installation)) {
    clearLoginData();
    return;
  }
  const { company_id, installation_id, siteuser_token } = installation;
  setInstallation({ company_id, installation_id, siteuser_token });
}

/** Rejects only when the device can't be registered; the start then tries again. */
export async function launch({ checkUpdate = true } = {}): Promise<void> {
  const companyId = appConfigBase.zstoreState.company.id;
  if (settings.ignoreLaunchCompanyIds.includes(companyId)) {
    console.log('launch:ignore_launch');
    return;
  }
  const installation = getInstallation();
  console.log('launch:currentInstallation', installation?.company_id, installation?.installation_id);
  if (installation && ![PLATFORM_COMPANY_ID, companyId].includes(installation.company_id)) clearLoginData();

  const { data } = await Api.fetch('post/darur/launch', { release_id: RELEASE_ID });
  if (data.status === 'error') {
    // The message of a dead network is an address and an error, for the log.
    const reason = isNetworkFailure(data) ? undefined : data.message || data.message_type;
    systemAlert(`应用启动失败: ${reason || '请检查网络连接'}`);
    return;
  }
  if (data.refresh_installation) obeyBackend(() => takeInstallation(data.installation));
  if (data.zstore_state) setZstoreState(data.zstore_state);
  if (data.ctrans_data) setCtransData(data.ctrans_data);
  if (checkUpdate && data.update_version) promptUpdate(data.update_version);
  if (data.release_channel === 'debug') enableSaveLog();
}

function storeLogin(installation: Installation, zstoreState: ZstoreState | undefined) {
  if (!setLogin(installation, zstoreState)) throw new Error('setInstallation');
}

/** Answers the backend's reply; whatever is not a complete login leaves the stored one as it was. */
export async function siteuserLogin(siteuser_token: string): Promise<Reply> {
  const ask = () => Api.fetch('post/darur/login_by_token', { siteuser_token });
  let { data } = await ask();
  // The code that has brought the token is used up, so one lost answer must not end the login.
  if (isNetworkFailure(data)) ({ data } = await ask());
  if (data.status === 'error') return data;
  if (data.status !== 'success' || !isInstallation(data.installation)) {
    return { status: 'error', message: '登录失败，请稍后重试' };
  }
  try {
    storeLogin(data.installation, data.zstore_state);
    return data;
  } catch (error) {
    return { status: 'error', message: `${SAVE_FAILED}${error}` };
  }
}

export function appuserLogin(installation: Installation, zstoreState: ZstoreState): void {
  try {
    if (!isInstallation(installation)) throw new Error('incomplete installation');
    storeLogin(installation, zstoreState);
  } catch (error) {
    throw new Error(`${SAVE_FAILED}${error}`, { cause: error });
  }
}

/** Goes on as a new device on which nobody is logged in. */
export async function reLaunch(): Promise<true> {
  clearLoginData();
  await launch({ checkUpdate: false });
  return true;
}

export async function siteuserLogout(): Promise<boolean> {
  const { data } = await Api.fetch('post/darur/logout', {});
  if (data.status !== 'success' || !isInstallation(data.installation)) {
    console.error('退出登录失败', data.status, data.message);
    return false;
  }
  console.log('退出登录成功', data.installation.installation_id);
  storeLogin(data.installation, data.zstore_state);
  return true;
}
