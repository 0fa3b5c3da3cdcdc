/*
 * Holds the state and actions of the form that makes or edits an address. On load it fetches the
 * stored address, if the route names one, and finds out whether pasted text can be recognised.
 * Inputs, the region picker and recognition all write into formData, which a save checks and sends
 * whole. The item decides between update and create, so it must be loaded before a save.
 * Recognition runs after a pause in typing and drops the results of runs that a later change has
 * overtaken.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views';
import type { Area } from '../../widgets/region/areaTree';
import type { RegionValue } from '../../widgets/region/regionValue';
import type { Address, AddressData } from '../common/addresses/address';
import {
  isGranted,
  isRefusal,
  loadState,
  onceAtATime,
  pageLoad,
  passesChecks,
  together,
  wait,
  write,
  type LoadState,
} from '../common/behaviours';
import { createNewest } from '../common/behaviours/running';
import { listRecords, readModules, resourceUriOf } from '../common/records';
import { fillForm, recognisedRegion, storedRegion, type Recognised } from './recognition';

declare global {
  interface RouteParams {
    qoraddress_edit: { addressbook_uuid: string };
  }
}

interface Tag {
  id: number;
  name: string;
}

interface AddressEditorState extends LoadState {
  ready: boolean;
  /** Null while a new address is made. */
  item: Address | null;
  /**
   * Sent whole by a save, including fields that have no input on the form, such as sex and
   * position.
   */
  formData: AddressData;
  /** What stands in the paste box. */
  text: string;
  showPasteText: boolean;
  tags: Tag[];
  /**
   * What the picker shows. It is kept apart from formData, whose address and adcode are what gets
   * saved.
   */
  adBindValue: RegionValue | null;
  adcodeTree: Area[] | null;
  /**
   * Goes false for a moment to unmount the picker, so that it comes back with a new value.
   */
  showAdcodeEdit: boolean;
}

/**
 * Doubles as the blank form of a new address, since loadItem then changes nothing.
 */
const initialState: AddressEditorState = {
  ...loadState,
  ready: false,
  item: null,
  formData: {
    siteuser_id: null,
    position: '121.317149,31.148362',
    address: '',
    detail: '',
    name: '',
    mobile: '',
    sex: 'secret',
    is_default: false,
    tag: '',
    adcode: '',
    _resource_uri: resourceUriOf('qoraddress_address'),
  },
  text: '',
  showPasteText: false,
  tags: ['家', '公司', '学校'].map((name, id) => ({ id, name })),
  adBindValue: null,
  adcodeTree: null,
  showAdcodeEdit: true,
};

/**
 * Three digits from the listed prefixes and eight more, with nothing around them: 139 and 150 are
 * accepted, 142 and 154 are not.
 */
const MOBILE = /^(13[0-9]|14[01456879]|15[0-35-9]|16[2567]|17[0-8]|18[0-9]|19[0-35-9])\d{8}$/;

