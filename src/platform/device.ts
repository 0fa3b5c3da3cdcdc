import { applicationId } from 'expo-application';
import { brand, deviceName, modelName, osBuildId, osName, osVersion, platformApiLevel } from 'expo-device';
import { Platform } from 'react-native';

export const getApplicationId = (): string | null => applicationId;

/** The device and its system; the backend shows `deviceName` among a member's devices. */
export function getSystemInfoSync() {
  return {
    deviceName: deviceName || modelName || osName || 'Android',
    brand,
    modelName,
    osName,
    osVersion,
    osBuildId,
    platformApiLevel,
    platform: Platform.OS,
  };
}
