/*
 * Assembles the invoice feature and ties it to two events: a paid order runs `openInvoice`, and a
 * paid refund runs `deductRefund`, which keeps the amount in step.
 */
import type { Feature } from '../../feature.ts';
import { refundPaid } from '../afterSales/hooks.ts';
import { orderPaid } from '../orders/hooks.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedInvoices } from './sample.ts';
import { deductRefund, openInvoice } from './steps.ts';
import * as tables from './tables.ts';

export const invoices = {
  tables,
  rules,
  methods,
  modules: ['qorpiao'],
  listeners: [orderPaid.on(openInvoice), refundPaid.on(deductRefund)],
  english,
  sample: seedInvoices,
} satisfies Feature;
