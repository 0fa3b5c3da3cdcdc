/*
 * Offers login, logout and app launch to pages, turning the logout result into a status with a
 * message.
 */
import { getLoginSiteuserId } from '../../net/installation';
import { siteuserLogin, siteuserLogout } from '../../net/session';

let launchCallback: (() => Promise<boolean>) | null = null;

export const setLaunchAppCallback = (callback: () => Promise<boolean>) => {
  launchCallback = callback;
};

export const login = {
  getLoginSiteuserId,
  loginByToken: siteuserLogin,
  async logout() {
    return (await siteuserLogout())
      ? { status: 'success', message: '退出登录成功' }
      : { status: 'error', message: '退出登录失败' };
  },
  // Answers a plain false, not a promise, until a callback is set.
  launchApp: (): Promise<boolean> | false => launchCallback?.() ?? false,
};
