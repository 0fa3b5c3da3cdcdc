import { randomBytes } from 'node:crypto';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { basename, dirname, extname, join } from 'node:path';
import { newUuid } from '../chance.ts';
import { dayOf, hours, later } from '../clock.ts';
import { HttpError } from '../http/httpError.ts';
import { Limit } from '../login/limit.ts';
import { defineRules, defineTable, int, text, time, type RowOf } from '../records/index.ts';
import type { RecordStore } from '../records/store.ts';
import { sha256 } from '../sha256.ts';
import { fileTypeOf } from './fileType.ts';

export const fileTable = defineTable('pagestatic', {
  fields: {
    provider: text(),
    /** Where the file lies under the media address. */
    path: text({ required: true }),
    /** What pages keep: the path, or an "oss://" address that names the provider too. */
    key: text(),
    name: text({ default: '' }),
    url: text(),
    mimeType: text(),
    size: int(),
    hash: text(),
    /** The hash of the one permission to upload; gone once it was used. */
    permit: text({ secret: true }),
    /** The most bytes that the permission is for. */
    size_limit: int({ secret: true }),
    /** The installation that asked to upload it. */
    uploader: text({ secret: true }),
    /** When the file goes, unless some record names it by then. */
    removal_date: time({ secret: true }),
  },
  indexed: ['path', 'key', 'removal_date'],
});

type StoredFile = RowOf<typeof fileTable>;

export const fileRules = (remove: (file: StoredFile) => void) =>
  defineRules(fileTable, {
    settle: {
      due: (now) => ({ removal_date: { lte: now } }),
      run(file, records) {
        // An address may be written in several ways, but all end in the name.
        if (records.isNamed(basename(file.data.path), fileTable))
          records.update(fileTable, file, { removal_date: null });
        else remove(file);
      },
    },
  });

export const providers = ['qiniu', 'cos', 'cos_public', 'aliyun_oss', 'minio', 'minio_public'] as const;
export type Provider = (typeof providers)[number];

const permitLasts = hours(1);

/** What somebody who isn't logged in may upload. */
const guestSizeLimit = 10 * 1024 * 1024;
const guestUploadsPerHour = 60;

function buildKey(provider: Provider, path: string, root: string): string {
  if (provider === 'qiniu') return path;
  const { protocol, host } = new URL(root);
  const query = `?protocol=${protocol.slice(0, -1)}&domain=${encodeURIComponent(`${host}/media`)}`;
  return `oss://${provider}/${path}${provider === 'cos_public' ? query : ''}`;
}

function typeOf(bytes: Buffer, { data }: StoredFile): string {
  const mimeType = fileTypeOf(bytes, data.name);
  if (!mimeType) throw new HttpError(415, `不支持的文件类型：${data.name}`);
  return mimeType;
}

export interface Uploader {
  /** The installation that asks. */
  device?: string;
  /** The network address of somebody who isn't logged in. */
  guestAt?: string;
}

/** The files that people uploaded, beside the data file, with one record each. */
export class FileStore {
  readonly sizeLimit: number;
  readonly #records: RecordStore;
  readonly #folder: string;
  readonly #isTemporary: boolean;
  readonly #guestUploads = new Limit(guestUploadsPerHour, hours(1));

  constructor(records: RecordStore, dataFile: string, sizeLimit: number) {
    this.#records = records;
    this.sizeLimit = sizeLimit;
    this.#isTemporary = dataFile === ':memory:';
    this.#folder = this.#isTemporary ? mkdtempSync(join(tmpdir(), 'uploads-')) : uploadFolder(dataFile);
  }

  /** A record for a file to come, and the permission to upload it once, within the hour. */
  prepare(
    provider: Provider,
    fileName: unknown,
    root: string,
    { device, guestAt }: Uploader = {},
  ): { record: StoredFile; permit: string } {
    if (guestAt !== undefined && !this.#guestUploads.take(guestAt))
      throw new HttpError(429, '上传文件过多，请登录后再试');
    const name = String(fileName || 'file')
      .replace(/^.*[/\\]/s, '')
      .slice(-120);
    const ending = /^\.\w{1,8}$/.test(extname(name)) ? extname(name).toLowerCase() : '';
    const path = `u/${dayOf().slice(0, 7).replace('-', '/')}/${newUuid('file')}${ending}`;
    const permit = randomBytes(24).toString('base64url');
    const record = this.#records.create(fileTable, {
      provider,
      path,
      key: buildKey(provider, path, root),
      name,
      url: `${root}/media/${path}`,
      permit: sha256(permit),
      size_limit: guestAt === undefined ? null : guestSizeLimit,
      uploader: device,
    });
    return { record, permit };
  }

  async save(path: string, permit: string, bytes: Buffer): Promise<StoredFile> {
    const record = this.#records.find(fileTable, { path, permit: sha256(permit) });
    if (!record || record.created < later(-permitLasts)) throw new HttpError(403, '上传凭证无效或已过期');
    const limit = Math.min(this.sizeLimit, record.data.size_limit ?? Infinity);
    if (bytes.length > limit) throw new HttpError(413, `文件超过 ${Math.floor(limit / 1024 / 1024)} MB 的上限`);
    const mimeType = typeOf(bytes, record);
    await writeFile(this.#fileOf(record), bytes);
    return this.#complete(record, mimeType, bytes);
  }

  /** Stores a file that the backend has made itself, and answers its key. */
  add(name: string, bytes: Buffer): string {
    const { record } = this.prepare('qiniu', name, '');
    const mimeType = typeOf(bytes, record);
    writeFileSync(this.#fileOf(record), bytes);
    return this.#complete(record, mimeType, bytes).data.key!;
  }

  /** Only for a file that is due: who sets a `removal_date` instead isn't stopped by one that can't be deleted yet. */
  remove(record: StoredFile): void {
    this.#records.remove(fileTable, record);
    rmSync(this.#fileOf(record), { force: true });
  }

  #complete(record: StoredFile, mimeType: string, bytes: Buffer): StoredFile {
    return this.#records.update(fileTable, record, {
      mimeType,
      size: bytes.length,
      hash: sha256(bytes),
      permit: null,
    });
  }

  /** The uploaded file that lies under this path of the media address. */
  find(path: string): { file: string; mimeType: string } | undefined {
    const record = this.#records.find(fileTable, { path });
    return record?.data.mimeType ? { file: this.#fileOf(record), mimeType: record.data.mimeType } : undefined;
  }

  /** The finished record, for its uploader alone: ids can be counted, and the address opens the file. */
  finish(id: unknown, uploader: string | null): ReturnType<typeof describeFile> | null {
    const record = this.#records.find(fileTable, { id: Number(id) || null, uploader });
    return record?.data.mimeType ? describeFile(record) : null;
  }

  #fileOf({ uuid }: StoredFile): string {
    return join(this.#folder, uuid);
  }

  close(): void {
    if (this.#isTemporary) rmSync(this.#folder, { recursive: true, force: true });
  }
}

export function uploadFolder(dataFile: string): string {
  const folder = join(dirname(dataFile), 'uploads');
  mkdirSync(folder, { recursive: true });
  return folder;
}

export function describeFile({ id, uuid, created, data }: StoredFile) {
  const { key, name, url, mimeType, size, hash: contentHash } = data;
  return { id, uuid, created, key, data: { key, name, url, mimeType, size, hash: contentHash } };
}
