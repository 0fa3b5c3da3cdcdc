/*
 * Puts the wallet together: top-up products, the methods that order them, and the listener that
 * credits the balance. Ordering and crediting meet only through `orderPaid`, so without the
 * listener a paid top-up would add no money.
 */
import type { Feature } from '../../feature.ts';
import { byName } from '../../media/picture.ts';
import { orderPaid } from '../orders/hooks.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { seedWallet } from './sample.ts';
import * as tables from './tables.ts';
import { creditTopUp } from './topUp.ts';

/**
 * Drawn on a field of 100 by 100, the size given with it below. Order lines refer to it as
 * 'wallet/top-up.svg', so its name and group must stay in step with `orderTopUp`.
 */
const purse = `<rect width="100" height="100" fill="#fff1ec"/>
  <path d="M28 36l34-12a4 4 0 0 1 5 3l3 10z" fill="#ffc05c"/><rect x="22" y="35" width="56" height="40" rx="7" fill="#f24d0c"/>
  <rect x="58" y="47" width="24" height="16" rx="8" fill="#fff"/><circle cx="66" cy="55" r="3" fill="#f24d0c"/>`;

export const wallet = {
  tables,
  methods,
  doneOnce: ['qorcharge_user.submit_charge', 'qorcharge_user.submit_initiatecharge'],
  modules: ['qorcharge'],
  configs: { qorcharge_is_open_charge: true, qorcharge_is_open_initiatecharge: true },
  listeners: [orderPaid.on(creditTopUp)],
  pictures: { wallet: byName({ 'top-up': purse }, (content) => ({ size: [100, 100], content })) },
  english,
  sample: seedWallet,
} satisfies Feature;
