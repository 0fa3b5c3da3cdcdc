/*
 * Runs the application for a store, from loading to submitting. Loading fetches the categories and
 * types, then the user's existing store if there is one, and brings the form's questions up to
 * date with its type. The steps then edit `formData`, `nextStep` checks it before moving on, and
 * `submitCreate` checks again and sends the whole record. After a success the store is read back,
 * so the state shows what the platform has kept.
 */
import { settings } from '../../config/settings';
import type { Translate } from '../../net/translations';
import type { PageProps } from '../../runtime/definePage';
import { phrase } from '../../runtime/phrase';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type EventData, type StoreContext } from '../../runtime/store';
import type { Choice } from '../../widgets/ChoiceSelect';
import type { CustomForm } from '../../widgets/form/customForm';
import type { RegionValue } from '../../widgets/region/regionValue';
import {
  choicesOf,
  isConfirmed,
  isFilled,
  isGranted,
  loadState,
  onceUploaded,
  pageLoad,
  passesChecks,
  readPappConfig,
  write,
  type Check,
  type LoadState,
} from '../common/behaviours';
import type { MerchantCategoryData, Merchant, MerchantData, MerchantForm } from '../common/products/merchant';
import { recordOf, resourceUriOf, rowsOf, type DataRecord, type RecordReply } from '../common/records';

interface StoreTypeData {
  name?: string;
  summary?: string;
  image?: string;
  is_infoform?: boolean;
  infoform?: CustomForm;
}

export type Category = DataRecord<MerchantCategoryData>;

interface ApplicationState extends LoadState {
  /**
   * Null while the user has no store. It decides whether submitting asks for confirmation and
   * which success message is shown.
   */
  item: Merchant | null;
  formData: MerchantForm;
  ready: boolean;
  is_edit: boolean;
  deliveryTypes: Choice[];
  adBindValue: RegionValue | null;
  typeChoices: DataRecord<StoreTypeData>[];
  /**
   * Two levels for the popup, whereas `categoryChoices` is the flat list from which the details
   * step finds a name by uuid.
   */
  categoryItems: (Category & { nodes: Category[] })[];
  categoryChoices: Choice[];
  /** Highlighted in the popup; only "选好了" takes it into the form. */
  selectCategory: { uuid: string } | null;
  showPop: boolean;
  /**
   * Runs from 1 to `maxStep`: 1 is the type, 2 the details with the type's questions, 3 the
   * photos.
   */
  activeStep: number;
  maxStep: number;
}

/** The platform takes a whole record, with the fields that no form edits. */
const newStore = {
  siteuser_id: null,
  name: '',
  image: settings.storeFrontPlaceholder,
  images: [],
  description: '',
  type_uuid: null,
  state: 'pause',
  delivery_type: '',
  contact_name: '',
  contact_mobile: '',
  address: '',
  adcode: '',
  qregion: {},
  position: '121.475461,31.228379',
  qposition: {},
  infoform: {},
  infoformdata: {},
  license_image: settings.storeLicencePlaceholder,
  license_file: '',
  end_date: '2030-01-01T00:00:00.000000',
  service_rate: 0,
  shipment_merge_mode: 'default',
  is_recommend: false,
  avg_price: 0,
  sales: 0,
  rating: 0,
  reviews_count: 0,
  service_hours: '周一至周日 全天',
  stars_count: 0,
  apply_state: 'tocheck',
  refuse_reason: '',
  province: '',
  city: '',
  district: '',
  detail: '',
  category_uuid: null,
  _resource_uri: resourceUriOf('qorstore_store'),
};

const initialState: ApplicationState = {
  ...loadState,
  item: null,
  formData: newStore,
  ready: false,
  is_edit: false,
  deliveryTypes: [],
  adBindValue: null,
  typeChoices: [],
  categoryItems: [],
  categoryChoices: [],
  selectCategory: null,
  showPop: false,
  activeStep: 1,
  maxStep: 3,
};

/** In the order of their checks, which is not that of the rows. */
const requiredTexts = [
  ['name', '请填写商家名称'],
  ['detail', '请填写详细地址'],
  ['address', '请选择所在地区'],
  ['type_uuid', '请选择店铺类型'],
  ['contact_name', '请填写联系人'],
  ['category_uuid', '请选择主营类目'],
  ['delivery_type', '请选择发货方式'],
  ['contact_mobile', '请填写联系人手机号'],
] as const;

const textChecks = (form: MerchantForm) =>
  requiredTexts.map(([field, message]): Check => [isFilled(form[field]), message]);

