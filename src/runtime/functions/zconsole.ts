import { useSyncExternalStore } from 'react';
import { enableSaveLog, getIsSaveLog } from '../../net/logStore';
import { observable } from '../observable';

/** Until somebody chooses, the console shows wherever logs are saved; that begins with the launch. */
const chosen = observable<boolean | undefined>(undefined);

const isVisible = () => chosen.get() ?? getIsSaveLog();

export const useZconsole = (): [visible: boolean] => [useSyncExternalStore(chosen.subscribe, isVisible)];

export const zconsole = {
  /** A console without logs would be of no use, so they are saved from now on, also after a restart. */
  showZconsole(_proxy?: unknown): void {
    enableSaveLog();
    chosen.set(true);
  },
  hideZconsole: (): void => chosen.set(false),
};
