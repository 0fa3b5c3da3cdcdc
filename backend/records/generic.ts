import { isDeepStrictEqual } from 'node:util';
import { Access } from './access.ts';
import type { Caller } from './caller.ts';
import { isRelation, namesPerson } from './fields.ts';
import { checkRequired, readValue, toFieldValue, unknownField, withChanges, withDefaults } from './input.ts';
import type { ListKwargs } from './query.ts';
import { loginFirst, notAllowed, notFound, Refused } from './refused.ts';
import { versionOf, type Row } from './row.ts';
import type { RuleContext } from './rules.ts';
import { byKey, type Key, type ListResult, type Records } from './store.ts';
import { captionOf, fieldOf, isPublicField, type AnyData, type Table } from './table.ts';
import type { Where } from './where.ts';

/** Keys that a record gets on its way out; forms send them back, and they are dropped again. */
const answeredOnly = /(__toone|__manytomany)$|^tomany__|^_|^(id|uuid|created|last_modified)$/;

const isBlank = (value: unknown) => (Array.isArray(value) ? value.length === 0 : !value && value !== 0);

/**
 * Reading and writing as the caller may: what the generic methods do, for a feature's method to build on.
 * The table's `rights` only say which generic methods exist; all its other rules hold here.
 */
export class Generic {
  readonly #context: RuleContext;

  constructor(records: Records, caller: Caller) {
    this.#context = { records, caller };
  }

  #access(): Access {
    return new Access(this.#context.records, this.#context.caller);
  }

  /** A page of the records that the caller may list. `where` narrows it, and may use any field. */
  list<Data extends AnyData>(table: Table<Data>, kwargs: ListKwargs, where: NoInfer<Where<Data>> = {}) {
    const access = this.#access();
    const { owner } = table;
    const asked = owner && (kwargs.filters?.[`data__${owner}`] ?? kwargs.filters?.[owner]);
    const seesWhole = !access.listsStrangers(table) || (Boolean(asked) && access.ownKeys(table).includes(asked));
    // A filter or an order would tell the value of a field that is not shown.
    const guard = (name: string) => {
      const field = table.fields[name];
      if (!field.secret && (seesWhole || (isPublicField(table, name) && !namesPerson(field)))) return;
      throw new Refused(`没有权限按${captionOf(table, name)}查询`, { message_type: 'no_permission' });
    };
    const scope = { and: [access.listed(table), where as Where] };
    return this.#context.records.page(table, scope, kwargs, guard) as ListResult<Row<Data>>;
  }

