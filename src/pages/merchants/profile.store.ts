/*
 * Loads one merchant's record for its detail page and answers the taps made there. The load puts
 * the record in state.item, and the handlers read it from there when they run, so each has to cope
 * with the null that stands before the load. Starring is the one handler that writes to the
 * server; it then brings the state up to date by one of two callbacks. The others hand over to the
 * platform or to another page.
 */
import { settings } from '../../config/settings';
import type { PageProps } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { unlistedPage } from '../../runtime/pageNames';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { isGranted, loadState, onceAtATime, pageLoad, write, type LoadState } from '../common/behaviours';
import { addressOf, type GalleryEntry, type Merchant, type MerchantData } from '../common/products/merchant';
import { recordOf, type RecordReply } from '../common/records';

declare global {
  interface RouteParams {
    /**
     * Optional, because the load falls back to settings.sampleStore when the address carries no
     * uuid or an empty one.
     */
    qorstore_detail: { uuid?: string };
  }
}

interface ProfileState extends LoadState {
  /**
   * Named as the flag of pageLoad below, so the two names must change together.
   */
  ready: boolean;
  item: Merchant | null;
}

const initialState: ProfileState = { ...loadState, ready: false, item: null };

/**
 * Prefers the entry's own url and falls back to value when that is missing or empty. The slides
 * and viewBigImage share it, so that a tapped key equals one of the gallery's.
 */
export const enlargedOf = ({ value, data }: GalleryEntry) => data?.url || value;

export const profileStore = (vyk: PageProxy<'qorstore_detail'>) =>
  defineStore(initialState, {
    ...pageLoad<ProfileState>(vyk, {
      flag: 'ready',
      async load({ commit }) {
        const uuid = vyk.query.uuid || settings.sampleStore;
        const reply = await vyk.app.run<RecordReply<MerchantData>>('qorstore_web.detail', { uuid });
        // The result is not used, so a refused reply can keep the next line from running only by
        // throwing.
        isGranted(vyk, reply, '操作错误(action5)');
        commit('setState', { 'state.item': recordOf(reply) });
      },
    }),

    viewBigImage({ state }, { context: { eventData: tapped } }: BoundEvent<{ eventData?: string }>) {
      // Null item, missing images and an empty list all end as an empty gallery, and then the
      // tapped picture is shown alone. With entries a and b, where b has the url B, the keys are a
      // and B, and a tap on the second slide brings B.
      const gallery = state.item?.data.images?.map(enlargedOf) ?? [];
      const urls = (gallery.length ? gallery : [tapped]).map((key) => qiniu(key ?? ''));
      // Built by the same qiniu call as the list, so that current matches one of the urls.
      return vyk.previewImage({ urls, current: qiniu(tapped ?? '') });
    },

    toggleStar: onceAtATime(async ({ state: { item }, commitAt, dispatch }: StoreContext<ProfileState, 'retry'>) => {
      if (!item) return;
      // Fixed before the request, so that the value sent, the toast and the local flag agree. A
      // missing _isStar counts as not starred and gives true.
      const target_state = !item.data._isStar;
      await write(vyk, {
        send: () =>
          vyk.app.run('qorstar_star_web.submit', {
            name: item.data.name,
            // The backend fills the braces.
            vykhref: `app_{pappSlug}-qorstore_detail?uuid=${item.uuid}`,
            item_type: 'qorstore_store',
            item_uuid: item.uuid,
            target_state,
          }),
        fallback: '操作错误(action27)',
        success: target_state ? '收藏成功' : '取消收藏成功',
        // Runs the page load again, whereas next below changes just the flag in the record already
        // held.
        reload: () => dispatch('retry'),
        next: () => commitAt('state.item.data._isStar', target_state),
      });
    }),

    navigation({ state: { item } }) {
      const position = item?.data.position ?? '';
      // Longitude comes first. parseFloat also receives the index from map, and ignores it.
      const [longitude, latitude] = position.split(',').map(parseFloat);
      // One sum tests both numbers: "91.1,29.6" gives 120.7, while "91.1" leaves latitude
      // undefined and an empty position gives NaN, so both of those end in the toast.
      if (!item || !Number.isFinite(longitude + latitude)) {
        return vyk.showToast({ title: '商家未提供位置', icon: 'none' });
      }
      const { name } = item.data;
      const place = {
        longitudeLatitude: position,
        longitude,
        latitude,
        scale: 18,
        name,
        address: addressOf(item.data),
      };
      return vyk.asPromiseNoReject(vyk.wx.openLocation, place);
    },

    callMobile({ state }) {
      const number = state.item?.data.contact_mobile;
      return vyk.asPromiseNoReject(vyk.makePhoneCall, { phoneNumber: number, number });
    },

    gotoProd: ({ state }) =>
      vyk.app.goToPappUrl('qorprod_storedetail', { uuid: state.item?.uuid }, { redirectTo: false }),
    gotoSvc: ({ state }) =>
      vyk.app.goToPappUrl(unlistedPage('qorsvc_storedetail'), { uuid: state.item?.uuid }, { redirectTo: false }),
  });

export type ProfileProps = PageProps<typeof profileStore>;
