import { EventEmitter } from './eventEmitter';

/** What pages hand to each other, until the app or a login ends. */
const GLOBAL_LOCALS = new Map<string, unknown>();

export const getGlobalLocals = <Value>(key: string) => GLOBAL_LOCALS.get(key) as Value | undefined;
export const setGlobalLocals = (key: string, value: unknown) => void GLOBAL_LOCALS.set(key, value);
export const clearGlobalLocals = () => GLOBAL_LOCALS.clear();

/** Connects parts of the app that hold no reference to each other. */
export const globalEvents = new EventEmitter();

export const EVENT_TO_WEBVIEW = 'darur:toWebview';
export const EVENT_PUSH_MESSAGE = 'darur:pushMessage';