  /** The record, if the caller would find it in a list. */
  get<Data extends AnyData>(table: Table<Data>, key: Key): Row<Data> | null {
    return this.#context.records.find<AnyData>(table, {
      and: [byKey(key), this.#access().listed(table)],
    }) as Row<Data> | null;
  }

  /** The caller's own record, for staff too. Another's is refused like one that does not exist. */
  own<Data extends AnyData>(table: Table<Data>, key: Key): Row<Data> {
    if (!this.#context.caller.siteuser) throw loginFirst();
    const row = this.#context.records.get(table, key);
    if (!row || !this.#access().owns(table, row)) throw notFound();
    return row;
  }

  /** Saves what the caller may write of `form`, and `values` as they are. */
  create<Data extends AnyData>(table: Table<Data>, form: AnyData, values: NoInfer<Partial<Data>> = {}): Row<Data> {
    if (!this.#context.caller.siteuser) throw loginFirst();
    const changes = { ...this.#readForm(table, form, null), ...this.#ownerFor(table), ...values };
    return this.#save(table, null, changes) as Row<Data>;
  }

  update<Data extends AnyData>(
    table: Table<Data>,
    key: Key,
    form: AnyData,
    values: NoInfer<Partial<Data>> = {},
  ): Row<Data> {
    const row = this.#target(table, key, table.updateWhen, '当前状态不能修改，请刷新后再试');
    if (table.versioned && form._version !== undefined && form._version !== versionOf(row)) {
      throw new Refused('这条记录已被修改，请重新打开后再保存', { message_type: 'stale' });
    }
    return this.#save(table, row, { ...this.#readForm(table, form, row), ...values }) as Row<Data>;
  }

  remove(table: Table, key: Key): void {
    const { records } = this.#context;
    const row = this.#target(table, key, table.deleteWhen, '当前状态不能删除，请刷新后再试');
    for (const { beforeDelete } of records.rulesOf(table)) beforeDelete?.(row, this.#context);
    records.remove(table, row);
  }

  /** Any record for staff who manage the table; for others their own, in the states that allow it. */
  #target(table: Table, key: Key, when: Where | undefined, wrongState: string): Row {
    const { records } = this.#context;
    if (this.#access().manages(table)) {
      const row = records.get(table, key);
      if (!row) throw notFound();
      return row;
    }
    const row = this.own(table, key);
    if (when && records.count(table, { and: [when, { id: row.id }] }) === 0) {
      throw new Refused(wrongState, { message_type: 'wrong_state' });
    }
    return row;
  }

  /** Staff name the owner of what only they make, such as a car; all else belongs to whoever makes it. */
  #namesOwner(table: Table): boolean {
    return this.#access().manages(table) && table.rights?.create !== 'owner';
  }

  /** The owner field of a new record, where the token tells it. */
  #ownerFor(table: Table): AnyData | null {
    const { caller } = this.#context;
    const field = fieldOf(table, table.owner ?? '');
    if (!field || !isRelation(field) || this.#namesOwner(table)) return null;
    if (field.table === 'siteuser') return { [table.owner!]: caller.siteuser?.id };
    return field.table === 'qoruser_member' ? { [table.owner!]: caller.member()?.uuid } : null;
  }

  /** The changes that `form` makes. Forms send whole records back, so what is unchanged needs no right. */
  #readForm(table: Table, form: AnyData, before: Row | null): AnyData {
    const { owner, writable = [], ignored = [] } = table;
    const manages = this.#access().manages(table);
    const stored = before?.data ?? withDefaults(table, {});
    const keepsOwner = !this.#namesOwner(table) && (before !== null || this.#ownerFor(table) !== null);
    const isIgnored = (name: string) => ignored === 'others' || ignored.includes(name);

    const changes: AnyData = {};
    for (const [name, sent] of Object.entries(form)) {
      const field = fieldOf(table, name);
      if (!field) {
        if (answeredOnly.test(name) || isIgnored(name)) continue;
        throw unknownField(table, name);
      }
      if (field.readonly || field.secret || (name === owner && keepsOwner)) continue;
      // What is stored may be from a time when its field was wider.
      if ([sent, toFieldValue(field, sent)].some((value) => isDeepStrictEqual(value, stored[name]))) continue;
      if (manages || name === owner || writable.includes(name)) {
        changes[name] = readValue(table, name, sent);
        this.#checkRelation(table, name, changes[name], stored[name]);
      } else if (!isIgnored(name) && !(isBlank(sent) && (!before || isBlank(stored[name])))) {
        throw new Refused(`没有权限修改${captionOf(table, name)}`, { message_type: 'no_permission' });
      }
    }
    return changes;
  }

  /** A relation names a record that exists and, unless staff write it, one that the caller finds in a list. */
  #checkRelation(table: Table, name: string, value: unknown, stored: unknown): void {
    const field = table.fields[name];
    if (!isRelation(field)) return;
    const { records } = this.#context;
    const [access, other] = [this.#access(), records.table(field.table)];
    const added = [value ?? []].flat().filter((key) => ![stored].flat().includes(key));
    const usable = access.manages(table) ? {} : access.listed(other);
    if (records.count(other, { and: [usable, { [field.by]: { in: added } }] }) < added.length) {
      throw new Refused(`${captionOf(table, name)}不存在或已被删除`, { message_type: 'not_found' });
    }
  }

  #save(table: Table, before: Row | null, changes: AnyData): Row {
    const { records } = this.#context;
    const rules = records.rulesOf(table);
    let data = withChanges(table, before?.data ?? {}, changes);
    if (!before && table.owner && !this.#namesOwner(table) && !this.#access().owns(table, { id: 0, data }))
      throw notAllowed();
    for (const { beforeWrite } of rules) {
      if (!beforeWrite) continue;
      checkRequired(table, data);
      data = withChanges(table, data, beforeWrite({ data, before }, this.#context) ?? {});
    }
    const row = before ? records.update(table, before, data) : records.create(table, data);
    for (const { afterWrite } of rules) afterWrite?.(row, this.#context);
    return records.get(table, row.id) ?? row;
  }
}
