import { conversions } from './functions/conversions';
import { dialogs } from './functions/dialogs';
import { files } from './functions/files';
import { location } from './functions/location';
import { login } from './functions/login';
import { pageStorage } from './functions/pageStorage';
import { system } from './functions/system';
import { tabBar } from './functions/tabBar';
import { zconsole } from './functions/zconsole';

/** A new class whose instances have every function of the given sets; a later set wins. */
export function mixin<T extends object>(...sets: T[]): new () => T {
  class Mixed {}
  Object.assign(Mixed.prototype, ...sets);
  return Mixed as new () => T;
}

/** The device and runtime services that every page has as methods of its proxy, and web pages call by name. */
export const runtimeApi = {
  ...dialogs,
  ...pageStorage,
  ...files,
  ...tabBar,
  ...location,
  ...login,
  ...system,
  ...conversions,
  ...zconsole,
  mixin,
};

export type RuntimeApi = typeof runtimeApi;
