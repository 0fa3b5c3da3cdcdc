import { defineRules } from '../../records/index.ts';
import { invoiceTable } from './tables.ts';

// The invoice centre takes a row without this flag for a selected one.
export const invoiceRules = defineRules(invoiceTable, { beside: () => ({ is_active: true }) });
