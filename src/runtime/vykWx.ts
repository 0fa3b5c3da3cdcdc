import { MMKV_KEYS_APP } from '../config/keys';
import { openDocument, USER_DATA_PATH } from '../platform/documents';
import { exitApp } from '../platform/exitApp';
import { MMKVS } from '../platform/fastStore';
import { deviceLocation } from '../platform/location';
import { files } from './functions/files';
import { location } from './functions/location';
import { showToast } from './toasts';

interface Callbacks {
  success?: (result: object) => void;
  fail?: (result: object) => void;
  complete?: (result: object) => void;
}

/** Whether the user has said no to being located, to the system or to the app's own question. */
async function hasRefusedLocation(): Promise<boolean> {
  const permission = await deviceLocation.getPermission();
  const hasRefusedQuestion = MMKVS.getString(MMKV_KEYS_APP.rejectGetLocation) === 'true';
  return permission === 'denied' || (permission === 'undetermined' && hasRefusedQuestion);
}

/** The few mini-program functions that pages also call here, through `asPromiseNoReject`. */
export class VykWx {
  readonly env = { USER_DATA_PATH };

  /** Permissions are asked for where they are used; what matters here is a refusal that was given already. */
  authorize = async ({ scope }: { scope: string }) => {
    const isRefused = scope === 'scope.userLocation' && (await hasRefusedLocation());
    return { errMsg: isRefused ? 'authorize:fail auth deny' : 'authorize:ok' };
  };

  hideShareMenu = async (_options?: object) => ({ errMsg: 'hideShareMenu:ok' });
  stopPullDownRefresh = async () => ({ errMsg: 'stopPullDownRefresh:ok' });
  exitMiniProgram = async () => exitApp();
  openLocation = async (place: Parameters<typeof location.openLocation>[0]) => location.openLocation(place);

  /** The app chooses the file's place itself; the answer says where it is. */
  downloadFile = files.downloadFile;

  openDocument = async ({ filePath }: { filePath: string }) => {
    try {
      await openDocument(filePath);
      return { errMsg: 'openDocument:ok' };
    } catch (error) {
      showToast({ title: '没有可以打开此文件的应用' });
      return { errMsg: `openDocument:fail ${error}` };
    }
  };

  /** Invoice titles are kept by WeChat, which lends them to mini programs alone. */
  chooseInvoiceTitle = ({ fail, complete }: Callbacks = {}) => {
    const result = { errMsg: 'chooseInvoiceTitle:fail not supported' };
    fail?.(result);
    complete?.(result);
  };
}
