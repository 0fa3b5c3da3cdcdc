/*
 * Joins a Wi-Fi network or reads the SSID of the current one through a native module. Both calls
 * go through withPermission, which asks for fine location first. Refusals, a build without the
 * module and failures all resolve to an answer with status 'error', so callers check the status
 * rather than catch.
 */
import { requireOptionalNativeModule } from 'expo';
import { PermissionsAndroid } from 'react-native';
import { worded } from './alertWording';

interface WifiModule {
  connectToProtectedSSID(ssid: string, password: string, isWEP: boolean, isHidden: boolean): Promise<void>;
  getCurrentWifiSSID(): Promise<string>;
}

interface WifiAnswer {
  status: 'success' | 'error';
  message?: string;
  SSID?: string;
}

const native = requireOptionalNativeModule<WifiModule>('RovalyWifi');

async function withPermission(work: (wifi: WifiModule) => Promise<WifiAnswer>): Promise<WifiAnswer> {
  try {
    const granted = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION, {
      title: worded('需要使用位置权限连接 WiFi'),
      message: worded('此应用需要使用位置权限扫描并连接 WiFi'),
      buttonNegative: worded('拒绝'),
      buttonPositive: worded('允许'),
    });
    if (granted !== PermissionsAndroid.RESULTS.GRANTED) return { status: 'error', message: 'no_permission' };
    if (!native) return { status: 'error', message: 'WiFi module is not part of this build' };
    // The await keeps a rejected work inside this try; a bare return would let it pass the catch.
    return await work(native);
  } catch (error) {
    return { status: 'error', message: String(error) };
  }
}

export const wifi = {
  connect: ({ SSID, password, isWEP }: { SSID: string; password: string; isWEP?: boolean }) =>
    withPermission(async (module) => {
      // A missing isWEP counts as false, and the network is never announced as hidden.
      await module.connectToProtectedSSID(SSID, password, Boolean(isWEP), false);
      return { status: 'success' };
    }),
  currentSSID: () => withPermission(async (module) => ({ status: 'success', SSID: await module.getCurrentWifiSSID() })),
};