/** Of the unanswered questions, the last is the one that is named. */
const answerChecks = ({ infoform, infoformdata }: MerchantForm, t: Translate) =>
  (infoform?.fields ?? [])
    .filter(({ required }) => required)
    .reverse()
    .map(({ key, label }): Check => [infoformdata?.[key], phrase(t, '${t1} 必须填写', t(label ?? ''))]);

/**
 * A type whose `is_infoform` is off has no questions, even if it still carries a form. The empty
 * object stands for "none", as in `newStore`.
 */
const questionsOf = (type: StoreTypeData | undefined): CustomForm => (type?.is_infoform && type.infoform) || {};

/**
 * Compares the JSON texts, so the order of keys counts too. A missing form equals an empty one:
 * both become "{}".
 */
const isSame = (one: CustomForm, other?: CustomForm | null) => JSON.stringify(one) === JSON.stringify(other ?? {});

const askBeforeChange = {
  title: '是否更改信息？',
  content: '更改信息后将重新回到审核状态',
  confirmText: '确定',
  cancelText: '取消',
};

type Context = StoreContext<ApplicationState>;
type Edited = BoundEvent<{ eventData: keyof MerchantForm }, string>;

/**
 * `eventData` is the field's name, so an event with `contact_name` writes to
 * `state.formData.contact_name`. Texts and uploaded pictures share this.
 */
const setField = ({ commitAt }: Context, { context, data }: Edited) =>
  commitAt(`state.formData.${context.eventData}`, data);

