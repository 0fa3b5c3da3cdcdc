import { createHash } from 'node:crypto';
import type { NewLine, NewOrder } from '../orders/createOrder.ts';

type Goods = Pick<NewLine, 'product_uuid' | 'sku' | 'product_quantity'>;

/**
 * Whether an order holds the goods, and goes to the address, that the buyer saw: another phone of theirs may have
 * changed the cart. The checkout sends a digest of what it shows; a client that sends none is not asked.
 */
export function isShown(shown: string | undefined, lines: Goods[], recipient: NewOrder['addressbook_data']): boolean {
  const goods = lines.map(({ product_uuid, sku, product_quantity }) => [
    product_uuid,
    sku?.key ?? '',
    product_quantity,
  ]);
  const { name, mobile, address, detail } = recipient?.data ?? {};
  const contents = JSON.stringify([goods.map(String).sort(), name, mobile, address, detail]);
  return !shown || shown === createHash('md5').update(contents).digest('hex');
}
