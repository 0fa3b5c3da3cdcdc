/*
 * Settles a payment without a payment app. The outcome comes from `settings.paymentStandIn`, or
 * from a dialog when that is "ask"; only "pay" goes on to the backend, and the caller gets an
 * outcome to translate into its own codes.
 */
import { asyncGetRootUrl } from '../config/appConfig';
import { settings } from '../config/settings';
import { systemAlert } from './alert';

export type PaymentOutcome = 'pay' | 'cancel' | 'fail';

/**
 * Each button and a dismissal resolve the promise, so the caller isn't left waiting.
 */
const askForOutcome = (app: string): Promise<PaymentOutcome> =>
  new Promise((resolve) =>
    systemAlert(
      `${app}（演示）`,
      '这里没有安装支付应用，请选择支付结果',
      [
        { text: '取消', style: 'cancel', onPress: () => resolve('cancel') },
        { text: '支付失败', onPress: () => resolve('fail') },
        { text: '确认支付', onPress: () => resolve('pay') },
      ],
      { onDismiss: () => resolve('cancel') },
    ),
  );

/** Plays a payment app, which tells the backend itself that an order was paid. */
export async function payInStandIn(app: string, order: string, sign: string): Promise<PaymentOutcome> {
  const chosen = settings.paymentStandIn;
  const outcome = chosen === 'ask' ? await askForOutcome(app) : (chosen as PaymentOutcome);
  if (outcome !== 'pay') return outcome;
  const query = new URLSearchParams({ order, sign });
  const report = await fetch(`${asyncGetRootUrl()}/payment/notify?${query}`, { method: 'POST' });
  // A refusal by the backend turns "pay" into "fail", whereas a failed connection rejects.
  return report.ok ? 'pay' : 'fail';
}
