import { EventEmitter } from './eventEmitter';

/** What pages hand to each other, until the app or a login ends. */
const GLOBAL_LOCALS = new Map<string, unknown>();

export const getGlobalLocals = <Value>(key: string) => GLOBAL_LOCALS.get(key) as Value | undefined;
export const setGlobalLocals = (key: string, value: unknown) => void GLOBAL_LOCALS.set(key, value);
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
