/*
 * Declares the account menu as plain data, which defineMenu draws and wires to the menu store.
 * None of its rows names a module, so showing it loads only the member, on whom the shared logout
 * row depends.
 */
import { colors } from '../../runtime/looks';
import { defineMenu, logoutRow } from './defineMenu';

export default defineMenu({
  slug: 'app_usedcar-qoraccount_account',
  title: '账号与安全',
  cards: [
    [
      { caption: '账号设置', page: 'qoraccount_settings' },
      { caption: '登录设备管理', page: 'qoraccount_installation' },
    ],
    [
      { caption: '绑定/解绑手机', page: 'qoraccount_bindmobile' },
      { caption: '重置密码', page: 'qoraccount_password' },
    ],
    [
      { caption: '选择语言', page: 'qorsts_lang' },
      { caption: '全部协议条款', page: 'qorterms_list' },
      { caption: '关于应用', page: 'qorsts_about' },
    ],
    [{ caption: '申请注销', page: 'qorapplyd_apply', color: colors.textMuted }],
    [logoutRow],
  ],
});
