/*
 * Keeps the state and actions of a form in which a buyer enters the parcel that brings goods back.
 * On load the order line's id goes from the route into formData, then the refund request and the
 * list of carriers are fetched side by side. The handlers copy the chosen carrier, the parcel
 * number and the remark into formData. Submitting checks formData, sends it with the pictures and
 * the request's uuid, and leaves the page.
 */
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views';
import { existing, loadState, onceUploaded, pageLoad, passesChecks, together, wait, write } from '../common/behaviours';
import { pictureActions, pictureFields, type PicturesState } from '../common/pictures';
import { listKwargs, listRecords, recordOf, STAFF_ORDER } from '../common/records';
import type { LineState } from './LineForm';
import type { Picked, PickerState } from './PickerRow';
import { askForRefund, type Refund } from './refundRecords';

interface RefundDeliveryState extends LineState, PicturesState, PickerState {
  /**
   * Spread as it stands into the submit call, so these keys are the argument names the backend
   * receives, and a key added here is sent too.
   */
  formData: { express_uuid: string; express_no: string; remark: string; orderitem_uuid: string };
  refund: Refund | null;
}

declare global {
  interface RouteParams {
    qororder_refunddelivery: { orderitem_uuid: string };
  }
}

/**
 * The picker's first row, and the mark for no choice yet: submit refuses while
 * formData.express_uuid still equals 'default'.
 */
const NO_CARRIER = { value: 'default', label: '选择物流公司' };

const initialState: RefundDeliveryState = {
  ...loadState,
  formData: { express_uuid: NO_CARRIER.value, express_no: '', remark: '', orderitem_uuid: '' },
  refund: null,
  orderitem: null,
  ready: false,
  images: [],
  pickerRange: [NO_CARRIER],
  pickerIndex: 0,
  pickerLabel: NO_CARRIER.label,
};

type Typed = BoundEvent<object, InputEvent>;

export const refundDeliveryStore = (vyk: PageProxy<'qororder_refunddelivery'>) =>
  defineStore(initialState, {
    ...pictureActions(vyk),

    ...pageLoad<RefundDeliveryState, 'loadRefund' | 'loadCompanys'>(vyk, {
      flag: 'ready',
      async load({ commit, dispatch }) {
        // Stored before anything is fetched, because submit reads the id from formData and not
        // from the route.
        commit('setState', { 'state.formData.orderitem_uuid': vyk.query.orderitem_uuid ?? '' });
        // Neither request needs the other's reply, so they need not wait for each other.
        await Promise.all([dispatch('loadRefund'), together(dispatch('loadCompanys'))]);
      },
    }),

    async loadRefund({ commit }) {
      const refund = existing(recordOf(await askForRefund(vyk, vyk.query.orderitem_uuid)));
      const line = refund.data.orderitem_uuid__toone ?? null;
      commit('setState', { 'state.refund': refund, 'state.orderitem': line });
      // Checked after the commit, so state.refund is set even when the line turns out to be null.
      existing(line);
    },

    async loadCompanys({ commit }) {
      const companies = await listRecords<{ name?: string }>(
        vyk,
        'qorexp_express_api.get_express_list',
        listKwargs({ limit: 100, order_by: STAFF_ORDER }),
      );
      // flatMap filters and maps in one pass: a carrier without a name gives an empty array and
      // drops out. Three records with one unnamed leave two rows, three with NO_CARRIER in front.
      const carriers = companies.flatMap(({ uuid, data }) => (data.name ? { value: uuid, label: data.name } : []));
      commit('setState', { 'state.pickerRange': [NO_CARRIER, ...carriers] });
    },

    handlePickerChange({ state, commit }, { data: { detail } }: BoundEvent<object, Picked>) {
      // detail.value is a position in pickerRange, not a carrier's id, and has to lie within it or
      // the destructuring throws. Position 2 is the second named carrier, since 0 is NO_CARRIER;
      // picking 0 again puts 'default' back into formData. Index, label and id are committed
      // together so that what is shown and what is sent cannot differ.
      const { value, label } = state.pickerRange[detail.value];
      commit('setState', {
        'state.pickerIndex': detail.value,
        'state.pickerLabel': label,
        'state.formData.express_uuid': value,
      });
    },

    handleLogisticsChange: ({ commit }, { data }: Typed) =>
      commit('setState', { 'state.formData.express_no': data.detail.value }),

    handleRemarkChange: ({ commit }, { data }: Typed) =>
      commit('setState', { 'state.formData.remark': data.detail.value }),

    submit: onceUploaded(vyk, async ({ state }: StoreContext<RefundDeliveryState>) => {
      const { formData, refund } = state;
      // The check on refund covers a submit before loadRefund has committed, when refund_uuid
      // would be undefined.
      const isComplete = passesChecks(vyk, [
        [formData.express_uuid !== NO_CARRIER.value, '请选择物流公司'],
        [formData.express_no, '请填写物流单号'],
        [formData.orderitem_uuid, 'orderitem_uuid 参数错误'],
        [refund !== null, '售后申请加载失败，请返回后重试'],
      ]);
      if (!isComplete) return;
      // formData is spread after the picture fields and so wins where a key occurs in both.
      await write(vyk, {
        send: () =>
          vyk.app.run('qororder_refund_web.submit_delivery', {
            ...pictureFields(state, 'blank.png'),
            ...formData,
            refund_uuid: refund?.uuid,
          }),
        fallback: '发布失败',
        success: '提交成功',
        async next() {
          await wait(500);
          vyk.navigateBack();
        },
      });
    }),
  });
