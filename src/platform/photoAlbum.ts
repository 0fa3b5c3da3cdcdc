import { Album, Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';

type AlbumPermission = 'granted' | 'denied' | 'undetermined';

const ALBUM = 'Download';

export const photoAlbum = {
  getPermission: async (): Promise<AlbumPermission> => (await getPermissionsAsync(false, ['photo'])).status,
  requestPermission: async (): Promise<AlbumPermission> => (await requestPermissionsAsync(false, ['photo'])).status,

  /** Files a picture of this device in the system's "Download" album. */
  async add(uri: string, _name: string): Promise<void> {
    const album = await Album.get(ALBUM);
    if (album) await Asset.create(uri, album);
    else await Album.create(ALBUM, [uri]);
  },
};
