/*
 * Checks that saving a picture creates an album by name, using a fake media library in which a
 * looked-up album refuses files.
 */
import { installNativeModule } from './testing/nativeModules';

test('a picture is saved although the phone has a folder of downloads, which takes none', async () => {
  const pictures: Record<string, string[]> = {};
  class Album {
    constructor(readonly id: string) {}
    /**
     * Any lookup finds the downloads, so code that searched first would run into the error in
     * `Asset.create`.
     */
    static get = async () => new Album('Download/');
    static async create(name: string, files: string[]) {
      pictures[`Pictures/${name}/`] = files;
      return new Album(`Pictures/${name}/`);
    }
    getTitle() {}
  }
  class Asset {
    static async create(_file: string, album: Album) {
      if (album.id === 'Download/') throw new Error('Primary directory Download not allowed for content://media');
    }
    getUri() {}
  }
  installNativeModule('ExpoMediaLibraryNext', { Album, Asset });
  // Imported only now, since the package needs the fake module when it loads.
  const { photoAlbum } = await import('./photoAlbum');

  await photoAlbum.add('file:///poster.png', 'poster.png');
  expect(pictures).toEqual({ 'Pictures/Download/': ['file:///poster.png'] });
});
