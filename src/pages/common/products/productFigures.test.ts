/*
 * Checks the price, stock, stock range and picture worked out for a product and its chosen SKU.
 * Two builders make small products and SKUs, so that each case spells out little more than the
 * values its result depends on.
 */
import type { Product, ProductData, Sku } from './product';
import { calImage, calPrice, calStock, calStockRange, skuItemsOf } from './productFigures';

const skuOf = (key: string, config: Sku['config'], images: string[] = []): Sku => ({
  key,
  property_keys: [key],
  config,
  property_details: images.map((image) => ({ image })),
});

/**
 * The member bundle knows one key, `a_1_b`, at a price of 0. A SKU with that key takes the member
 * price, and one with another key keeps its own.
 */
const productOf = (sku?: Sku[], data: ProductData = {}): Product => ({
  id: 1,
  uuid: 'p',
  data: { image: 'main', stock: 9, is_property: true, property: { sku }, ...data },
  _priceBundle: {
    price_property_range: '¥ 1.00-2.00',
    memberBenefitProduct: { data: { property: { sku: [skuOf('a_1_b', { price: 0 })] } } },
  },
});

test.each([
  ['a member price of 0', skuOf('a_1_b', { price: 100 }), '¥ 0.00'],
  ['a SKU without a member price', skuOf('a_1', { price: 12345 }), '¥ 123.45'],
  ['no SKU', null, '¥ 1.00-2.00'],
])('the price of %s', (_case, sku, price) => expect(calPrice({ item: productOf(), sku })).toBe(price));

// A missing stock counts as 0, so 3, 0, undefined and 12 give 0-12. Equal stocks collapse to one
// number, and a product without a SKU list gives 0.
test.each([
  [[3, 0, undefined, 12], '0-12'],
  [[4, 4], '4'],
  [undefined, '0'],
])('the stocks %j are the range %s', (stocks, range) => {
  const item = productOf(stocks?.map((stock, index) => skuOf(String(index), { stock })));
  expect(calStockRange({ item, sku: null })).toBe(range);
});

test('a sold-out SKU has no stock, whatever the product has', () => {
  expect(calStock({ item: productOf(), sku: skuOf('a', { stock: 0 }) })).toBe(0);
  expect(calStock({ item: productOf(), sku: null })).toBe(9);
});

test('the popup shows the first property’s picture only, the gallery any', () => {
  const sku = skuOf('a', {}, ['', 'second']);
  const item = productOf([sku]);
  // The first property's picture is an empty text, so the popup falls back to the product's
  // `main`, while the gallery looks further and finds `second`.
  expect([calImage({ item, sku }), skuItemsOf(item)[0].image]).toEqual(['main', 'second']);
});
