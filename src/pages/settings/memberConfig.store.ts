/*
 * Loads the member's configuration and saves it field by field, showing each change before the
 * backend has answered. A change goes to the page at once and then queues on the saves promise;
 * when its turn comes it enters held, and stored follows once the write succeeds. Loads wait for
 * the saves queued before them and are dropped if a change came in meanwhile.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { loadState, pageLoad, write, type LoadState } from '../common/behaviours';
import { createNewest } from '../common/behaviours/running';
import { recordOf, type DataRecord } from '../common/records';

/**
 * The templates expand to the field names that are sent, such as 'chat_privacy_type', 'hide_fans'
 * and 'receive_push_like'.
 */
export type ConfigField =
  | `${'comment' | 'chat'}_privacy_type`
  | `hide_${'follows' | 'fans'}`
  | 'is_personalization'
  | 'receive_push'
  | `receive_push_${'like' | 'star' | 'comment' | 'follow' | 'system'}`;

type ConfigValue = string | boolean;

type ConfigData = Partial<Record<ConfigField, ConfigValue>>;

interface MemberConfigState extends LoadState {
  isReady: boolean;
  memberConfig: DataRecord<ConfigData> | null;
}

interface Change {
  field: ConfigField;
  value: ConfigValue;
}

const initialState: MemberConfigState = { ...loadState, isReady: false, memberConfig: null };

/**
 * Merges the changed fields into a copy of the record on the page, which keeps its other
 * properties. Before a record is loaded there is nothing to merge into, so it does nothing.
 */
function show({ state: { memberConfig }, commit }: StoreContext<MemberConfigState>, changed: ConfigData) {
  if (!memberConfig) return;
  commit('setState', { 'state.memberConfig': { ...memberConfig, data: { ...memberConfig.data, ...changed } } });
}

export function memberConfigStore(vyk: DarurVykProxy) {
  /** What the backend has. */
  let stored: ConfigData = {};
  /** What the page holds, without the changes that still wait for their turn. */
  let held: ConfigData = {};
  /** Each save carries the whole record, so an earlier one must never arrive after a later one. */
  let saves = Promise.resolve();
  // Compared by identity, so that a failed save can tell whether its field has been changed again
  // since.
  const lastChanges = new Map<ConfigField, Change>();
  /** A load is overtaken by a later load, and by any change. */
  const newest = createNewest();

  async function save(context: StoreContext<MemberConfigState>, change: Change) {
    const { field, value } = change;
    // Put together when the save's turn comes, not at the tap, so it reflects how the earlier
    // saves ended. If setting hide_fans to true failed, a receive_push save queued behind it sends
    // hide_fans as it was before.
    const formData = (held = { ...held, [field]: value });
    try {
      const send = () => vyk.app.run('qoruser_config_web.update', { formData });
      if (await write(vyk, { send, success: '更新成功' })) stored = formData;
    } catch {
      // Only this field goes back, and the page follows only if no newer change of it is waiting.
      // As the error ends here, the saves chain stays unbroken; a rejection would skip the saves
      // queued behind it.
      held = { ...held, [field]: stored[field] };
      if (lastChanges.get(field) === change) show(context, { [field]: stored[field] });
    }
  }

  return defineStore(initialState, {
    ...pageLoad<MemberConfigState, 'loadMemberConfig'>(vyk, {
      flag: 'isReady',
      needsLogin: true,
      load: ({ dispatch }) => dispatch('loadMemberConfig'),
    }),

    async loadMemberConfig({ commit }) {
      // Taken before the wait, so that a change made while earlier saves still run already
      // overtakes this load. The wait itself lets the read see what those saves stored.
      const isNewest = newest.start();
      await saves;
      const config = recordOf<ConfigData>(await vyk.app.run('qoruser_config_web.get_create_member_config', {}));
      if (!config) throw new Error('The backend answered no configuration.');
      if (!isNewest()) return;
      // Both may share one object, because save replaces them and never writes into it.
      stored = held = { ...config.data };
      commit('setState', { 'state.memberConfig': config });
    },

    async updateMemberConfig(context, event: BoundEvent<{ eventData: ConfigField }, ConfigValue>) {
      const change = { field: event.context.eventData, value: event.data };
      // Called only to overtake loads under way, so its result is not needed. It has to come
      // before the save is queued, as a load could otherwise put the old value back.
      newest.start();
      lastChanges.set(change.field, change);
      show(context, { [change.field]: change.value });
      saves = saves.then(() => save(context, change));
      await saves;
    },
  });
}

export type MemberConfigProps = PageProps<typeof memberConfigStore>;
