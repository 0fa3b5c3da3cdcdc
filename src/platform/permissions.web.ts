import type { Permission, PermissionStatus, Rationale } from 'react-native';

/** A browser asks by itself, at the moment when a page uses the camera, the microphone or the position. */
export const requestAndroidPermission = async (
  _permission: Permission,
  _rationale?: Rationale,
): Promise<PermissionStatus> => 'granted';

export const requestAllPermissions = async (_permissions: Permission[]) => true;
