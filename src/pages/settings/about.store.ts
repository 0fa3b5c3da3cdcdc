/*
 * Holds the state of the about page and answers its taps. Logo and names are taken from the
 * configuration when the store is built, while version and filing number are read from the release
 * info at each show. The update check asks the backend about the running release and ends in a
 * message, a market link or the update prompt.
 */
import { settings } from '../../config/settings';
import { promptUpdate } from '../../net/promptUpdate';
import { openWithSystem } from '../../platform/links';
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { onceAtATime } from '../common/behaviours';

interface InstallationDetail {
  update_version?: string;
  appsettings?: { package_name?: string };
  release?: { channel?: string };
}

const TAPS_FOR_CONSOLE = 10;

export function aboutStore(vyk: DarurVykProxy) {
  const { page, company } = vyk.config;
  const initialState = {
    logo: page.image,
    name: page.name || '应用',
    version: '1.0',
    companyName: company.name,
    clickCount: 0,
    icp: '',
  };
  const tell = (content: string) =>
    vyk.showModal({ title: '提示', content, showCancel: false, confirmText: '我知道了' });

  return defineStore(initialState, {
    onShow({ commit }) {
      const { releaseVersion, icp } = vyk.getReleaseInfo();
      commit('setState', { 'state.version': releaseVersion, 'state.icp': icp });
    },

    showZconsole({ state, commit }) {
      // Wraps on the tenth tap: (9 + 1) % 10 is 0, the one result that gets past the return below,
      // and the next ten taps count from there.
      const clickCount = (state.clickCount + 1) % TAPS_FOR_CONSOLE;
      commit('setState', { 'state.clickCount': clickCount });
      if (clickCount > 0) return;
      vyk.showZconsole(vyk);
      vyk.showToast({ title: '已开启调试', duration: 1500 });
    },

    async checkUpdate() {
      const release_id = vyk.getReleaseInfo().releaseId;
      const { data } = await vyk.fetch('post/darur/get_installation_detail', { release_id });
      // A reply without data becomes an empty object, so it ends in the first message below
      // instead of throwing here.
      const { update_version, appsettings, release } = (data ?? {}) as InstallationDetail;
      // Never the whole reply, which holds the user's token.
      console.log('checkUpdate', { update_version, appsettings, release });

      // The order matters: the market link needs appsettings for its package name, and any channel
      // but 'self', even a missing one, goes to the market before update_version is looked at.
      if (!appsettings) await tell('应用配置错误');
      else if (release?.channel !== 'self') await openWithSystem(`market://details?id=${appsettings.package_name}`);
      else if (update_version) promptUpdate(update_version);
      else await tell('已经是最新版本了');
    },

    checkICP: onceAtATime(() => openWithSystem(settings.icpLookupUrl)),
  });
}

export type AboutProps = PageProps<typeof aboutStore>;
