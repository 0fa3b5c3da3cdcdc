import type { DarurVykProxy } from '../../runtime/proxy';
import { linesIn } from '../common/checkout/cartRecords';
import { checkoutStore } from '../common/checkout/checkout.store';

/** The global local in which a flash sale's page names its purchase. It is never cleared. */
export const FLASH_PURCHASE = 'qorkill:checkout';

interface FlashPurchase {
  uuid?: string;
  type?: string;
}

declare global {
  interface GlobalLocals {
    [FLASH_PURCHASE]: FlashPurchase;
  }
}

export function flashCheckoutStore(vyk: DarurVykProxy) {
  let checkoutParams: FlashPurchase | null = null;
  let hasOpenedCentre = false;

  return checkoutStore(vyk, {
    methods: 'qorkill_event_order',
    orderType: 'qorkill',

    onShow() {
      const purchase = vyk.getGlobalLocals(FLASH_PURCHASE);
      checkoutParams = purchase?.type ? purchase : null;
      // Only once, or there would be no way back from it.
      if (checkoutParams || hasOpenedCentre) return;
      hasOpenedCentre = true;
      vyk.app.goToPappUrl('qoraccount_center');
    },

    orderArguments() {
      if (checkoutParams) return { uuid: checkoutParams.uuid, platform: '字符串' };
      vyk.alert('提示', '请返回秒杀商品重新抢购');
      return null;
    },

    onUnload({ cartData }) {
      const [line] = linesIn(cartData?.groupItems);
      return line && vyk.app.run('qorprod_cart.delete', { id: line.id });
    },
  });
}
