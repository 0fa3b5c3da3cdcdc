/*
 * Declares the settings menu as data: groups of rows that name the page they stand for, with the
 * log-out row alone in the last. Two rows share `qorterms_detail` and are told apart by
 * `params.type`. A `module` is given wherever the page name doesn't start with `qorsts_`.
 */
import { defineMenu, logoutRow } from './defineMenu';

export default defineMenu({
  slug: 'app_usedcar-qorsts_settings',
  title: '设置',
  cards: [
    [
      { caption: '账号与安全', page: 'qoraccount_account', module: 'qoraccount', isForMembers: true },
      { caption: '隐私设置', page: 'qorsts_privacy', isForMembers: true },
    ],
    [
      { caption: '通知设置', page: 'qorsts_notify', isForMembers: true },
      { caption: '通用设置', page: 'qorsts_common' },
    ],
    [
      { caption: '帮助与反馈', page: 'qorhelp_helpcenter', module: 'qorhelp' },
      { caption: '服务协议', page: 'qorterms_detail', params: { type: 'service' }, module: 'qorterms' },
      { caption: '隐私条款', page: 'qorterms_detail', params: { type: 'privacy' }, module: 'qorterms' },
      { caption: '全部协议条款', page: 'qorterms_list', module: 'qorterms' },
      { caption: '申请注销', page: 'qorapplyd_apply', module: 'qorapplyd', isForMembers: true },
      { caption: '关于应用', page: 'qorsts_about' },
    ],
    [logoutRow],
  ],
});
