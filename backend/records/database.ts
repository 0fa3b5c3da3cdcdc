import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { DatabaseSync, type StatementSync } from 'node:sqlite';
import type { SqlValue } from './query.ts';

/** The data file: SQL with its statements kept ready, and transactions that may lie in one another. */
export class Database {
  readonly #file: DatabaseSync;
  readonly #statements = new Map<string, StatementSync>();
  #depth = 0;
  #revision = 0;

  constructor(path: string) {
    if (path !== ':memory:') mkdirSync(dirname(path), { recursive: true });
    this.#file = new DatabaseSync(path);
    this.#file.exec('PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA busy_timeout = 3000');
  }

  /** Changes with every write and every undoing, so that what was read can be kept until then. */
  get revision(): number {
    return this.#revision;
  }

  get isInTransaction(): boolean {
    return this.#depth > 0;
  }

  #prepare(sql: string): StatementSync {
    let statement = this.#statements.get(sql);
    if (!statement) {
      // Filters make as many texts as there are ways to filter, so what was used longest ago goes.
      if (this.#statements.size >= 500) this.#statements.delete(this.#statements.keys().next().value!);
      statement = this.#file.prepare(sql);
    } else {
      this.#statements.delete(sql);
    }
    this.#statements.set(sql, statement);
    return statement;
  }

  exec(sql: string): void {
    this.#revision += 1;
    this.#file.exec(sql);
  }

  run(sql: string, ...values: SqlValue[]): { id: number; changes: number } {
    this.#revision += 1;
    const { lastInsertRowid, changes } = this.#prepare(sql).run(...values);
    return { id: Number(lastInsertRowid), changes: Number(changes) };
  }

  all<Row>(sql: string, ...values: SqlValue[]): Row[] {
    return this.#prepare(sql).all(...values) as Row[];
  }

  get<Row>(sql: string, ...values: SqlValue[]): Row | undefined {
    return this.#prepare(sql).get(...values) as Row | undefined;
  }

  transaction<T>(work: () => T): T {
    const name = `level_${this.#depth}`;
    this.#file.exec(`SAVEPOINT ${name}`);
    this.#depth += 1;
    try {
      const result = work();
      if (result instanceof Promise)
        throw new Error('A transaction can only hold work that ends at once: make the function synchronous.');
      this.#file.exec(`RELEASE ${name}`);
      return result;
    } catch (error) {
      // On a full disk, SQLite may have undone everything by itself.
      this.exec(this.#file.isTransaction ? `ROLLBACK TO ${name}; RELEASE ${name}` : '');
      throw error;
    } finally {
      this.#depth -= 1;
    }
  }

  close(): void {
    this.#file.close();
  }
}
