import { EventEmitter } from './eventEmitter';

declare global {
  /**
   * What pages hand to each other, until the app or a login ends. Whoever reads an entry declares it beside its own code:
   * `declare global { interface GlobalLocals { brand_id: string } }`.
   */
  interface GlobalLocals {
    lang: string;
  }
}

const GLOBAL_LOCALS = new Map<string, unknown>();

export const getGlobalLocals = <Key extends keyof GlobalLocals>(key: Key) =>
  GLOBAL_LOCALS.get(key) as GlobalLocals[Key] | undefined;
export const setGlobalLocals = <Key extends keyof GlobalLocals>(key: Key, value: GlobalLocals[Key] | undefined) =>
  void GLOBAL_LOCALS.set(key, value);
export const clearGlobalLocals = () => GLOBAL_LOCALS.clear();
/** What the journeys in a browser read. */
export const allGlobalLocals = () => Object.fromEntries(GLOBAL_LOCALS);

export const EVENT_TO_WEBVIEW = 'darur:toWebview';
export const EVENT_PUSH_MESSAGE = 'darur:pushMessage';

declare global {
  /**
   * What each event of `globalEvents` brings. Whoever defines an event declares it beside its own code:
   * `declare global { interface AppEvents { 'useTabbar.enable': [isVisible: boolean] } }`.
   */
  interface AppEvents {
    [EVENT_TO_WEBVIEW]: [event: { type: string; data?: unknown }];
    [EVENT_PUSH_MESSAGE]: [message: { extras?: { type?: string; vyk_href?: string } }];
  }
}

/** Connects parts of the app that hold no reference to each other. */
export const globalEvents = new EventEmitter<AppEvents>();
