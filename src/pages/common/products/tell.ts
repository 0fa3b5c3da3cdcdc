import type { DarurVykProxy } from '../../../runtime/proxy';

/** A dialog with nothing to decide. */
export const tell = (vyk: DarurVykProxy, content: string) =>
  vyk.showModal({ title: '提示', content, showCancel: false, confirmText: '确定' });
