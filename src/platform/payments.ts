import { requireOptionalNativeModule } from 'expo';
import { settings } from '../config/settings';
import { payInStandIn, type PaymentOutcome } from './paymentStandIn';
import { hasWechatSdk, wechat } from './wechat';

interface AlipayModule {
  /** Takes the order as the backend wrote it; "9000" means paid. */
  pay(order: string): Promise<{ resultStatus: string; [field: string]: unknown }>;
}

/**
 * Being async, it rejects when `pay` is called, so that a build without the module still loads.
 */
const missing = async (): Promise<never> => {
  throw new Error('支付组件不在当前版本中');
};

const alipayCodes: Record<PaymentOutcome, string> = { pay: '9000', cancel: '6001', fail: '4000' };

const alipayStandIn: AlipayModule = {
  async pay(order) {
    // The order is a query string; a field that it lacks is passed on as an empty text.
    const fields = new URLSearchParams(order);
    const outcome = await payInStandIn('支付宝', fields.get('out_trade_no') ?? '', fields.get('sign') ?? '');
    return { resultStatus: alipayCodes[outcome] };
  },
};

export const alipayModule: AlipayModule =
  requireOptionalNativeModule<AlipayModule>('RovalyAlipay') ??
  (settings.paymentStandIn ? alipayStandIn : { pay: missing });

const wechatAnswers: Record<PaymentOutcome, { errCode: number; errStr: string }> = {
  pay: { errCode: 0, errStr: '' },
  cancel: { errCode: -2, errStr: '用户取消支付' },
  fail: { errCode: -1, errStr: '支付失败' },
};

const wechatStandIn: Pick<typeof wechat, 'isWXAppInstalled' | 'pay'> = {
  isWXAppInstalled: async () => true,
  async pay({ prepayId, sign }) {
    return { type: 'PayReq.Resp', ...wechatAnswers[await payInStandIn('微信支付', String(prepayId), String(sign))] };
  },
};

export const wechatPayment = settings.paymentStandIn && !hasWechatSdk ? wechatStandIn : wechat;
