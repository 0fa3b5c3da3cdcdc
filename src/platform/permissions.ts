import { PermissionsAndroid, type Permission, type PermissionStatus, type Rationale } from 'react-native';

/** The system's question for one permission, with the reason that it may show first. */
export const requestAndroidPermission = (permission: Permission, rationale?: Rationale): Promise<PermissionStatus> =>
  PermissionsAndroid.request(permission, rationale);

/** Whether the user allows all of them. */
export async function requestAllPermissions(permissions: Permission[]): Promise<boolean> {
  const answers = await PermissionsAndroid.requestMultiple(permissions);
  return permissions.every((permission) => answers[permission] === PermissionsAndroid.RESULTS.GRANTED);
}
