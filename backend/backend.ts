import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { Accounts } from './accounts.ts';
import { clock, dayOf, wallClock } from './clock.ts';
import { attachContent, type Content } from './content.ts';
import { Events } from './events.ts';
import { LoginReplies } from './login/loginReplies.ts';
import { SmsCodes } from './login/smsCodes.ts';
import { Answers } from './methods/answers.ts';
import { createRunner } from './methods/run.ts';
import { chargeRules } from './payments/charges.ts';
import { chargeTable, pointsTable, walletTable } from './payments/index.ts';
import { Database } from './records/database.ts';
import { RecordStore } from './records/store.ts';
import { departmentTable, memberRules, memberTable, roleTable } from './records/members.ts';
import { siteuserRules, siteuserTable } from './records/siteusers.ts';
import { SocketSessions } from './sessions.ts';
import type { Settings } from './settings.ts';
import { fileRules, FileStore, fileTable } from './uploads/fileStore.ts';

export const dataFiles = (path: string) => [path, `${path}-wal`, `${path}-shm`];

/** Changes with whatever the sample data could depend on, and with much that makes no difference to it. */
function codeVersion(): string {
  const hash = createHash('sha256');
  for (const name of readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' }).sort())
    if (name.endsWith('.ts') && !name.endsWith('.test.ts')) hash.update(readFileSync(join(import.meta.dirname, name)));
  return hash.digest('hex').slice(0, 16);
}

function createBackend(settings: Settings, content: Content, database: Database) {
  const { tables, rules, methods } = content;
  const records = new RecordStore(
    database,
    [
      siteuserTable,
      memberTable,
      roleTable,
      departmentTable,
      fileTable,
      chargeTable,
      walletTable,
      pointsTable,
      ...tables,
    ],
    [siteuserRules, memberRules, chargeRules, fileRules((file) => files.remove(file)), ...rules],
  );
  attachContent(records, content);
  const sessions = new SocketSessions();
  const files: FileStore = new FileStore(records, settings.dataFile, settings.uploadLimit);
  const smsCodes = new SmsCodes();
  const loginReplies = new LoginReplies();
  const accounts = new Accounts(database, records, settings.companyId);
  const services = { settings, content, database, records, accounts, files, sessions, smsCodes, loginReplies };
  return {
    ...services,
    events: new Events(database),
    run: createRunner(methods, records, new Answers(database, records)),
    /** What every call gets to work with, whoever sends it. */
    common: {
      ...services,
      now: () => wallClock(),
    },
    close() {
      database.close();
      files.close();
    },
  };
}

export type Backend = ReturnType<typeof createBackend>;

/** Fills an empty data file, and answers what tells this outcome from another: how tables are made, and their records. */
function seed(backend: Backend): string {
  const { content, database, records } = backend;
  return database.transaction(() => {
    content.seed(backend);
    const definitions = "SELECT sql FROM sqlite_master WHERE type = 'table' AND name != 'sys_sample' ORDER BY name";
    const hash = createHash('sha256').update(JSON.stringify(database.all(definitions)));
    for (const table of records.tables.values()) {
      const kinds = Object.entries(table.fields).map(([name, { kind }]) => [name, kind]);
      hash.update(JSON.stringify([table.name, kinds, records.all(table)]));
    }
    return hash.digest('hex').slice(0, 16);
  });
}

/** Answers whether the code as it is now would have made the same sample data on that day. */
function makesSame(outcome: string, day: string, settings: Settings, content: Content): boolean {
  const outcomeOn = (moment: string) => {
    const backend = createBackend({ ...settings, dataFile: ':memory:' }, content, new Database(':memory:'));
    try {
      return clock.at(moment, () => seed(backend));
    } finally {
      backend.close();
    }
  };
  try {
    return outcomeOn(day) === outcome;
  } catch {
    // It may name a date that was yet to come. A fault of the code shows today, too, and ends the start with the data kept.
    outcomeOn(dayOf());
    return false;
  }
}

/** Opens the data file. One whose sample data would come out otherwise by now is set aside: its records no longer fit. */
function openData(settings: Settings, content: Content): { database: Database; isNew: boolean } {
  const path = settings.dataFile;
  const open = () => {
    const database = new Database(path);
    database.exec('CREATE TABLE IF NOT EXISTS sys_sample (version TEXT NOT NULL) STRICT');
    return database;
  };
  const database = open();
  const version = database.get<{ version: string }>('SELECT version FROM sys_sample')?.version;
  if (version === undefined) return { database, isNew: true };

  const [code, day, outcome] = version.split(' ');
  const codeNow = codeVersion();
  if (code === codeNow) return { database, isNew: false };
  if (outcome && makesSame(outcome, day, settings, content)) {
    database.run('UPDATE sys_sample SET version = ?', `${codeNow} ${day} ${outcome}`);
    return { database, isNew: false };
  }

  database.close();
  let kept = `${path}.old`;
  for (let count = 2; existsSync(kept); count += 1) kept = `${path}.old${count}`;
  for (const [index, file] of dataFiles(path).entries()) if (existsSync(file)) renameSync(file, dataFiles(kept)[index]);
  console.log(`The sample data has changed: starting anew with it. The data so far is kept in ${kept}`);
  return { database: open(), isNew: true };
}

/** Everything behind the addresses: records, accounts and methods on one data file. */
export function openBackend(settings: Settings, content: Content): Backend {
  const { database, isNew } = openData(settings, content);
  const backend = createBackend(settings, content, database);
  if (isNew) {
    database.transaction(() => {
      const version = `${codeVersion()} ${dayOf()} ${seed(backend)}`;
      database.run('INSERT INTO sys_sample VALUES (?)', version);
    });
  }
  return backend;
}
