import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export const getApplicationId = (): string | null => Application.applicationId;

/** The device and its system; the backend shows `deviceName` among a member's devices. */
export function getSystemInfoSync() {
  return {
    deviceName: Device.deviceName || Device.modelName || Device.osName || 'Android',
    brand: Device.brand,
    modelName: Device.modelName,
    osName: Device.osName,
    osVersion: Device.osVersion,
    osBuildId: Device.osBuildId,
    platformApiLevel: Device.platformApiLevel,
    platform: Platform.OS,
  };
}