export function addressEditorStore(vyk: PageProxy<'qoraddress_edit'>) {
  // Created once per store, so that the recognition runs of one page can tell which of them is the
  // latest.
  const pastes = createNewest();
  const toast = (title: string, duration = 1500) => vyk.showToast({ title, duration });
  // The loader is handed out as onLoad and not as onShow, so coming back to the page does not load
  // the stored address over what was typed. A failure of loadItem fails the load, while the two
  // side requests may fail without keeping the form from opening.
  const { onShow: onLoad, retry } = pageLoad<AddressEditorState, 'loadItem' | 'checkRecognition' | 'loadAreaTree'>(
    vyk,
    {
      flag: 'ready',
      // The form works without the paste box, and the picker can fetch a tree by itself.
      load: ({ dispatch }) =>
        Promise.all([dispatch('loadItem'), together(dispatch('checkRecognition'), dispatch('loadAreaTree'))]),
    },
  );

  return defineStore(initialState, {
    onLoad,
    retry,

    async loadItem({ commit }) {
      const uuid = vyk.query.addressbook_uuid;
      // Without a uuid, or when no record matches it, item stays null and the form stays blank, so
      // a save creates an address.
      if (!uuid) return;
      const kwargs = { limit: 1, offset: 0, filters: { uuid } };
      const [item] = await listRecords<AddressData>(vyk, 'qoraddress_address_web.list', kwargs);
      if (!item) return;
      commit('setState', {
        'state.item': item,
        'state.formData': item.data,
        'state.adBindValue': item.data.address ? storedRegion(item.data) : null,
      });
    },

    // The paste box needs two things: the module must be present, and its configuration call must
    // not be refused. An error in either request leaves the box hidden, as it starts out.
    async checkRecognition({ commit }) {
      const modules = await readModules<'qorbaidu'>(vyk);
      if (!modules.qorbaidu) return;
      commit('setState', {
        'state.showPasteText': !isRefusal(await vyk.app.run('qorbaidu_secret._baidu_aip_config', {})),
      });
    },

    async loadAreaTree({ commit }) {
      const { data } = await vyk.fetch('post/ptools/get_area_data', { type: 'area_tree_legacy' });
      // A reply without a list leaves the tree null instead of handing the picker something that
      // it cannot walk.
      if (Array.isArray(data.object)) commit('setState', { 'state.adcodeTree': data.object as Area[] });
    },

    handleChange({ commitAt }, { context, data }: BoundEvent<{ eventData: 'name' | 'mobile' | 'detail' }, InputEvent>) {
      commitAt(`state.formData.${context.eventData}`, data.detail.value);
    },

    // Copies just the two fields that an address stores. The picker's summary stays out of what is
    // saved.
    selectPosition({ commit }, { data: { address, adcode } }: BoundEvent<object, RegionValue>) {
      commit('setState', { 'state.formData.address': address, 'state.formData.adcode': adcode });
    },

    clickTag({ state, commit }, { context: { eventData: tag } }: BoundEvent<{ eventData: Tag }>) {
      // A tap on the chosen tag takes it off again.
      commit('setState', { 'state.formData.tag': state.formData.tag === tag.name ? '' : tag.name });
    },

    handleTextChange({ commit, dispatch }, { data }: BoundEvent<object, InputEvent>) {
      // The text has to be in the state first, because matchAddress reads it from there after its
      // pause and not from an argument.
      commit('setState', { 'state.text': data.detail.value });
      return dispatch('matchAddress');
    },

    async matchAddress({ state, commit }) {
      // Starting a run makes the earlier ones outdated. With '北京' followed at once by '北京东城区', the
      // first run finds itself overtaken after its pause and only the second asks the backend.
      const isLastChange = pastes.start();
      await wait(500);
      // Emptying the box also counts as a change: it stops the run before it and then asks for
      // nothing.
      if (!isLastChange() || !state.text) return;

      const reply = await vyk.app.run<{ object?: Recognised }>('qorbaidu_nlp.address_identify', {
        text: state.text,
      });
      // What was typed since is recognised next, and must not be wiped away.
      if (!isLastChange()) return;
      // A refusal returns before the box is cleared, so the pasted text is still there for another
      // try.
      if (!isGranted(vyk, reply, '操作错误(action283)')) return;
      const found = reply.object ?? {};
      commit('setState', { 'state.text': '' });
      // A reply with neither a city nor a detail is treated as not understood, and the form keeps
      // its values.
      if (!found.city && !found.detail) return void toast('地址解析失败');

      // Reads formData after the reply, so fields edited during the request go in with their
      // present values.
      commit('setState', { 'state.formData': fillForm(state.formData, found) });
      toast('识别成功自动填写');
      const region = recognisedRegion(found);
      if (!region) return;
      // The picker reads its value only when it is mounted.
      commit('setState', { 'state.adBindValue': region, 'state.showAdcodeEdit': false });
      // The pause gives the screen time to draw without the picker. Hiding and showing it in one
      // go could leave the old one mounted with its old value.
      await wait(100);
      commit('setState', { 'state.showAdcodeEdit': true });
    },

    save: onceAtATime(async ({ state: { item, formData } }) => {
      // The order of the rows is the order in which a user hears of them: with name and detail
      // both empty, the message is about the name.
      const isComplete = passesChecks(vyk, [
        [formData.name, '请填写联系人姓名'],
        [formData.detail, '请填写详细地址'],
        [MOBILE.test(formData.mobile ?? ''), '请填写正确的手机号'],
        [formData.address, '请选择地区'],
      ]);
      if (!isComplete) return;
      await write(vyk, {
        // An update names the record by id beside the form. A new address has no id yet and sends
        // the form alone.
        send: () =>
          item
            ? vyk.app.run('qoraddress_address_web.update', { id: item.id, formData })
            : vyk.app.run('qoraddress_address_web.create', { formData }),
        fallback: item ? '操作错误(action108)' : '操作错误(action112)',
        // The toast lasts as long as the wait, so it can be read before the page goes back.
        async next() {
          toast(item ? '更新成功' : '创建成功', 500);
          await wait(500);
          vyk.navigateBack();
        },
      });
    }),
  });
}

export type AddressEditorProps = PageProps<typeof addressEditorStore>;
