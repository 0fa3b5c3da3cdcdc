import { exitApp } from '../platform/exitApp';

/** The few mini-program functions that pages also call here, through `asPromiseNoReject`. */
export class VykWx {
  /** Permissions are asked for where they are used; nothing has to be agreed to beforehand. */
  authorize = async (_options: { scope: string }) => ({ errMsg: 'authorize:ok' });
  hideShareMenu = async (_options?: object) => ({ errMsg: 'hideShareMenu:ok' });
  exitMiniProgram = async () => exitApp();
}
