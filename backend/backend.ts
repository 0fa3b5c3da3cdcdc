import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { Accounts } from './accounts.ts';
import { wallClock } from './clock.ts';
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
import { FileStore, fileTable } from './uploads/fileStore.ts';

/** Changes whenever the sample data may have, without anybody having to remember a number. */
function sampleVersion(): string {
  const hash = createHash('sha256');
  for (const part of ['features', 'payments', 'sample']) {
    const folder = join(import.meta.dirname, part);
    for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort()) {
      if (name.endsWith('.ts') && !name.endsWith('.test.ts')) hash.update(readFileSync(join(folder, name)));
    }
  }
  return hash.digest('hex').slice(0, 16);
}

export const dataFiles = (path: string) => [path, `${path}-wal`, `${path}-shm`];

const readVersion = (database: Database) =>
  database.get<{ version: string }>('SELECT version FROM sys_sample')?.version;

/** Opens the data file. One made from older sample data is set aside, since its records would not fit the new ones. */
function openData(path: string): { database: Database; isNew: boolean } {
  const open = () => {
    const database = new Database(path);
    database.exec('CREATE TABLE IF NOT EXISTS sys_sample (version TEXT NOT NULL) STRICT');
    return database;
  };
  const database = open();
  const version = readVersion(database);
  if (version === undefined || version === sampleVersion() || path === ':memory:')
    return { database, isNew: version === undefined };

  database.close();
  for (const old of dataFiles(`${path}.old`)) rmSync(old, { force: true });
  for (const [index, file] of dataFiles(path).entries())
    if (existsSync(file)) renameSync(file, dataFiles(`${path}.old`)[index]);
  console.log(`The sample data has changed: starting anew with it. The data so far is kept in ${path}.old`);
  return { database: open(), isNew: true };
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
    [siteuserRules, memberRules, chargeRules, ...rules],
  );
  attachContent(records, content);
  const sessions = new SocketSessions();
  const files = new FileStore(records, settings.dataFile, settings.uploadLimit);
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

/** Everything behind the addresses: records, accounts and methods on one data file. */
export function openBackend(settings: Settings, content: Content): Backend {
  const { database, isNew } = openData(settings.dataFile);
  const backend = createBackend(settings, content, database);
  if (isNew) {
    database.transaction(() => {
      content.seed(backend);
      database.run('INSERT INTO sys_sample VALUES (?)', sampleVersion());
    });
  }
  return backend;
}
