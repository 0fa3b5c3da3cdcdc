/*
 * Lets members list their balance changes and order a top-up, either a product on offer or an
 * amount they type. Both ways end in `orderTopUp`, which takes fen. No balance changes here; that
 * waits until the order is paid.
 */
import { z } from 'zod';
import { arg, forAll, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { walletTable } from '../../payments/index.ts';
import { Refused } from '../../records/index.ts';
import { configOf } from '../configs/configOf.ts';
import { topUpTable } from './tables.ts';
import { orderTopUp } from './topUp.ts';

/**
 * The same key as in the feature's `configs`. The page reads it through `qorcharge_qorconf.get`,
 * and `submit_initiatecharge` checks it again.
 */
const FREE_AMOUNT = 'qorcharge_is_open_initiatecharge';
/**
 * In yuan, so the largest order is 5,000,000 fen.
 */
const MOST_YUAN = 50000;

/**
 * Accepts numbers alone, not numeric text. The tolerance lets 19.99 through, which is off by far
 * less than a millionth, and stops 1.005, which is half a fen away from a whole one.
 */
const yuan = z
  .number('请输入充值金额')
  .min(0.01, '充值金额不能少于0.01元')
  .max(MOST_YUAN, `单笔充值不能超过${MOST_YUAN}元`)
  // 19.99 times 100 is not quite whole.
  .refine((amount) => Math.abs(amount * 100 - Math.round(amount * 100)) < 1e-6, '充值金额最多两位小数');

export const methods = {
  'qorcharge_qorconf.get': forAll({}, (_, { records }) => ({
    data: { [FREE_AMOUNT]: configOf(records, FREE_AMOUNT) },
  })),

  'qorcharge_user.get_walletitem_list': forMembers(listArgs, (kwargs, { generic }) =>
    generic.list(walletTable, kwargs),
  ),

  'qorcharge_user.submit_charge': forMembers({ charge_product_uuid: arg.uuid }, (kwargs, { records, caller }) => {
    const product = records.get(topUpTable, kwargs.charge_product_uuid);
    // Comes before the order is made. A price of 0 is refused too, or a gift could be had for
    // nothing.
    if (!product || product.data.price <= 0) throw new Refused('该充值套餐不存在或已下架');
    // Price and gift are read from the stored product; the caller chooses just which one.
    const topUp = { price: product.data.price, gift: product.data.credit_price, product_uuid: product.uuid };
    return { status: 'success', order: orderTopUp(records, caller.siteuser.id, topUp) };
  }),

  'qorcharge_user.submit_initiatecharge': forMembers({ charge: yuan }, ({ charge }, { records, caller }) => {
    if (!configOf(records, FREE_AMOUNT)) throw new Refused('暂不支持自定义充值金额');
    // Rounds because 0.29 * 100 is 28.999999999999996, which cutting off would make 28. No gift is
    // passed, so it counts as 0.
    return { status: 'success', order: orderTopUp(records, caller.siteuser.id, { price: Math.round(charge * 100) }) };
  }),
} satisfies Methods;
