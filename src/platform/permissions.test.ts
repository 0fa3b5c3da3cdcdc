/*
 * Runs `requestAllPermissions` on pretended Android versions, with a system that grants the listed
 * names and refuses the others for good.
 */
import { PermissionsAndroid, Platform, type Permission } from 'react-native';
import { requestAllPermissions } from './permissions';

const wanted: Permission[] = ['android.permission.CAMERA', 'android.permission.READ_EXTERNAL_STORAGE'];

/** Newer systems refuse what they have done away with, without a question. */
test.each([
  [28, wanted, true],
  [33, ['android.permission.CAMERA'], true],
  [33, [], false],
])('on Android %i the user is asked for what it still has', async (version, granted, areAllowed) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version as never);
  jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockImplementation(
      async (names) =>
        Object.fromEntries(
          names.map((name) => [name, (granted as string[]).includes(name) ? 'granted' : 'never_ask_again']),
        ) as never,
    );
  // On 33 the storage permission, whose last version is 32, is filtered out, so the camera's grant
  // alone gives true; on 28 both must be granted.
  expect(await requestAllPermissions(wanted)).toBe(areAllowed);
});
