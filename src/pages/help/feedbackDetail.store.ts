/*
 * Holds one feedback, found by the uuid in the page's query, and lets the user close it or look at
 * its pictures. pageLoad wraps `load` with the loading state and a retry, and closing a feedback
 * uses that same retry to read the record again.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { existing, loadState, onceAtATime, pageLoad, takeLocal, write, type LoadState } from '../common/behaviours';
import { previewPictures } from '../common/pictures';
import { recordLoader } from './recordLoader';
import { feedbackSource, type Feedback } from './records';

declare global {
  interface RouteParams {
    qorhelp_feedbackdetail: { uuid: string };
  }
}

interface FeedbackDetailState extends LoadState {
  ready: boolean;
  item: Feedback | null;
}

const initialState: FeedbackDetailState = { ...loadState, ready: false, item: null };

export function feedbackDetailStore(vyk: PageProxy<'qorhelp_feedbackdetail'>) {
  // Made once per store, so first load and retries share it. It gets the local key under which the
  // feedback list stores its replies.
  const loadItem = recordLoader(vyk, feedbackSource.method, () => takeLocal(vyk, feedbackSource.local));
  const loading = pageLoad<FeedbackDetailState>(vyk, {
    flag: 'ready',
    needsLogin: true,
    pause: 0,
    async load({ commit }) {
      const { uuid } = vyk.query;
      // Without a uuid nothing is requested, and the empty value goes to `existing` in place of a
      // record.
      commit('setState', { 'state.item': existing(uuid && (await loadItem(uuid))) });
    },
  });

  return defineStore(initialState, {
    ...loading,

    userMarkClosed: onceAtATime((context: StoreContext<FeedbackDetailState>) =>
      write(vyk, {
        confirm: '是否确定关闭反馈？',
        // The uuid is looked up inside `send`, so when the request goes out and not when the
        // button is tapped.
        send: () => vyk.app.run('qorhelp_feedback_web.user_mark_closed', { uuid: context.state.item?.uuid }),
        success: '关闭成功',
        // This call is why the result of pageLoad is kept in a constant instead of being spread
        // directly.
        reload: () => loading.retry(context),
      }),
    ),

    clickImage: ({ state }, { data: key }: { data: string }) =>
      previewPictures(vyk, state.item?.data.images ?? [], key),

    back: () => vyk.navigateBack(),
  });
}

export type FeedbackDetailProps = PageProps<typeof feedbackDetailStore>;
