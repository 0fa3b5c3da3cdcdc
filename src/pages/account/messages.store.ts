/*
 * Pages through the user's messages, opens one on a tap and marks one or all as read. The read
 * state is not changed locally: after a mark the list is loaded again, and the dots follow from
 * what the backend returns. Both actions are wrapped in onceAtATime, so their promises have to
 * last exactly as long as a further tap should be ignored.
 */
import type { PageProps } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { onceAtATime, pagedList, pagedState, together, write, type PagedState } from '../common/behaviours';
import type { DataRecord } from '../common/records';

export type Message = DataRecord<{
  name?: string;
  /** The whole text, shown in place of `name`. */
  description?: string;
  is_read?: boolean;
  _message_type_display?: string;
  vykhref?: string;
}>;

type MessagesState = PagedState<Message>;
type Context = StoreContext<MessagesState, 'loadItems'>;

const initialState: MessagesState = pagedState(10);

/**
 * An empty description falls through to the name as a missing one does: '' with the name '第1条'
 * gives '第1条'. With neither, the text is empty.
 */
export const textOf = ({ data }: Message): string => data.description || data.name || '';

export const messagesStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<MessagesState>(vyk, {
      method: 'qoruser_message_user.list',
      needsLogin: true,
      kwargs: () => ({ filters: {} }),
    }),

    readAll: onceAtATime(({ dispatch }: Context) =>
      write(vyk, {
        loading: {},
        send: () => vyk.app.run('qoruser_message_user.mark_all_read', {}),
        fallback: '操作失败',
        success: '标记成功',
        // A refused request leaves the list as it is; only success loads it again.
        reload: () => dispatch('loadItems'),
      }),
    ),

    clickItem: onceAtATime(
      async ({ dispatch }: Context, { context: { eventData: message } }: BoundEvent<{ eventData: Message }>) => {
        // The message opens at once, and also where its mark fails.
        const marked = together(vyk.app.run('qoruser_message_user.mark_read', { uuid: message.uuid, is_read: true }));
        const { vykhref } = message.data;
        // Following a link is not awaited, whereas the dialog is, so further taps are ignored for
        // as long as the dialog is open.
        if (vykhref) vyk.goToHref(vykhref, { redirectTo: false });
        else
          await vyk.showModal({
            title: '提示',
            content: textOf(message),
            showCancel: false,
            confirmText: '确定',
            confirmColor: colors.link,
          });
        // Another message can be opened before this one's dot has gone.
        void marked.then(() => dispatch('loadItems'));
      },
    ),
  });

export type MessagesProps = PageProps<typeof messagesStore>;
