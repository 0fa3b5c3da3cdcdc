/*
 * Holds the stores of the two pages on which a promoter shares a QR code. Both take the standing
 * actions and add one step: once the user is loaded, the address of a picture is built from the
 * user's id and committed as shareImage. They differ in savePhoto, which hands that address to the
 * album.
 */
import { getReleaseInfo } from '../../../config/appConfig';
import { settings } from '../../../config/settings';
import type { PageProps } from '../../../runtime/definePage';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type StoreContext } from '../../../runtime/store';
import { onceAtATime, readPappEntry, wait } from '../../common/behaviours';
import { standingActions, standingState, type StandingState } from './standing';

interface InvitationState extends StandingState {
  /** The address of the QR picture. */
  shareImage: string | null;
}

const initialState: InvitationState = { ...standingState, shareImage: null };

const RESULT_SHOWN_MS = 1000;

async function qrCodeAddress(vyk: DarurVykProxy, siteuserId: number): Promise<string> {
  const slug = await readPappEntry(vyk, 'pagetemplate.slug', '默认值');
  // The query stands before the "#", so pshop_id belongs to the address itself and not to the
  // route. For user 7 and slug demo the link ends in "?pshop_id=7#/app_demo-pshopsharetarget".
  const link = `${getReleaseInfo().pageUrl}?pshop_id=${siteuserId}#/app_${slug}-pshopsharetarget`;
  // Unencoded, the link's own "#" would end the query here and cut the route off the data.
  return `${settings.qrCodeUrl}?border=10&data=${encodeURIComponent(link)}`;
}

async function loadShareImage(vyk: DarurVykProxy, { commit }: StoreContext<InvitationState>, siteuserId?: number) {
  // Without a user the address goes back to null, so an earlier user's code doesn't stay on the
  // page.
  commit('setState', { 'state.shareImage': siteuserId ? await qrCodeAddress(vyk, siteuserId) : null });
}

const invitationActions = (vyk: DarurVykProxy) =>
  standingActions<InvitationState>(vyk, {
    afterMember: (context, siteuser) => loadShareImage(vyk, context, siteuser?.id),
  });

async function saveAndTell(vyk: DarurVykProxy, filePath: string | null): Promise<void> {
  const { errMsg } = await vyk.saveImageToPhotosAlbum({ filePath });
  const isSaved = errMsg === 'saveImageToPhotosAlbum:ok';
  vyk.showToast({ title: isSaved ? '保存成功' : '保存失败', icon: isSaved ? 'success' : 'error', duration: 1500 });
}

export const invitationStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...invitationActions(vyk),
    savePhoto: onceAtATime(async ({ state }: StoreContext<InvitationState>) => {
      if (!state.shareImage) return vyk.alert('提示', '请等待分享图片生成完成');
      void vyk.showLoading({ title: '', mask: false });
      try {
        await saveAndTell(vyk, state.shareImage);
        // The toast asks for 1500 ms, but hideLoading ends it after this wait, so it shows for
        // about a second.
        await wait(RESULT_SHOWN_MS);
      } finally {
        // It takes the result's toast with it.
        vyk.hideLoading();
      }
    }),
  });

export const posterStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...invitationActions(vyk),
    savePhoto: ({ state }) => saveAndTell(vyk, state.shareImage),
  });

export type PosterProps = PageProps<typeof posterStore>;
