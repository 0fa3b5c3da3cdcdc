/*
 * Carries out a payment once a method is chosen. `stepOf` turns the method's code into the name of
 * an action, which the store's `payNow` dispatches; the actions read the order and the chosen
 * method from the state. App payments end at a pay link, and so does the combined one after its
 * own request. The others submit the order, tell the user and go on to the order's detail.
 * `loadOrder` is dispatched by name and comes from the store that spreads these actions.
 */
import type { DarurVykProxy } from '../../../../runtime/proxy';
import type { Success } from '../../../../runtime/refusal';
import type { StoreContext } from '../../../../runtime/store';
import type { ImageEntry } from '../../../../widgets/upload/ImageListInput';
import { isConfirmed, isRefusal, passesChecks, wait, write } from '../../behaviours';
import type { DataRecord } from '../../records';
import { openOrderDetail } from '../openOrderDetail';
import type { Charge, PayableData } from '../orderRecords';
import { isPaymentApp, paymentApps, type PaymentApp } from './paymentApps';
import type { PaymentMethod } from './paymentMethods';

export interface PaymentChoice {
  order: DataRecord<PayableData> | null;
  /** The chosen method. */
  item: PaymentMethod | null;
  bank_remark: string;
  bank_images: ImageEntry[];
}

type Context = StoreContext<PaymentChoice, 'gotoDetail' | 'loadOrder'>;

/**
 * The values must be names of actions returned by `paymentSteps`, since they are dispatched as
 * they stand. `as const` keeps them literal, so that `Step` is a union of these names and not just
 * `string`.
 */
const stepByCode = {
  MONEY: 'execMoney',
  MONEY_WXPAY: 'execMoneyWxpay',
  CODPAY: 'execCodpay',
  BANK: 'execBank',
} as const;

export type CodeWithStep = PaymentApp | keyof typeof stepByCode;

export type Step = 'openPaymentApp' | (typeof stepByCode)[keyof typeof stepByCode];

/** The action that carries out a method. Some can be chosen, but take no step in this app. */
export function stepOf(code: string): Step | undefined {
  if (isPaymentApp(code)) return 'openPaymentApp';
  // `hasOwn` keeps inherited names such as "toString" from passing as a code. An unknown code
  // gives undefined, and `payNow` then dispatches nothing.
  return Object.hasOwn(stepByCode, code) ? stepByCode[code as keyof typeof stepByCode] : undefined;
}

/** They run under the latch of `payNow`. */
export function paymentSteps(vyk: DarurVykProxy) {
  const tell = (content: string) => isConfirmed(vyk, { content, showCancel: false });

  // A charge that is missing or has no link ends in the failure alert, so callers can pass what
  // they have without a check.
  function openPayLink(charge: Charge | null | undefined) {
    if (charge?._vyk_pay_url) vyk.goToHref(charge._vyk_pay_url, { redirectTo: true });
    else vyk.alert('提示', '支付失败');
  }

  const recordChannel = ({ order }: PaymentChoice, channel: string, paymethod_code: string) =>
    vyk.app.run('qororder_payment.update_return_url', {
      channel,
      order_id: order?.data.order_id,
      return_url: '/',
      paymethod_code,
    });

  return {
    gotoDetail({ state: { order } }: StoreContext<PaymentChoice>) {
      if (order) openOrderDetail(vyk, order, { redirectTo: true });
    },

    openPaymentApp({ state }: Context) {
      const code = state.item?.data.code ?? '';
      // False for a code that is no payment app and null for WXPAY; both open the link at once.
      // ALIPAY has the channel "ALIPAY_APP", which is sent to the backend first, with the link as
      // the next step.
      const channel = isPaymentApp(code) && paymentApps[code].channel;
      const open = () => openPayLink(state.order?.data.order_id__toone);
      if (!channel) return open();
      return write(vyk, { send: () => recordChannel(state, channel, code), fallback: '操作错误', next: open });
    },

    execCodpay: ({ state, dispatch }: Context) =>
      write(vyk, {
        confirm: '你确定使用货到付款？需要在收货时付款',
        send: () => vyk.app.run('qororder_user.submit_codpay', { uuid: state.order?.uuid }),
        fallback: '操作错误',
        // Loading the order again also leaves the page if the order turns out to be settled.
        reload: () => dispatch('loadOrder'),
        async next() {
          await tell('操作成功');
          await wait(500);
          await dispatch('gotoDetail');
        },
      }),

    async execBank({ state, dispatch }: Context) {
      const { order, bank_remark, bank_images } = state;
      // An empty remark counts as failed just like an empty picture list, and nothing is sent
      // then.
      if (
        !passesChecks(vyk, [
          [bank_remark, '请输入付款备注'],
          [bank_images.length > 0, '请上传转账凭证'],
        ])
      )
        return;
      await write(vyk, {
        async send() {
          const transfer = { uuid: order?.uuid, bank_images, bank_remark };
          const reply = await vyk.app.run('qororder_user.submit_bank_data', transfer);
          // A refused submission is returned as it is and records no channel. Otherwise the reply
          // to the channel request becomes the result of the whole send.
          return isRefusal(reply) ? reply : recordChannel(state, 'BANK', 'BANK');
        },
        fallback: '操作错误',
        async next() {
          await tell('付款凭证提交成功，等待审核后生效，可以继续修改');
          await dispatch('gotoDetail');
        },
      });
    },

    execMoney: ({ state, dispatch }: Context) =>
      write(vyk, {
        confirm: '你确定使用余额支付此订单？',
        loading: {},
        send: () => vyk.app.run('qororder_user.submit_money_pay', { uuid: state.order?.uuid }),
        fallback: '支付失败',
        reload: () => dispatch('loadOrder'),
        async next() {
          // If the page has lost focus by now, a toast tells of the success in addition to the
          // dialog.
          if (!vyk.isFocused()) vyk.showToast({ title: '付款成功' });
          await tell('付款成功，点击确定查看订单详情');
          await wait(1000);
          await dispatch('gotoDetail');
        },
      }),

    execMoneyWxpay: ({ state: { order, item }, dispatch }: Context) =>
      write<Success & { system_order?: Charge }>(vyk, {
        confirm: '你确定使用余额+微信组合支付此订单？确认后将无法更改支付方式',
        loading: {},
        // `offeredMethods` worked out the parts when the methods were loaded: a price of 500 and a
        // balance of 120 give 120 for MONEY and 380 for WXPAY.
        send: () =>
          vyk.app.run('qororder_user.submit_money_wxpay_pay', {
            uuid: order?.uuid,
            composeList: item?.data.composeList,
          }),
        fallback: '支付失败',
        reload: () => dispatch('loadOrder'),
        // The link comes from the charge in this reply, not from the order's own charge as in
        // `openPaymentApp`. Without one, `openPayLink` shows its alert.
        async next({ system_order }) {
          vyk.showToast({ title: '请尽快完成支付', icon: 'none', duration: 1500 });
          await wait(1000);
          openPayLink(system_order);
        },
      }),
  };
}
