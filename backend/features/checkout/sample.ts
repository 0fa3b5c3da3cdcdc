/*
 * Supplies the sample shop with checkout settings, two shipments and a filled cart. The settings
 * and shipments are added directly, while the cart goes through the app's own method.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { goodsLine } from '../orders/sampleOrders.ts';
import { checkoutConfigTable, shipmentTable } from './tables.ts';

const order_form = {
  fields: [
    // Half of the goods are for any car, or for none.
    { key: 'car', label: '适用车型', type: 'text' },
    { key: 'fit', label: '需要安装', type: 'bool' },
  ],
};

export function setUpCheckout(seeder: Seeder): void {
  seeder.add(checkoutConfigTable, { order_form });
  // Amounts are in fen: goods of 19800 pay 1000 for freight, goods of 19900 pay nothing. The codes
  // are beginnings, so an address with 542521 is refused and one with 540102 is served.
  seeder.add(shipmentTable, {
    name: '标准快递',
    price: 1000,
    free_from: 19900,
    detail: '运费 10 元，商品满 199 元包邮，3 至 5 天送达。阿里地区暂不配送。',
    unserved_adcodes: ['5425'],
  });
  seeder.add(shipmentTable, {
    name: '航空特快',
    price: 2800,
    detail: '运费 28 元，1 至 2 天送达。阿里地区暂不配送。',
    unserved_adcodes: ['5425'],
  });
}

export function seedCart(seeder: Seeder): void {
  const { records, member } = seeder;
  // Goods of no, of one and of two promotions.
  for (const [name, quantity] of [
    ['记忆棉护颈头枕', 2],
    ['镀膜蜡', 1],
    ['高效除尘空调滤芯', 1],
    ['高原版全合成机油', 1],
  ] as const) {
    const { product_uuid, sku } = goodsLine(records, name, quantity);
    // Runs the real method as the member, so the line is made the way a buyer makes it.
    seeder.at(seeder.daysAgo(1, '20:40'), () => member.run('qorprod_cart.add', { uuid: product_uuid, sku, quantity }));
  }
}
