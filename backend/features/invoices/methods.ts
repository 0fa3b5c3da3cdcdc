/*
 * Serves a buyer's saved titles and invoices. Schemas first cut each form down to the title and
 * the identifiers; `generic` then finds the rows with regard to the caller, and the functions of
 * steps.ts change them. Ownership must be settled here, because those functions check an invoice's
 * state but not who asks.
 */
import { z } from 'zod';
import { arg, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { applyFor, mergeInvoices } from './steps.ts';
import { invoiceTable, titleTable } from './tables.ts';
import { titleSchema } from './titles.ts';

const TOO_FEW = '请至少选择两张发票进行合并开票';

/** The app sends the whole record back; only the title counts. */
const application = z.object({ receipt_uuid: z.string().nullish(), receipt_data: z.object({ data: titleSchema }) });

/**
 * Turns the rows into bare uuids, so prices or states sent with them are lost. A repeated uuid
 * must not pass, as `mergeInvoices` would add its price twice.
 */
const mergedApplication = titleSchema.extend({
  qorpiao_items: z
    .array(z.object({ uuid: z.string() }), TOO_FEW)
    .transform((rows) => rows.map(({ uuid }) => uuid))
    .refine((uuids) => uuids.length > 1 && new Set(uuids).size === uuids.length, TOO_FEW),
});

const detail = forMembers({ uuid: arg.uuid }, ({ uuid }, { generic, root }) => {
  const invoice = generic.own(invoiceTable, uuid);
  // The rows store only a key; the address is added to copies for the answer. `encodeURI` escapes
  // names such as Chinese ones and leaves slashes alone.
  const receipt_files = invoice.data.receipt_files.map((file) => ({
    ...file,
    data: { ...file.data, url: `${root}/media/${encodeURI(file.data.key)}` },
  }));
  return { status: 'success', object: { ...invoice, data: { ...invoice.data, receipt_files } } };
});

export const methods = {
  'qorpiao_web.detail': forMembers({ uuid: arg.uuid }, ({ uuid }, { generic }) => ({
    status: 'success',
    object: generic.get(titleTable, uuid) ?? undefined,
  })),

  // A merged invoice stands for its parts, which are found under their orders only.
  'qorpiao_item_web.list': forMembers(listArgs, (kwargs, { generic }) =>
    generic.list(invoiceTable, kwargs, kwargs.filters?.data__order_uuid ? {} : { merged_uuid: { isnull: true } }),
  ),

  'qorpiao_item_web.detail': detail,
  'qorpiao_item_admin.get_item_detail': detail,

  'qorpiao_item_web.update': forMembers({ id: arg.id, data: application }, ({ id, data }, { records, generic }) => {
    const invoice = generic.own(invoiceTable, id);
    // Without a saved title to point to, the link is null, and the application still goes through
    // with the title it carries.
    const receipt_uuid = generic.get(titleTable, data.receipt_uuid)?.uuid ?? null;
    return { status: 'success', object: applyFor(records, invoice, data.receipt_data.data, { receipt_uuid }) };
  }),

  'qorpiao_item_web.create': forMembers({ data: mergedApplication }, ({ data }, { records, generic }) => {
    const { qorpiao_items: uuids, ...title } = data;
    const parts = uuids.map((uuid) => generic.own(invoiceTable, uuid));
    return { status: 'success', object: mergeInvoices(records, parts, title) };
  }),
} satisfies Methods;
