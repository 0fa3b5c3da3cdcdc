import { Album, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';

type AlbumPermission = 'granted' | 'denied' | 'undetermined';

const ALBUM = 'Download';

export const photoAlbum = {
  getPermission: async (): Promise<AlbumPermission> => (await getPermissionsAsync(false, ['photo'])).status,
  requestPermission: async (): Promise<AlbumPermission> => (await requestPermissionsAsync(false, ['photo'])).status,

  /**
   * Files a picture of this device in an album of the system's pictures. It is always named and never looked up: the
   * one found would mostly be the system's folder of downloads, which takes no pictures.
   */
  async add(uri: string, _name: string): Promise<void> {
    await Album.create(ALBUM, [uri]);
  },
};
