import { randomBytes, randomUUID } from 'node:crypto';
import { later, minutes, wallClock } from './clock.ts';
import { defineHook } from './hook.ts';
import { Limit } from './login/limit.ts';
import type { Database } from './records/database.ts';
import { memberTable, siteuserTable, type Caller, type Siteuser } from './records/index.ts';
import { describeSiteuser } from './records/siteusers.ts';
import type { RecordStore } from './records/store.ts';
import { sha256 } from './sha256.ts';

/** An app's registration, as the app stores it. */
export interface Installation {
  company_id: number;
  installation_id: string;
  siteuser_token?: string;
}

/** This app, the mini-program or a browser. */
export type DevicePlatform = 'darur' | 'vykapp' | 'web';

/** An installation as people get to see it. Its `id` is not the one that its requests carry. */
export interface Device {
  id: number;
  uuid: string;
  last_launch: string;
  mobile_platform: DevicePlatform;
  mobile_model: unknown;
  system_info: Record<string, unknown>;
}

type DeviceRow = Omit<Device, 'mobile_model' | 'system_info'> & { system_info: string };

const deviceColumns = 'number AS id, uuid, last_seen AS last_launch, platform AS mobile_platform, system_info';

function toDevice(row: DeviceRow): Device {
  const info: Record<string, unknown> = JSON.parse(row.system_info);
  return { ...row, mobile_model: info.modelName ?? info.osName ?? null, system_info: info };
}

/** Who sent a request, and whether what the app has stored about itself is out of date. */
export interface Visitor extends Caller {
  isStale: boolean;
}

/** Called for an account that a request has made, with the cookies that came along. */
export const registered = defineHook<{ account: Siteuser; cookies: string }>();

const avatars = 40;

/** Anybody may register devices, so neither what they say of themselves nor their number grows without end. */
const longestSystemInfo = 10_000;
const keptStrangers = 10_000;

/** Installations and the tokens that people are logged in with. Tokens are kept as hashes only. */
export class Accounts {
  readonly #database: Database;
  readonly #store: RecordStore;
  readonly #companyId: number;
  /** Tries at an account's password within a quarter of an hour, by `trierOf`; after that only an SMS code helps. */
  readonly passwordTries = new Limit(10, 15 * 60_000);

  constructor(database: Database, store: RecordStore, companyId: number) {
    this.#database = database;
    this.#store = store;
    this.#companyId = companyId;
    database.exec(`
      CREATE TABLE IF NOT EXISTS sys_installation (
        number INTEGER PRIMARY KEY, id TEXT NOT NULL UNIQUE, uuid TEXT NOT NULL, platform TEXT NOT NULL,
        created TEXT NOT NULL, last_seen TEXT NOT NULL, system_info TEXT NOT NULL
      ) STRICT;
      CREATE TABLE IF NOT EXISTS sys_token (
        hash TEXT PRIMARY KEY, siteuser_id INTEGER NOT NULL, installation_id TEXT, created TEXT NOT NULL
      ) STRICT;
      CREATE TABLE IF NOT EXISTS sys_familiar_device (
        siteuser_id INTEGER NOT NULL, installation_id TEXT NOT NULL, PRIMARY KEY (siteuser_id, installation_id)
      ) STRICT;
    `);
  }

  /**
   * The mobile number is the user name. One that was unbound stays so until the account binds another: nobody should
   * lose their balance and orders. A closed account leaves its number free.
   */
  find(mobile: string): Siteuser | null {
    return this.#store.find(siteuserTable, { or: [{ mobile }, { unbound_mobile: mobile }], is_closed: false });
  }

  /**
   * Who tries a number's password or code, for counting. A device on which its owner was logged in counts by itself, so
   * that strangers, who count together, can't lock them out.
   */
  trierOf(mobile: string, installationId: string | null): string {
    const sql = 'SELECT 1 FROM sys_familiar_device WHERE siteuser_id = ? AND installation_id = ?';
    const isFamiliar = this.#database.get(sql, this.find(mobile)?.id ?? null, installationId);
    return isFamiliar ? `${mobile} ${installationId}` : mobile;
  }