export const applicationStore = (vyk: DarurVykProxy) => {
  async function loadCategory({ commit }: Context) {
    const filters = { data__is_onsale: true };
    const categories = rowsOf<MerchantCategoryData>(await vyk.app.run('qorstore_category_admin.all_list', { filters }));
    // Null and empty parents both become undefined, so `childrenOf()` finds the top level. With A
    // at the top and B under A, it gives A, and `childrenOf` with A's uuid gives B. Deeper levels
    // appear in `categoryChoices` alone.
    const childrenOf = (uuid?: string) => categories.filter(({ data }) => (data.parent_uuid || undefined) === uuid);
    commit('setState', {
      'state.categoryChoices': categories.map(({ uuid, data }) => ({ key: uuid, name: data.name ?? '' })),
      'state.categoryItems': childrenOf().map((category) => ({ ...category, nodes: childrenOf(category.uuid) })),
    });
  }

  async function loadType({ commit }: Context) {
    commit('setState', { 'state.typeChoices': rowsOf<StoreTypeData>(await vyk.app.run('qorstore_type_web.list', {})) });
  }

  /** Fails where it can't tell whether there is a store: a blank form would overwrite it. */
  async function loadItem({ state, commit }: Context) {
    const reply = await vyk.app.run<RecordReply<MerchantData>>('qorstore_web.get', {});
    isGranted(vyk, reply, '操作错误！');
    const item = recordOf(reply);
    commit('setState', { 'state.item': item });
    // Without a store the form keeps the blank `newStore` values.
    if (!item) return;
    const { address, adcode, category_uuid } = item.data;
    // Needs the categories to be loaded already. A saved category that is no longer offered isn't
    // highlighted in the popup.
    const offered = state.categoryChoices.find(({ key }) => key === category_uuid);
    // Saved values win over the defaults, and `newStore` fills in the fields that the record
    // lacks.
    commit('setState', {
      'state.formData': { ...newStore, ...item.data },
      'state.adBindValue': address ? { type: 'qregion', adcode: adcode ?? '', address, summary: address } : null,
      'state.selectCategory': offered ? { uuid: offered.key } : null,
    });
  }

  /** The chosen type's questions may have changed since they were answered. Answers whether they have. */
  function renewQuestions({ state, commit }: Context): boolean {
    const type = state.typeChoices.find(({ uuid }) => uuid === state.formData.type_uuid);
    const questions = questionsOf(type?.data);
    // An unknown type leaves the form's questions alone. Otherwise they are replaced when they
    // differ; the answers in `infoformdata` are kept.
    if (!type || isSame(questions, state.formData.infoform)) return false;
    commit('setState', { 'state.formData.infoform': questions });
    return true;
  }

  async function loadPappConfig({ commit }: Context) {
    const choices = choicesOf(await readPappConfig(vyk), 'qorstore_store', 'delivery_type');
    commit('setState', { 'state.deliveryTypes': choices });
  }

  const { onShow, retry } = pageLoad<ApplicationState>(vyk, {
    flag: 'ready',
    needsLogin: true,
    async load(context) {
      // Once only: the photo album leaves the page, and coming back must not reset the form.
      if (context.state.ready) return;
      // The order matters: `loadItem` looks its category up in the choices from here, and
      // `renewQuestions` needs both the types from here and the saved form from the next line.
      await Promise.all([loadCategory(context), loadType(context)]);
      await Promise.all([loadItem(context), loadPappConfig(context)]);
      renewQuestions(context);
    },
  });

  return defineStore(initialState, {
    onShow,
    retry,
    handleChange: setField,
    handleLogo: setField,

    selectType: ({ commit }, { context }: BoundEvent<{ eventData: DataRecord<StoreTypeData> }>) => {
      const { uuid, data } = context.eventData;
      // Type and questions are written together, so that the details step doesn't show the
      // questions of the former type.
      commit('setState', {
        'state.formData.type_uuid': uuid,
        'state.formData.infoform': questionsOf(data),
      });
    },

    openPop: ({ commit }) => commit('setState', { 'state.showPop': true }),
    closePop: ({ commit }) => commit('setState', { 'state.showPop': false }),
    clickCategory: ({ commit }, { context }: BoundEvent<{ eventData: Category }>) =>
      commit('setState', { 'state.selectCategory': context.eventData }),
    selectCategory({ state, commit }) {
      // The popup stays open so that a category can still be picked.
      if (!state.selectCategory) return vyk.alert('提示', '请先选择类目');
      commit('setState', { 'state.formData.category_uuid': state.selectCategory.uuid, 'state.showPop': false });
    },

    selectPosition({ state, commit }, { data }: BoundEvent<EventData, RegionValue>) {
      const { address, adcode, address_info } = data;
      // `address_info` is spread last, so its keys win over those already in the form.
      commit('setState', { 'state.formData': { ...state.formData, address, adcode, ...address_info } });
    },

    nextStep: onceUploaded(vyk, async ({ state, commit }: Context) => {
      const { activeStep, maxStep, formData } = state;
      // Step 1 checks the type alone, because the details haven't been shown yet. The checks are
      // listed in the order in which they should be reported.
      const checks: Check[] =
        activeStep === 1
          ? [[formData.type_uuid, '请选择店铺类型']]
          : [...textChecks(formData), ...answerChecks(formData, vyk.t)];
      // The step stops at the last one: on 3 of 3, `Math.min(4, 3)` stays 3.
      if (passesChecks(vyk, checks)) commit('setState', { 'state.activeStep': Math.min(activeStep + 1, maxStep) });
    }),
    // Going back checks nothing, so unfinished details don't hold the user there.
    prevStep: ({ state, commit }) => commit('setState', { 'state.activeStep': Math.max(state.activeStep - 1, 1) }),

    submitCreate: onceUploaded(vyk, async (context: Context) => {
      const { formData, item } = context.state;
      // A placeholder counts as no picture, since `formData` starts out with it and would pass a
      // plain test for being filled.
      const pictureChecks: Check[] = [
        [formData.image && formData.image !== newStore.image, '请上传店铺门脸图'],
        [formData.license_image && formData.license_image !== newStore.license_image, '请上传营业执照'],
      ];
      // The texts are checked again here. The answers aren't, as `nextStep` has checked them on
      // the way to step 3.
      if (!passesChecks(vyk, [...textChecks(formData), ...pictureChecks])) return;
      await write(vyk, {
        confirm: item ? askBeforeChange : undefined,
        loading: {},
        // A new store and a changed one are sent by the same call, each time as the complete form.
        send: () => vyk.app.run('qorstore_web.create', { formData }),
        async onRefused(message = '操作错误！') {
          vyk.alert('提示', message);
          // The type's questions may have changed while the form was being filled in, so the types
          // are fetched again. If they differ, the user is taken back to step 2, where they are
          // asked; otherwise the step stays as it is.
          await loadType(context);
          if (renewQuestions(context)) context.commit('setState', { 'state.activeStep': 2 });
        },
        success: item ? '更改成功' : '申请成功',
        async next() {
          // Reads the saved record back before editing ends, so that leaving the edit mode shows
          // the platform's values.
          await loadItem(context);
          context.commit('setState', { 'state.is_edit': false });
        },
      });
    }),

    async changeToEdit({ commit }) {
      // This asks before editing starts; `submitCreate` puts the same question again before an
      // existing store is sent.
      if (await isConfirmed(vyk, askBeforeChange)) commit('setState', { 'state.is_edit': true });
    },
  });
};

/**
 * Derived from the store function, so the props of the steps and the popup follow its state.
 */
export type ApplicationProps = PageProps<typeof applicationStore>;
