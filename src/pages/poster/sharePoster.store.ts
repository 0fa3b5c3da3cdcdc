/*
 * Makes a share poster from a template, the route's parameters and the user's name and avatar.
 * Each show runs `init`, which loads templates and user side by side and then has `refreshImage`
 * draw the poster; a tap on a template marks it and draws anew. Saving and sharing work on the key
 * in `state.image`, which is null while there is no poster for the marked template. Failures end
 * in `hasFailed`, which the next `init` or tap clears.
 */
import { API_URL } from '../../config/constants';
import { settings } from '../../config/settings';
import type { PageProps } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import type { QueryOf } from '../../runtime/pageNames';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { granted, isConfirmed, newestOnly, onceAtATime, whileLoading } from '../common/behaviours';
import { logFailedLoad } from '../common/behaviours/running';
import { accountOf, listKwargs, listRecords, loadMember, STAFF_ORDER, type DataRecord } from '../common/records';
import type { MemberAccount } from '../common/records/member';

/**
 * Merges this route's parameters into the global table, from which `QueryOf` and `PageProxy` take
 * their types.
 */
declare global {
  interface RouteParams {
    qorshare_share: { title: string; image: string; href: string; vykapp_href: string; vyk_share: string };
  }
}

interface TemplateData {
  /** The thumbnail. */
  image?: string;
}

interface SharePosterState {
  items: DataRecord<TemplateData>[];
  /**
   * A position in `items`, so it has to be checked again whenever the list is replaced.
   */
  activeIndex: number;
  /** The poster's key. */
  image: string | null;
  siteuser: MemberAccount | null;
  shareData: Partial<ReturnType<typeof readShareData>>;
  /** The last attempt at a poster came to nothing. */
  hasFailed: boolean;
}

type Context = StoreContext<SharePosterState, 'refreshImage'>;

const initialState: SharePosterState = {
  items: [],
  activeIndex: 0,
  image: null,
  siteuser: null,
  shareData: {},
  hasFailed: false,
};