  /** Nobody who has just joined should have to fill in a profile first, so it starts with a name and a face. */
  signUp(mobile: string, nickname = `用户${mobile.slice(-4)}`): Siteuser {
    return this.#store.transaction(() => {
      const avatar = `avatar/${(Number(mobile) % avatars) + 1}.svg`;
      const account = this.#store.create(siteuserTable, { mobile, nickname, avatar });
      this.memberOf(account.id);
      return account;
    });
  }

  memberOf(siteuserId: number) {
    return this.#store.ensure(memberTable, { siteuser_id: siteuserId });
  }

  register(systemInfo: unknown, platform: DevicePlatform = 'darur'): Installation {
    const id = randomUUID();
    const now = wallClock();
    const info = JSON.stringify(systemInfo ?? {});
    const { id: number } = this.#database.run(
      'INSERT INTO sys_installation VALUES (NULL, ?, ?, ?, ?, ?, ?)',
      id,
      randomUUID(),
      platform,
      now,
      now,
      info.length > longestSystemInfo ? '{}' : info,
    );
    if (number % 1000 === 0) {
      // A forgotten device registers anew, and its user notices nothing.
      const sql = `DELETE FROM sys_installation WHERE number <= ?
        AND id NOT IN (SELECT installation_id FROM sys_token WHERE installation_id IS NOT NULL)`;
      this.#database.run(sql, number - keptStrangers);
    }
    return { company_id: this.#companyId, installation_id: id };
  }

  /** A token for a person who has just proved who they are. The app hands it back through `login`. */
  issueToken(siteuserId: number): string {
    const token = randomBytes(32).toString('base64url');
    this.#database.run('INSERT INTO sys_token VALUES (?, ?, NULL, ?)', sha256(token), siteuserId, wallClock());
    return token;
  }

  /** From here on the token counts only together with this installation. */
  login(installationId: string, token: string): boolean {
    const key = sha256(token);
    return this.#database.transaction(() => {
      const sql = 'UPDATE sys_token SET installation_id = ? WHERE hash = ? AND ifnull(installation_id, ?) = ?';
      if (this.#database.run(sql, installationId, key, installationId, installationId).changes === 0) return false;
      this.#database.run('DELETE FROM sys_token WHERE installation_id = ? AND hash != ?', installationId, key);
      this.#database.run(
        'INSERT OR IGNORE INTO sys_familiar_device SELECT siteuser_id, installation_id FROM sys_token WHERE hash = ?',
        key,
      );
      return true;
    });
  }

  logout(installationId: string): void {
    this.#database.run('DELETE FROM sys_token WHERE installation_id = ?', installationId);
  }

  /** For a changed password or a closed account. The login on the installation `spared` goes on. */
  logoutEverywhere(siteuserId: number, spared: string | null = null): void {
    const sql = "DELETE FROM sys_token WHERE siteuser_id = ? AND ifnull(installation_id, '') IS NOT ?";
    this.#database.run(sql, siteuserId, spared);
  }

  deviceOf(installationId: string | null): Device | null {
    const sql = `SELECT ${deviceColumns} FROM sys_installation WHERE sys_installation.id = ?`;
    const row = this.#database.get<DeviceRow>(sql, installationId);
    return row ? toDevice(row) : null;
  }

  /** The devices on which a person is logged in, the last used first. */
  devicesOf(siteuserId: number): Device[] {
    const sql = `SELECT ${deviceColumns} FROM sys_installation
      WHERE sys_installation.id IN (SELECT installation_id FROM sys_token WHERE siteuser_id = ?)
      ORDER BY last_seen DESC, number DESC`;
    return this.#database.all<DeviceRow>(sql, siteuserId).map(toDevice);
  }

  logoutDevice({ id }: Device): void {
    const sql = 'DELETE FROM sys_token WHERE installation_id = (SELECT id FROM sys_installation WHERE number = ?)';
    this.#database.run(sql, id);
  }

  #isKnown(installationId: string): boolean {
    const row = this.#database.get<{ last_seen: string }>(
      'SELECT last_seen FROM sys_installation WHERE id = ?',
      installationId,
    );
    if (row && row.last_seen < later(minutes(-1))) {
      this.#database.run('UPDATE sys_installation SET last_seen = ? WHERE id = ?', wallClock(), installationId);
    }
    return row !== undefined;
  }

  #ownerOf(token: string, installationId: string): Siteuser | null {
    const row = this.#database.get<{ siteuser_id: number }>(
      'SELECT siteuser_id FROM sys_token WHERE hash = ? AND ifnull(installation_id, ?) = ?',
      sha256(token),
      installationId,
      installationId,
    );
    const siteuser = row ? this.#store.get(siteuserTable, row.siteuser_id) : null;
    return siteuser?.data.is_closed ? null : siteuser;
  }

  /** Reads the caller from the app's own headers, never from what a request claims in its body. */
  identify(installationId = '', token = ''): Visitor {
    const isKnown = installationId !== '' && this.#isKnown(installationId);
    const owner = isKnown && token ? this.#ownerOf(token, installationId) : null;
    return {
      ...this.#visitor(owner),
      installationId: isKnown ? installationId : null,
      isStale: (installationId !== '' && !isKnown) || (token !== '' && !owner),
    };
  }

  /** A person as a caller without a device, for sample data and tests. */
  visitorOf(siteuserId: number): Visitor {
    return this.#visitor(this.#store.get(siteuserTable, siteuserId));
  }

  #visitor(owner: Siteuser | null): Visitor {
    return {
      installationId: null,
      isStale: false,
      siteuser: owner && describeSiteuser(owner),
      member: () => owner && this.memberOf(owner.id),
      isStaff:
        owner !== null &&
        (owner.data.is_staff || this.#store.count(memberTable, { siteuser_id: owner.id, is_staff: true }) > 0),
    };
  }
}
