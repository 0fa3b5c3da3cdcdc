/*
 * Runs the pickers over fake native modules, whose pick results the tests set through
 * `phone.answer`. The fakes are installed while this module loads, and `load` imports the pickers
 * only inside a test, because a static import would be evaluated before the fakes were in place.
 */
import { createPermission, installNativeModule } from './testing/nativeModules';

const camera = createPermission({ allows: true });
const picked = (...names: string[]) => ({
  canceled: false,
  assets: names.map((fileName) => ({ uri: `file:///cache/${fileName}`, fileName, width: 1, height: 1 })),
});
const cancelled = { canceled: true, assets: null };
/**
 * The launchers read `answer` when they are called, so replacing it changes the next pick.
 */
const phone = { answer: cancelled as object };

installNativeModule('ExponentImagePicker', {
  // Newer systems need no permission for what the user picks, and count none as all.
  getMediaLibraryPermissionsAsync: async () => ({ status: 'granted', granted: true, canAskAgain: true }),
  getCameraPermissionsAsync: camera.get,
  requestCameraPermissionsAsync: () => camera.request(),
  launchImageLibraryAsync: async () => phone.answer,
  launchCameraAsync: async () => phone.answer,
});
installNativeModule('ExpoDocumentPicker', { getDocumentAsync: async () => phone.answer });
const load = async () => (await import('./filePickers')).filePickers;

test('a permission is explained before its first question only', async () => {
  const pickers = await load();
  // The library reports "granted" from the start, so only the camera still counts as unasked.
  expect([await pickers.isLibraryUnasked(), await pickers.isCameraUnasked()]).toEqual([false, true]);
  expect(await pickers.requestCamera()).toBe(true);
  expect(await pickers.isCameraUnasked()).toBe(false);
});

test('each picker answers files, no more than wanted, and none when it is left', async () => {
  const pickers = await load();
  const photos = { mediaTypes: ['images' as const] };
  const pickAll = async () =>
    Promise.all([
      pickers.pickFromLibrary(photos, 2),
      pickers.takeWithCamera(photos, 'back'),
      pickers.pickDocuments(['*/*'], false),
    ]);
  // The answer is still `cancelled`, whose null `assets` become an empty list in each picker.
  expect(await pickAll()).toEqual([[], [], []]);
  phone.answer = picked('a.jpg', 'b.jpg', 'c.jpg');
  // Three files come back for a limit of 2, and the slice in `pickFromLibrary` leaves a.jpg and
  // b.jpg.
  const [photosPicked] = await pickAll();
  expect(photosPicked.map(({ uri, name }) => [uri, name])).toEqual([
    ['file:///cache/a.jpg', 'a.jpg'],
    ['file:///cache/b.jpg', 'b.jpg'],
  ]);
});
