import { md5Hex } from '../../../net/cipher';
import { linesIn } from './cartRecords';
import type { CheckoutState } from './checkoutState';

/** The address that the order goes to, if it needs one. */
export const recipientOf = ({ config, addressbook }: CheckoutState) =>
  (config?.data?.is_addressbook && addressbook) || null;

/** What the buyer sees that they get, and where: the backend orders nothing else. It reckons the same. */
export function digestOfShown(state: CheckoutState): string {
  const goods = linesIn(state.cartData?.groupItems).map(({ data: { product_uuid, sku, product_quantity } }) => [
    product_uuid,
    sku?.key ?? '',
    product_quantity,
  ]);
  const { name, mobile, address, detail } = recipientOf(state)?.data ?? {};
  return md5Hex(JSON.stringify([goods.map(String).sort(), name, mobile, address, detail]));
}
