/*
 * Holds the application for after-sales service on one order line. Loading puts the line's uuid
 * from the route into the form, fetches the line, and narrows the choice of kinds if the goods
 * have not been sent. The inputs write into formData, and the pictures are handled by the shared
 * picture actions. Submitting checks the form, asks for confirmation, sends it, and replaces the
 * page with the request's detail on success.
 */
import { settings } from '../../config/settings';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views';
import {
  existing,
  isRefusal,
  loadState,
  onceUploaded,
  pageLoad,
  passesChecks,
  wait,
  write,
} from '../common/behaviours';
import type { OrderLineData } from '../common/orders/orderRecords';
import { pictureActions, pictureFields, type PicturesState } from '../common/pictures';
import { recordOf, type RecordReply } from '../common/records';
import type { LineState } from './LineForm';
import type { Picked, PickerState } from './PickerRow';
import { refundKinds, type RefundType } from './refundRecords';

/**
 * The picker's fields lie at the top level, so the page can hand its whole state to PickerRow as
 * the picker.
 */
interface RefundApplyState extends LineState, PicturesState, PickerState<RefundType> {
  formData: { type: RefundType; orderitem_uuid: string; request_description: string };
}

declare global {
  interface RouteParams {
    qororder_refundapply: { orderitem_uuid: string };
  }
}

/**
 * The key order of refundKinds is the order in the picker. initialState pairs index 0 with
 * 'refund', so that kind has to come first.
 */
const types = (Object.keys(refundKinds) as RefundType[]).map((value) => ({ value, label: refundKinds[value].label }));

const initialState: RefundApplyState = {
  ...loadState,
  formData: { type: 'refund', orderitem_uuid: '', request_description: '' },
  orderitem: null,
  ready: false,
  images: [],
  pickerRange: types,
  pickerIndex: 0,
  pickerLabel: '退款退货',
};

/** Of goods that haven't left, only the money can come back. */
const unsentOnly = {
  'state.pickerRange': types.filter(({ value }) => value === 'refund_money'),
  'state.pickerIndex': 0,
  'state.pickerLabel': '仅退款',
  'state.formData.type': 'refund_money',
} as const;

export const refundApplyStore = (vyk: PageProxy<'qororder_refundapply'>) =>
  defineStore(initialState, {
    ...pictureActions(vyk),

    ...pageLoad<RefundApplyState, 'loadOrderItem'>(vyk, {
      flag: 'ready',
      async load({ commit, dispatch }) {
        // Set before the line is fetched, so the form knows its line even if the fetch fails. A
        // route without a uuid leaves an empty text, which submit checks for.
        commit('setState', { 'state.formData.orderitem_uuid': vyk.query.orderitem_uuid ?? '' });
        await dispatch('loadOrderItem');
      },
    }),

    async loadOrderItem({ commit }) {
      // Without a uuid in the route the sample line from the settings is fetched, while the form's
      // own uuid stays empty.
      const reply = await vyk.app.run<RecordReply<OrderLineData>>('qororder_refund_web.get_apply_data', {
        orderitem_uuid: vyk.query.orderitem_uuid || settings.sampleOrderLine,
      });
      if (isRefusal(reply)) {
        vyk.showToast({ title: reply?.message || '操作错误(action94)', icon: 'none', duration: 1500 });
        commit('setState', { 'state.orderitem': null });
      }
      // line.data is read below without a null check, so this relies on existing to let only a
      // present record through.
      const line = existing(recordOf(reply));
      commit('setState', { 'state.orderitem': line });
      // Range, index, label and type change in one commit: an index such as 3, valid in the full
      // range, would point past the single entry that is left.
      if (line.data.order_uuid__toone?.data?.state === 'tosend') commit('setState', unsentOnly);
    },

    handlePickerChange({ state, commit }, { data: { detail } }: BoundEvent<object, Picked>) {
      // The index counts in the current range. After narrowing, 0 means 'refund_money', while in
      // the full range it means the first kind.
      const { value, label } = state.pickerRange[detail.value];
      commit('setState', {
        'state.pickerIndex': detail.value,
        'state.pickerLabel': label,
        'state.formData.type': value,
      });
    },

    handleNameChange: ({ commit }, { data }: BoundEvent<object, InputEvent>) =>
      commit('setState', { 'state.formData.request_description': data.detail.value }),

    submit: onceUploaded(vyk, async ({ state }: StoreContext<RefundApplyState>) => {
      // The uuid is the one from the route, not from the loaded line, so an application can go out
      // even while orderitem is null.
      const { type, orderitem_uuid, request_description } = state.formData;
      const isComplete = passesChecks(vyk, [
        [request_description, '请先填写申请理由'],
        [orderitem_uuid, 'orderitem_uuid 参数错误'],
        [type, 'type 参数错误'],
      ]);
      if (!isComplete) return;
      await write(vyk, {
        confirm: '是否确认提交售后申请？',
        // Given as a function, so that the request can wait until the question has been answered.
        send: () =>
          vyk.app.run('qororder_refund_web.apply', {
            type,
            ...pictureFields(state, 'blank.png'),
            orderitem_uuid,
            request_description,
          }),
        fallback: '发布失败',
        success: '申请成功',
        async next() {
          // Leaves half a second for the success message before the page changes. The redirect
          // replaces the form, so going back does not lead to an application already sent.
          await wait(500);
          vyk.app.goToPappUrl('qororder_refunddetail', { orderitem_uuid }, { redirectTo: true });
        },
      });
    }),
  });
