/*
 * Loads the devices on which the account is logged in, names each for display and lets one be
 * logged out. Rows come through pagedList, whose toRow turns a flat backend record into the nested
 * form that the view reads. The id of the running installation is fetched separately and kept in
 * the state, where toRow compares it with each row.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { Success } from '../../runtime/refusal';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { oncePerRow, pagedList, pagedState, together, write, type PagedState } from '../common/behaviours';
import type { DataRecord } from '../common/records';

/** As the backend lists it. */
interface Installation {
  id: number;
  uuid: string;
  last_launch?: string;
  mobile_platform?: string;
  mobile_model?: string;
  system_info?: { deviceName?: string; model?: string; brand?: string; user_agent?: string } | null;
}

export type Device = DataRecord<{
  last_launch?: string;
  _display_name: string;
  _platform_name: 'App' | '小程序' | '网页';
  _is_current: boolean;
}>;

interface DevicesState extends PagedState<Device> {
  /** The one that this app runs as. */
  installation: { id: number } | null;
}

type Context = StoreContext<DevicesState, 'loadItems'>;

const initialState: DevicesState = { ...pagedState(20), installation: null };

/** Each client has described itself, so any part may be missing or no text. */
const known = (part: unknown) => (typeof part === 'string' && part) || '未知';

/**
 * The platform decides which fields are trusted to name the device, since each client reports
 * different ones. Anything other than 'darur' or 'vykapp', a missing platform included, is taken
 * for a web browser.
 */
function namesOf({ mobile_platform, mobile_model, system_info: info }: Installation) {
  if (mobile_platform === 'darur') {
    return { _display_name: `${known(mobile_model)}(${known(info?.deviceName)})`, _platform_name: 'App' } as const;
  }
  if (mobile_platform === 'vykapp') {
    // The first known makes sure there is text to split, the second catches a model that starts
    // with '<', whose first part is empty.
    const [model] = known(info?.model).split('<');
    return { _display_name: `${known(model)}(${known(info?.brand)})`, _platform_name: '小程序' } as const;
  }
  return { _display_name: known(info?.user_agent), _platform_name: '网页' } as const;
}

/**
 * The mark is worked out once, when the row is made. While installation is still null no row is
 * marked, and storing it later does not alter rows already made.
 */
const toRow = (listed: Installation, { installation }: DevicesState): Device => ({
  id: listed.id,
  uuid: listed.uuid,
  data: {
    ...namesOf(listed),
    last_launch: listed.last_launch,
    _is_current: installation !== null && installation.id === listed.id,
  },
});

export const devicesStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<DevicesState, 'loadInstallation', Installation>(vyk, {
      method: 'qoraccount_installation_web.list',
      isFlat: true,
      toRow,
      // Dispatched ahead of the rows because toRow needs the installation in the state.
      before: ({ dispatch }) => together(dispatch('loadInstallation')),
    }),

    async loadInstallation({ commit }) {
      const { data } = await vyk.fetch('post/darur/get_installation_detail', {});
      const { id } = (data?.installation ?? {}) as Partial<Installation>;
      // An answer without an id writes nothing, so an installation found earlier keeps its mark.
      if (id !== undefined) commit('setState', { 'state.installation': { id } });
    },

    clickItem: oncePerRow(
      ({ dispatch }: Context, { context: { eventData: device } }: BoundEvent<{ eventData: Device }>) =>
        write<Success & { object?: Installation | null }>(vyk, {
          confirm: '是否移除此设备？移除之后设备自动退出登录',
          send: () => vyk.app.run('qoraccount_installation_web.logout_installation', { id: device.id }),
          // Success alone is not enough: the reply must also carry an object, though an empty one
          // will do. A reply of success without object and message counts as refused and shows
          // 移除失败, the default of content.
          isDone: ({ status, object }) => status === 'success' && object,
          onRefused: (content = '移除失败') =>
            vyk.showModal({ title: '提示', content, showCancel: false, confirmText: '确定' }),
          success: '移除成功',
          reload: () => dispatch('loadItems'),
        }),
    ),
  });

export type DevicesProps = PageProps<typeof devicesStore>;
