/*
 * Connects the promoter program to the rest of the backend. The listeners carry its main flow: a
 * registration places the user below an inviter, a placed order raises commissions, each step of
 * the order updates them, and a refunded line cancels them. Settling is left to commissionRules.
 */
import { registered } from '../../accounts.ts';
import type { Feature } from '../../feature.ts';
import { lineRefunded } from '../afterSales/hooks.ts';
import { orderPlaced, orderStepped } from '../orders/hooks.ts';
import { cancelCommissions, commissionRules, followOrder, raiseCommissions } from './commissions.ts';
import { english } from './english.ts';
import { followInvitation, serveInvitation } from './invitations.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedPromoters } from './sample.ts';
import * as tables from './tables.ts';

export const promoters = {
  tables,
  rules: { ...rules, commissionRules },
  methods,
  doneOnce: ['qorpsp_withdraw_user.apply'],
  routes: [serveInvitation],
  modules: ['qorpsp'],
  listeners: [
    registered.on(followInvitation),
    orderPlaced.on(raiseCommissions),
    orderStepped.on(followOrder),
    lineRefunded.on(cancelCommissions),
  ],
  english,
  sample: seedPromoters,
} satisfies Feature;
