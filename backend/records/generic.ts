import type { Caller, ListKwargs, MethodContext } from '../methods/method.ts';
import { refuse } from '../methods/method.ts';
import { toFieldValue } from './input.ts';
import { InputError } from './inputError.ts';
import type { RecordStore } from './store.ts';
import { int, type RecordRow, type Right, type Table } from './schema.ts';

const loginFirst = () => refuse('请先登录', { message_type: 'not_login' });
const notAllowed = () => refuse('没有操作权限', { message_type: 'no_permission' });
const notFound = () => refuse('记录不存在或已被删除', { message_type: 'not_found' });

/** What the table's owner field holds for records of this caller. */
function ownerKey(table: Table, caller: Caller): string | number | null {
  if (!table.owner || !caller.siteuser) return null;
  return table.fields[table.owner].kind === 'siteuser' ? caller.siteuser.id : (caller.member()?.uuid ?? null);
}

function checkRight(right: Right, caller: Caller) {
  if (right === 'none') return notAllowed();
  if (right === 'all' || caller.isStaff) return null;
  if (right === 'staff') return notAllowed();
  return caller.siteuser ? null : loginFirst();
}

const isBlank = (value: unknown) =>
  value === null ||
  value === undefined ||
  value === '' ||
  value === false ||
  (Array.isArray(value) && value.length === 0);

/**
 * Forms send a whole record back, so a field that the caller may not write is left out where it is unchanged;
 * a changed one is refused rather than dropped in silence.
 */
function keepWritable(table: Table, data: Record<string, unknown>, stored: Record<string, unknown>, caller: Caller) {
  if (caller.isStaff || !table.writable) return data;
  const writable = new Set(table.writable);
  return Object.fromEntries(
    Object.entries(data).filter(([name, value]) => {
      if (writable.has(name) || name === table.owner || !Object.hasOwn(table.fields, name)) return true;
      const before = stored[name];
      if ((isBlank(value) && isBlank(before)) || JSON.stringify(value) === JSON.stringify(before)) return false;
      throw new InputError(`没有权限修改 ${table.name} 的字段 ${name}`);
    }),
  );
}

type Kwargs = ListKwargs & { id?: unknown; uuid?: unknown; formData?: unknown; data?: unknown };

const readForm = (kwargs: Kwargs) => (kwargs.formData ?? kwargs.data ?? {}) as Record<string, unknown>;

export function createGeneric(store: RecordStore) {
  /** The record that `kwargs` names, if the caller may do with it what `right` guards. */
  function findTarget(table: Table, right: Right, kwargs: Kwargs, caller: Caller) {
    const refusal = checkRight(right, caller);
    if (refusal) return refusal;
    const id = toFieldValue(int, kwargs.id);
    const row = typeof id === 'number' ? store.read(table.name, 'id', id) : null;
    if (!row) return notFound();
    const isOthers = right === 'owner' && !caller.isStaff && row.data[table.owner ?? ''] !== ownerKey(table, caller);
    return isOthers ? notAllowed() : row;
  }

  const answer = (table: Table, { uuid }: RecordRow) => ({ status: 'success', object: store.get(table.name, uuid) });

  const operations = {
    list(table: Table, kwargs: Kwargs, { caller }: MethodContext) {
      const right = table.rights.list;
      if (right !== 'owner' || caller.isStaff) return checkRight(right, caller) ?? store.list(table.name, kwargs);
      const key = ownerKey(table, caller);
      if (key === null) return { status: 'success', objects: [], meta: { offset: 0, total_count: 0 } };
      // Beside the caller's own filters, never in place of one: asking for another's records finds none.
      return store.list(table.name, { ...kwargs, filters: { ...kwargs.filters, [`data__${table.owner}__in`]: [key] } });
    },

    get(table: Table, kwargs: Kwargs, context: MethodContext) {
      if (!kwargs.id && !kwargs.uuid) throw new InputError(`${table.name}：缺少 id 或 uuid`);
      const reply = operations.list(table, { filters: { id: kwargs.id, uuid: kwargs.uuid }, limit: 1 }, context);
      if (!('objects' in reply)) return reply;
      return reply.objects.length > 0 ? { status: 'success', object: reply.objects[0] } : { status: 'success' };
    },

    create(table: Table, kwargs: Kwargs, { caller }: MethodContext) {
      const refusal = checkRight(table.rights.create, caller);
      if (refusal) return refusal;
      const data = keepWritable(table, readForm(kwargs), {}, caller);
      const owner = table.owner && !caller.isStaff ? { [table.owner]: ownerKey(table, caller) } : {};
      return answer(table, store.create(table.name, { ...data, ...owner }));
    },

    update(table: Table, kwargs: Kwargs, { caller }: MethodContext) {
      const target = findTarget(table, table.rights.update, kwargs, caller);
      if (!('uuid' in target)) return target;
      const data = keepWritable(table, readForm(kwargs), target.data, caller);
      const owner = table.owner && !caller.isStaff ? { [table.owner]: target.data[table.owner] } : {};
      return answer(table, store.update(table.name, target.id, { ...data, ...owner })!);
    },

    delete(table: Table, kwargs: Kwargs, { caller }: MethodContext) {
      const target = findTarget(table, table.rights.delete, kwargs, caller);
      if (!('uuid' in target)) return target;
      store.remove(table.name, target.id);
      return { status: 'success' };
    },
  };

  /** The operation that a name such as "car_info_admin.list" asks for, if there is such a table. */
  return function findOperation(action: string) {
    const [, name, operation] = /^(.+)_(?:admin|web)\.(list|get|create|update|delete)$/.exec(action) ?? [];
    const table = store.tables.get(name ?? '');
    if (!table) return undefined;
    return (kwargs: Kwargs, context: MethodContext) => {
      try {
        return operations[operation as keyof typeof operations](table, kwargs, context);
      } catch (error) {
        // A form shows why it was not taken; a list that asks for the impossible is a mistake in the page.
        if (error instanceof InputError && ['create', 'update'].includes(operation)) return refuse(error.message);
        throw error;
      }
    };
  };
}
