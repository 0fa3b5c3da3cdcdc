import { saveWithBrowser } from './saveWithBrowser';

export const USER_DATA_PATH = 'usr';

/** In a tab of its own; where the browser won't open one, it saves the file. */
export async function openDocument(uri: string): Promise<void> {
  if (!window.open(uri, '_blank')) saveWithBrowser(uri, '');
}
