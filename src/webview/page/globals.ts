import type { PageBundle } from '../pageBundle';

/** What the app writes into a page before the page's own script runs. */
export interface RuntimeData {
  appHeaders: Record<string, string>;
  zstoreState: object | null;
  globalLocals: object;
  /** Goes with each message: a document embedded in the page can reach the same channel, but doesn't know it. */
  bridgeKey: string;
}

interface PageWindow extends Window {
  PAGE_BUNDLE: PageBundle;
  DARUR_RUNTIME_DATA: RuntimeData;
  ZSTORE_STATE: object;
  DarurBridge: { pushMessage(text: string): void };
  vyk: unknown;
  /** There in the app's web view, and missing in a browser's frame. */
  ReactNativeWebView?: { postMessage(text: string): void };
}

export const page = window as unknown as PageWindow;
