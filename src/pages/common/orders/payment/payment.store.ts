import { toTimeText } from '../../../../runtime/dateformat';
import type { PageProps } from '../../../../runtime/definePage';
import type { DarurVykProxy } from '../../../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../../../runtime/store';
import {
  existing,
  isConfirmed,
  isGranted,
  loadState,
  onceUploaded,
  pageLoad,
  Refused,
  wait,
  type LoadState,
} from '../../behaviours';
import { accountOf, askForMember, type DataRecord, listRecords, type Member } from '../../records';
import type { PayableData } from '../orderRecords';
import { findMethod, offeredMethods, type PaymentMethod, type PaymentMethodData } from './paymentMethods';
import { paymentSteps, stepOf, type PaymentChoice, type Step } from './paymentSteps';

interface Bill {
  /** Nothing is left to pay: the page says so, and leaves. */
  isSettled: boolean;
  /** The amount and its caption show only while this is true. */
  isDue: boolean;
  amount: number | null | undefined;
  /** "cnyint" for fen, "cnyfloat" for yuan. */
  format: 'cnyint' | 'cnyfloat';
  caption?: string;
}

/** What differs between the things that are paid on this page. */
interface PaymentDesign<Data extends PayableData> {
  /** Null when there is no such record. A refusal throws. */
  find(): Promise<DataRecord<Data> | null>;
  billOf(data: Data): Bill;
  /** For an amount of 0, once the user was told of it. `false` keeps the page. */
  settleFree?(order: DataRecord<Data>): Promise<boolean>;
  /** How the page is left when there is nothing to pay. */
  leave(order: DataRecord<Data>): void;
  /** Runs at each tap, before the method's own step. `false` ends the tap. */
  beforePay(order: DataRecord<Data>, code: string): Promise<boolean>;
}

interface PaymentState extends PaymentChoice, LoadState {
  bill: Bill | null;
  member: Member | null;
  /** The methods that are offered. */
  items: PaymentMethod[];
  paymentCode: string | null;
  now: string | null;
  isLoad: boolean;
}

const initialState: PaymentState = {
  ...loadState,
  order: null,
  bill: null,
  member: null,
  items: [],
  item: null,
  paymentCode: null,
  bank_remark: '',
  bank_images: [],
  now: null,
  isLoad: false,
};

export const balanceOf = (member: Member | null) => accountOf(member)?.pshop_money ?? 0;

function choose({ state, commit }: StoreContext<PaymentState>, code: string | null = null) {
  commit('setState', { 'state.paymentCode': code, 'state.item': findMethod(state.items, code) });
}

export function paymentStore<Data extends PayableData>(vyk: DarurVykProxy, design: PaymentDesign<Data>) {
  async function findOrder() {
    try {
      return existing(await design.find(), '订单不存在');
    } catch (error) {
      if (error instanceof Refused) vyk.alert('提示', '订单加载错误');
      throw error;
    }
  }

  async function leaveUnlessPayable(order: DataRecord<Data>, { isSettled, amount }: Bill) {
    if (!vyk.isFocused()) return;
    if (isSettled) {
      vyk.showToast({ title: '订单无需支付', icon: 'none', duration: 1500 });
      design.leave(order);
    } else if (amount === 0) {
      await isConfirmed(vyk, '0元订单无需支付，点击确定查看订单详情');
      // Either button settles the order. Leaving the page, which ends the dialog too, does not.
      if (!vyk.isFocused()) return;
      if ((await design.settleFree?.(order)) === false) return;
      await wait(1000);
      design.leave(order);
    }
  }

  const { onShow: onLoad, retry } = pageLoad<PaymentState, 'loadOrder' | 'loadMember' | 'load'>(vyk, {
    flag: 'isLoad',
    async load({ commit, dispatch }) {
      commit('setState', { 'state.now': toTimeText() });
      await Promise.all([dispatch('loadOrder'), dispatch('loadMember')]);
      await dispatch('load');
    },
  });

  return defineStore(initialState, {
    ...paymentSteps(vyk),
    onLoad,
    retry,

    async loadOrder({ commit }) {
      const order = await findOrder();
      const bill = design.billOf(order.data);
      const { bank_data }: PayableData = order.data;
      commit('setState', {
        'state.order': order,
        'state.bill': bill,
        'state.bank_remark': bank_data?.bank_remark ?? '',
        'state.bank_images': bank_data?.bank_images ?? [],
      });
      await leaveUnlessPayable(order, bill);
    },

    async loadMember({ commit }) {
      const reply = await askForMember(vyk);
      if (isGranted(vyk, reply, '操作错误(action295)')) commit('setState', { 'state.member': reply.object ?? null });
    },

    async load(context) {
      const { order, member, bank_remark } = context.state;
      if (!order) throw new Error('There is no order to pay.');
      const methods = await listRecords<PaymentMethodData>(vyk, 'qororder_payment.list', {});
      const items = offeredMethods(methods, order.data, balanceOf(member));
      context.commit('setState', { 'state.items': items });
      // A transfer that was sent before can be changed until the company has checked it.
      const recorded = bank_remark ? findMethod(items, order.data.payment_code) : null;
      choose(context, (recorded ?? items[0])?.data.code);
    },

    selectPayMethod: (context, { context: { eventData } }: BoundEvent<{ eventData: PaymentMethod }>) =>
      choose(context, eventData.data.code),

    payNow: onceUploaded(vyk, async ({ state, dispatch }: StoreContext<PaymentState, Step>) => {
      const { order, paymentCode } = state;
      if (!order || !paymentCode) return vyk.alert('提示', '请选择支付方式');
      if (!(await design.beforePay(order as DataRecord<Data>, paymentCode))) return;
      const step = stepOf(paymentCode);
      if (step) await dispatch(step);
    }),
  });
}

export type PaymentProps = PageProps<(vyk: DarurVykProxy) => ReturnType<typeof paymentStore>>;
