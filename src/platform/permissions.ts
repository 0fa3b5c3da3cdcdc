import { PermissionsAndroid, Platform, type Permission, type PermissionStatus, type Rationale } from 'react-native';

/** The system's question for one permission, with the reason that it may show first. */
export const requestAndroidPermission = (permission: Permission, rationale?: Rationale): Promise<PermissionStatus> =>
  PermissionsAndroid.request(permission, rationale);

/** After these versions of Android, files need no such permission, and asking for it is always refused. */
const lastVersions: Partial<Record<Permission, number>> = {
  'android.permission.READ_EXTERNAL_STORAGE': 32,
  'android.permission.WRITE_EXTERNAL_STORAGE': 29,
};

/** Whether the user allows all of them. */
export async function requestAllPermissions(permissions: Permission[]): Promise<boolean> {
  const wanted = permissions.filter((permission) => Number(Platform.Version) <= (lastVersions[permission] ?? Infinity));
  const answers = await PermissionsAndroid.requestMultiple(wanted);
  return wanted.every((permission) => answers[permission] === PermissionsAndroid.RESULTS.GRANTED);
}
