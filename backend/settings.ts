import { resolve } from 'node:path';

const { env } = process;
const project = resolve(import.meta.dirname, '..');

/** What the operator of this backend chooses, each with a working development value. */
export const settings = {
  port: Number(env.PORT || 8080),
  /** Other machines can reach the backend only once this names an outside address, such as 0.0.0.0. */
  host: env.HOST || '127.0.0.1',
  /** ":memory:" keeps the data only while the backend runs. */
  dataFile: env.DATA_FILE === ':memory:' ? ':memory:' : resolve(project, env.DATA_FILE || '.data/backend.sqlite'),
  webRoot: resolve(project, env.WEB_ROOT || 'dist/web'),

  /** The largest file that can be uploaded, in bytes. */
  uploadLimit: Number(env.UPLOAD_LIMIT || 50 * 1024 * 1024),

  /** Shared with the app, which enciphers its request bodies with it. */
  bodyKey: env.BODY_KEY || '6d1f0c8e2b7a4953a1e6d4c0b8f73529',
  companyId: Number(env.COMPANY_ID || 1207),
  pageId: Number(env.PAGE_ID || 58116),
  /** The app's id in the app markets. */
  packageName: env.PACKAGE_NAME || 'com.velmor.rovaly',
  /** "debug" switches the app's log saving on, and with it the debug console. */
  releaseChannel: env.RELEASE_CHANNEL || '',
  /** A newer release that the app offers at its start; none when empty. */
  updateVersion: env.UPDATE_VERSION || '',
};

export type Settings = typeof settings;
