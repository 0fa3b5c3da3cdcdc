/*
 * Gives a table its list, get, create, update and delete calls, each of which checks the caller's
 * right before it hands the work to the `generic` of that call. The table is bound when the
 * methods are built, while caller and `generic` arrive with each call. A refused right is thrown,
 * so nothing behind the check runs.
 */
import { loginFirst, notAllowed, type Caller, type Table } from '../records/index.ts';
import { arg, listArgs } from './args.ts';
import { forAll, doneOnce, type Methods } from './method.ts';

const keyArgs = { id: arg.id, uuid: arg.uuid };
const formArgs = { formData: arg.form, data: arg.form };

/**
 * Staff rights come first: 'manage' covers every operation, 'read' only 'list'. Staff not let in
 * by them fall through to the table's `rights` like anybody else. A right such as 'owner' passes
 * here without a look at the row.
 */
function checkRight({ rights, staff }: Table, operation: keyof NonNullable<Table['rights']>, caller: Caller): void {
  if (caller.isStaff && (staff === 'manage' || (staff === 'read' && operation === 'list'))) return;
  const right = rights?.[operation];
  if (!right) throw notAllowed();
  if (right === 'member' && !caller.siteuser) throw loginFirst();
}

const operationsOf = (table: Table): Methods => ({
  list: forAll(listArgs, (kwargs, { caller, generic }) => {
    checkRight(table, 'list', caller);
    return generic.list(table, kwargs);
  }),

  get: forAll(keyArgs, ({ id, uuid }, { caller, generic }) => {
    checkRight(table, 'list', caller);
    return { status: 'success', object: generic.get(table, id ?? uuid) ?? undefined };
  }),

  create: doneOnce(
    forAll(formArgs, ({ formData, data }, { caller, generic }) => {
      checkRight(table, 'create', caller);
      // `formData` wins where both name a field: data {a: 1, b: 2} with formData {b: 3} gives {a:
      // 1, b: 3}.
      return { status: 'success', object: generic.create(table, { ...data, ...formData }) };
    }),
  ),

  update: forAll({ ...keyArgs, ...formArgs }, ({ id, uuid, formData, data }, { caller, generic }) => {
    checkRight(table, 'update', caller);
    return { status: 'success', object: generic.update(table, id ?? uuid, { ...data, ...formData }) };
  }),

  delete: forAll(keyArgs, ({ id, uuid }, { caller, generic }) => {
    checkRight(table, 'delete', caller);
    generic.remove(table, id ?? uuid);
    return { status: 'success' };
  }),
});

/** The five methods that every table has, such as "car_info_admin.list", under each of its names. */
export function genericMethods(table: Table): Methods {
  // One `servedAs` name makes three names, and so 3 × 5 = 15 entries.
  const names = [`${table.name}_admin`, `${table.name}_web`, ...(table.servedAs ?? [])];
  const operations = Object.entries(operationsOf(table));
  return Object.fromEntries(names.flatMap((name) => operations.map(([key, method]) => [`${name}.${key}`, method])));
}
