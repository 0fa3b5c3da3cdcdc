/*
 * Fetches a charge, picks the payment app from what the reply contains and runs it. The reply
 * passes a fixed row of checks: screen still in front, data valid, not yet paid, payer found; the
 * first that fails ends the call with undefined. After that the price is shown and the chosen
 * payer opens its app, answering true only for a confirmed payment.
 */
import { own } from '../../config/own';
import { Api, isNetworkFailure, type Reply } from '../../net/api';
import { translateNow } from '../../net/translations';
import { systemAlert } from '../../platform/alert';
import type { PaymentApp } from '../../pages/common/orders/payment/paymentApps';
import { alipayModule, wechatPayment } from '../../platform/payments';
import { phrase } from '../../runtime/phrase';

export interface ChargeParams {
  /** The charge's id. */
  id?: string;
  order_id?: string;
}

interface ChargeData {
  charge: {
    paid: boolean;
    /** In fen. */
    amount: number;
    vykapp_return_url?: string | null;
  };
  app_pay_url?: string;
  app_pay_params?: Record<'partnerid' | 'prepayid' | 'noncestr' | 'timestamp' | 'package' | 'sign', string>;
}

/**
 * Keyed by Alipay's resultStatus; a status without an entry gets the general text in
 * payWithAlipay.
 */
const alipayFailures: Record<string, string | undefined> = {
  '8000': '正在处理中',
  '4000': '操作失败，请重新支付',
  '5000': '重复请求',
  '6001': '用户中途取消，请重新支付',
  '6002': '网络连接出错，请重新支付',
};

const log = (...what: unknown[]) => console.log('[ChargeScreen]', ...what);

/**
 * The reason is translated by itself before it goes into the sentence. Templates passed here are
 * in plain quotes, so ${t1} reaches phrase as text and isn't filled in by JavaScript.
 */
const failure = (template: string, reason: unknown, more?: unknown) =>
  phrase(translateNow, template, translateNow(String(reason)), more);

/**
 * A rejected call is alerted and ends as false, like an unsuccessful status, so payCharge has one
 * boolean to test.
 */
async function payWithAlipay(order: string): Promise<boolean> {
  try {
    const { resultStatus } = await alipayModule.pay(order);
    log('alipay', resultStatus);
    // Only '9000' counts as paid; '8000', for one, shows its text and answers false.
    const isPaid = resultStatus === '9000';
    systemAlert(isPaid ? '支付成功！' : (own(alipayFailures, resultStatus) ?? '未知错误请重试'));
    return isPaid;
  } catch (error) {
    systemAlert(failure('支付宝APP支付失败: ${t1}', error));
    return false;
  }
}

async function payWithWechat(params: NonNullable<ChargeData['app_pay_params']>): Promise<boolean> {
  try {
    if (!(await wechatPayment.isWXAppInstalled())) {
      systemAlert('支付失败', '请先安装微信 App 后再使用微信支付');
      return false;
    }
  } catch (error) {
    systemAlert('微信支付失败', failure('微信 SDK 检测失败，请重试: ${t1}', error));
  }
  try {
    const { partnerid, prepayid, noncestr, timestamp, sign } = params;
    log('wechat', prepayid);
    const { type, errCode, errStr } = await wechatPayment.pay({
      partnerId: partnerid,
      prepayId: prepayid,
      nonceStr: noncestr,
      timeStamp: timestamp,
      package: params.package,
      sign,
    });
    // Both must fit: an answer of another type isn't a payment, even with errCode 0.
    if (type !== 'PayReq.Resp' || errCode !== 0) {
      systemAlert('微信支付失败', failure('微信支付失败: ${t1}(${t2})', errStr, errCode));
      return false;
    }
    log('微信支付成功');
    systemAlert('支付成功', '微信支付成功');
    return true;
  } catch (error) {
    log('wechat:error', error);
    systemAlert('微信支付失败', '微信支付失败，请重试');
    return false;
  }
}

interface ChargeView {
  /** Whoever has left before the payment began no longer wants it, nor a word of it. */
  isInFront: () => boolean;
  showPrice: (text: string) => void;
}

/** How each payment app is opened, once the backend has sent what it needs. */
const payers: Record<PaymentApp, (data: Partial<ChargeData>) => (() => Promise<boolean>) | undefined> = {
  // An empty order text counts as missing, so no payer is made for it.
  ALIPAY: ({ app_pay_url: order }) => (order ? () => payWithAlipay(order) : undefined),
  WXPAY: ({ app_pay_params: params }) => params && (() => payWithWechat(params)),
};

/**
 * Pays a charge with the app that the backend chose for it. Every end is told to the user here; answers the page to
 * go on to once it is paid ("" for none), and nothing when it isn't.
 */
export async function payCharge(
  { id, order_id }: ChargeParams,
  { isInFront, showPrice }: ChargeView,
): Promise<string | undefined> {
  log('params', id, order_id);
  // A rejected fetch becomes a reply with an error status, so the check of status and charge below
  // handles both kinds of failure.
  const { data } = await Api.fetch('get/darur/get_darur_charge_data', { charge_id: id, order_id }).catch((error) => {
    log('error', error);
    return { data: { status: 'error', message: '请检查网络连接' } as Reply };
  });
  // Stands before the first alert, since the user may have left during the fetch; later checks
  // would speak over another screen.
  if (!isInFront()) return undefined;
  // The empty object lets the next line read charge from a reply without data.
  const object: Partial<ChargeData> = data?.object ?? {};
  const { charge } = object;
  if (data?.status !== 'success' || !charge) {
    const details = data?.message_data ? `\n${JSON.stringify(data.message_data)}` : '';
    const reason = isNetworkFailure(data) ? '请检查网络连接' : (data?.message ?? '');
    systemAlert(failure('支付数据获取错误: ${t1}${t2}', reason, details));
    return undefined;
  }
  if (charge.paid) {
    systemAlert('订单已支付无需重复支付');
    return undefined;
  }
  // flatMap drops the payers that answered undefined, as ?? turns them into empty lists. The first
  // one left wins, so with data for both apps ALIPAY is taken, being listed first.
  const pay = Object.values(payers).flatMap((payerFor) => payerFor(object) ?? [])[0];
  if (!pay) {
    systemAlert('获取支付链接失败');
    return undefined;
  }
  // An amount of 1250 fen is shown as "¥ 12.50".
  showPrice(`¥ ${(charge.amount / 100).toFixed(2)}`);
  // A missing or null address becomes "", which keeps a paid charge apart from the undefined of an
  // unpaid one.
  return (await pay()) ? (charge.vykapp_return_url ?? '') : undefined;
}
