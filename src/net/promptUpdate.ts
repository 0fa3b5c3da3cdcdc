import { ANDROID_UPDATE_URL } from '../config/constants';
import { systemAlert } from '../platform/alert';
import { openBrowser } from '../platform/links';
import { translateNow } from './translations';

/** Offers a newer release, at the launch and when the user asks for one. */
export function promptUpdate(version: string): void {
  systemAlert('更新提示', translateNow('新版本(${t1})已发布，是否立即更新？').replace('${t1}', version), [
    { text: '暂不更新', style: 'cancel' },
    { text: '立即更新', onPress: () => void openBrowser(ANDROID_UPDATE_URL) },
  ]);
}
