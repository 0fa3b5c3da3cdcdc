import { useSyncExternalStore } from 'react';
import { enableSaveLog, getIsSaveLog } from '../../net/logStore';

/** Until somebody chooses, the console shows wherever logs are saved; that begins with the launch. */
let chosen: boolean | undefined;
const listeners = new Set<() => void>();

const isVisible = () => chosen ?? getIsSaveLog();

function choose(value: boolean) {
  chosen = value;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useZconsole = (): [visible: boolean] => [useSyncExternalStore(subscribe, isVisible)];

export const zconsole = {
  /** A console without logs would be of no use, so they are saved from now on, also after a restart. */
  showZconsole(_proxy?: unknown): void {
    enableSaveLog();
    choose(true);
  },
  hideZconsole: (): void => choose(false),
};
