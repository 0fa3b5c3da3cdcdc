/*
 * Checks which methods an order is offered and how a combined payment is split, on plain objects
 * without a store.
 */
import type { PayableData } from '../orderRecords';
import { offeredMethods } from './paymentMethods';

/**
 * The code doubles as the uuid, so a result joins back into one string that also checks the order;
 * no methods give ''.
 */
const methods = (codes: string) => codes.split(' ').map((code, id) => ({ id, uuid: code, data: { code, name: code } }));
const ALL = 'WXPAY ALIPAY TTPAY KSPAY MONEY MONEY_WXPAY BANK';

// At a price of 500, a balance of 499 leaves 1 for WeChat Pay and keeps MONEY_WXPAY. At 500 or 0
// there is nothing to split, so it drops out, while MONEY stays.
it.each<[string, string, PayableData, number, string]>([
  ['a balance below the price', ALL, { price: 500 }, 499, 'WXPAY ALIPAY MONEY MONEY_WXPAY BANK'],
  ['a balance equal to the price', ALL, { price: 500 }, 500, 'WXPAY ALIPAY MONEY BANK'],
  ['no balance', ALL, { price: 500 }, 0, 'WXPAY ALIPAY MONEY BANK'],
  ['no price', ALL, {}, 100, 'WXPAY ALIPAY MONEY BANK'],
  ['no WeChat Pay to combine with', 'MONEY MONEY_WXPAY', { price: 500 }, 100, 'MONEY'],
  ['a top-up', ALL, { type: 'qorcharge', price: 500 }, 100, 'WXPAY ALIPAY'],
  ['a membership card', 'WXPAY MONEY CODPAY', { type: 'qorcard', price: 500 }, 500, 'WXPAY MONEY'],
  ['a limit to one method', ALL, { is_limit_payment_code: true, limit_payment_code: 'BANK' }, 0, 'BANK'],
  ['a limit to an unlisted method', ALL, { is_limit_payment_code: true, limit_payment_code: 'CODPAY' }, 0, ''],
])('offers the right methods with %s', (_case, listed, order, balance, offered) => {
  expect(
    offeredMethods(methods(listed), order, balance)
      .map(({ uuid }) => uuid)
      .join(' '),
  ).toBe(offered);
});

// The balance pays its full 120, and WeChat Pay the remaining 500 - 120 = 380.
it('splits a combined payment into the balance and the rest', () => {
  const combined = offeredMethods(methods(ALL), { price: 500 }, 120).find(({ uuid }) => uuid === 'MONEY_WXPAY');
  expect(combined?.data.composeList).toMatchObject([
    { code: 'MONEY', price: 120 },
    { code: 'WXPAY', price: 380 },
  ]);
});
