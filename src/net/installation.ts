import type { ZstoreState } from '../config/appData';
import { MMKV_KEYS_LOGIN } from '../config/keys';
import { MMKVS } from '../platform/fastStore';
import { reportLogin, reportLoginEnd } from './loginEnd';

/** This device's registration with the backend, with the user's token while somebody is logged in. */
export interface Installation {
  company_id: number;
  installation_id: string;
  siteuser_token?: string | null;
}

function readJson<T>(key: string, errorTag: string): T | null {
  const text = MMKVS.getString(key);
  if (!text) return null;
  try {
    return JSON.parse(text) as T;
  } catch (error) {
    console.warn(errorTag, error);
    return null;
  }
}

export const isInstallation = (value: unknown): value is Installation => {
  const record = value as Partial<Installation> | null | undefined;
  return typeof record === 'object' && Boolean(record?.company_id && record.installation_id);
};

export function getInstallation(): Installation | null {
  const record = readJson<Installation>(MMKV_KEYS_LOGIN.installation, 'getInstallation:error');
  return isInstallation(record) ? record : null;
}

let zstoreStateVersion = 0;

/** Grows with each change of the login, by which web pages and late answers notice it. */
export const getZstoreStateVersion = () => zstoreStateVersion;

function updateZstoreStateVersion() {
  zstoreStateVersion += 1;
  console.log('updateZstoreStateVersion', zstoreStateVersion);
}

/** Every change of the stored login goes through here, so that no way of ending one goes unnoticed. */
function changeLogin<Result>(write: () => Result): Result {
  const user = getLoginSiteuserId();
  try {
    return write();
  } finally {
    const next = getLoginSiteuserId();
    if (user && user !== next) reportLoginEnd();
    if (!user && next) reportLogin();
  }
}

function writeInstallation(record: Installation): boolean {
  try {
    MMKVS.set(MMKV_KEYS_LOGIN.installation, JSON.stringify(record));
  } catch (error) {
    console.error('setInstallation:error', 'error', error);
    return false;
  }
  console.log('setInstallation', 'success');
  updateZstoreStateVersion();
  return true;
}

export const setInstallation = (record: Installation): boolean => changeLogin(() => writeInstallation(record));

export const getZstoreState = () => readJson<ZstoreState>(MMKV_KEYS_LOGIN.zstoreState, 'getZstoreState:Error');
export const getZstoreStateSync = getZstoreState;

function writeZstoreState(state: ZstoreState | null | undefined) {
  if (state) MMKVS.set(MMKV_KEYS_LOGIN.zstoreState, JSON.stringify(state));
}

export const setZstoreState = (state: ZstoreState | null | undefined): void =>
  changeLogin(() => writeZstoreState(state));

/** Stores both as one change: between the two, a new token beside a former user's state would pass for their login. */
export const setLogin = (record: Installation, state: ZstoreState | null | undefined): boolean =>
  changeLogin(() => {
    const isStored = writeInstallation(record);
    if (isStored) writeZstoreState(state);
    return isStored;
  });

export function deleteLoginData(): void {
  changeLogin(() => Object.values(MMKV_KEYS_LOGIN).forEach((key) => MMKVS.delete(key)));
  updateZstoreStateVersion();
}

/** The logged-in user's id; a token alone, or a site state alone, is no login. */
export function getLoginSiteuserId(): number | undefined {
  if (!getInstallation()?.siteuser_token) return undefined;
  return getZstoreState()?.siteuser?.id || undefined;
}