/** Senders encode their values once more than a route needs. One that did not, as in "5% off", means what it says. */
function decode(value = ''): string {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

/**
 * The defaults hang on `||`, so an empty parameter falls back just as a missing one does. For the
 * QR code the pattern cuts the API's address after its host, dropping any path. The link is
 * encoded again there, or its own "&" would end the `data` parameter.
 */
function readShareData(query: QueryOf<'qorshare_share'>) {
  const href = decode(query.href) || settings.shareLink;
  return {
    title: decode(query.title) || '分享标题',
    image: decode(query.image) || settings.shareImage,
    vykapp_href: decode(query.vykapp_href) || 'default-home',
    href,
    qrcode: `${API_URL.replace(/(\/\/[^/]+).*/, '$1')}/store/qrcode/?data=${encodeURIComponent(href)}`,
  };
}

/**
 * Leaves `image` alone, so a poster already on view survives a failed refresh.
 */
function fail({ commit }: StoreContext<SharePosterState>, error: unknown) {
  logFailedLoad(error);
  commit('setState', { 'state.hasFailed': true });
}

export function sharePosterStore(vyk: PageProxy<'qorshare_share'>) {
  // Kept outside the state, for as long as this store lives.
  let hasOpenedTarget = false;

  async function loadTemplates({ state, commit }: Context) {
    const kwargs = listKwargs({ limit: 20, order_by: STAFF_ORDER });
    const items = await listRecords<TemplateData>(vyk, 'qorshare_admin.list', kwargs);
    // The mark stays where it was if the new list reaches that far. With the fourth template
    // marked and two left, 3 < 2 fails and the mark returns to 0.
    const activeIndex = state.activeIndex < items.length ? state.activeIndex : 0;
    // Where another template has come to the marked place, the old poster is not its.
    const image = items[activeIndex]?.id === state.items[state.activeIndex]?.id ? state.image : null;
    commit('setState', { 'state.items': items, 'state.activeIndex': activeIndex, 'state.image': image });
    if (items.length > 0) return;
    // An empty list is no error of the call, so nothing is thrown and the failure has to be set by
    // hand.
    commit('setState', { 'state.hasFailed': true });
    await isConfirmed(vyk, '未找到模版，请前往管理界面初始化模版配置');
  }

  async function loadSiteuser({ commit }: Context) {
    const member = await loadMember(vyk);
    commit('setState', { 'state.siteuser': accountOf(member) });
  }

  const askToWait = () => vyk.showToast({ title: '请等待图片加载成功', icon: 'none', mask: true, duration: 1500 });

  return defineStore(initialState, {
    onShow({ dispatch }) {
      console.log('onShow', vyk.query);
      return dispatch('init');
    },

    async init(context) {
      // Not awaited, as nothing below depends on it, and skipped where there is no `wx`.
      void vyk.wx?.hideShareMenu({ menus: ['shareAppMessage', 'shareTimeline'] });
      const shareData = readShareData(vyk.query);
      context.commit('setState', { 'state.shareData': shareData, 'state.hasFailed': false });
      // Once only: going back from the target shows this page again.
      if (vyk.query.vyk_share === 'timeline' && !hasOpenedTarget) {
        // Set before leaving, so that the show on return finds it.
        hasOpenedTarget = true;
        vyk.goToHref(shareData.vykapp_href);
      }
      try {
        await Promise.all([loadTemplates(context), loadSiteuser(context)]);
        // Has to wait for both loads: the template comes from one, the nickname and avatar from
        // the other. If either fails, nothing is drawn.
        await context.dispatch('refreshImage');
      } catch (error) {
        fail(context, error);
      }
    },

    refreshImage: newestOnly(async (context: StoreContext<SharePosterState>) => {
      const { state, commit } = context;
      const { shareData, siteuser } = state;
      // Held across the call below, to compare with the template marked when the answer comes.
      const template = state.items[state.activeIndex];
      // Reached when the list is empty, which `loadTemplates` has already reported.
      if (!template) return;
      try {
        const reply = await vyk.app.run<{ object?: { key?: string } }>('qorshare_admin.get_image', {
          share__name: shareData.title,
          template_id: template.id,
          share__image: shareData.image,
          share__qrcode: shareData.qrcode,
          siteuser__avatar: siteuser?._display_avatar ?? settings.shareAvatar,
          siteuser__nickname: siteuser?._hide_mobile_nickname ?? '',
        });
        const { object: picture } = granted(reply);
        // The throw lands in the `catch` below, so a reply without a key is logged and shown like
        // a failed call.
        if (!picture?.key) throw new Error('The poster came without its picture.');
        // Compared by id and not by position, since the list may have been replaced in the
        // meantime.
        if (state.items[state.activeIndex]?.id === template.id) commit('setState', { 'state.image': picture.key });
      } catch (error) {
        fail(context, error);
      }
    }),

    async clickTemplate(
      { state, commit, dispatch }: Context,
      { context: { eventData: index } }: BoundEvent<{ eventData: number }>,
    ) {
      // The marked template without poster or failure is still being drawn, and another call would
      // gain nothing. Once the poster is there or has failed, a tap on the same template draws it
      // again.
      const isUnderWay = index === state.activeIndex && !state.image && !state.hasFailed;
      if (isUnderWay) return;
      // Clearing the image at once keeps the old template's poster from being saved or shared
      // under the new mark.
      commit('setState', { 'state.activeIndex': index, 'state.image': null, 'state.hasFailed': false });
      await dispatch('refreshImage');
    },

    savePhoto: onceAtATime(async ({ state: { image } }: Context) => {
      if (!image) return askToWait();
      const { errMsg } = await whileLoading(vyk, () => vyk.saveImageToPhotosAlbum({ filePath: image }));
      // Success is this exact text alone; an answer with any other message is told as a failure.
      if (errMsg !== 'saveImageToPhotosAlbum:ok') return vyk.alert('提示', '保存失败');
      vyk.showToast({ title: '保存成功', icon: 'success', duration: 1500 });
    }),

    async shareImageToWechat({ state }) {
      const bridge = vyk.app.DarurBridge;
      // Anything but a plain `true` counts as not installed. This is asked before the poster is
      // looked at, so a user without the app is not told to wait for a picture.
      if ((await bridge.call('isWXAppInstalled')) !== true) vyk.alert('提示', '请先安装微信 App');
      else if (!state.image) askToWait();
      else await bridge.share('shareImage', { imageUrl: qiniu(state.image), scene: 0 });
    },
  });
}

export type SharePosterProps = PageProps<typeof sharePosterStore>;
