import { saveWithBrowser } from './saveWithBrowser';

/** A browser has no album: the picture goes where it puts its downloads, and that takes no permission. */
export const photoAlbum = {
  getPermission: async () => 'granted' as const,
  requestPermission: async () => 'granted' as const,
  add: async (uri: string, name: string) => saveWithBrowser(uri, name),
};
