import { requireOptionalNativeModule } from 'expo';
import { Platform } from 'react-native';
import { AMAP_ANDROID_KEY, AMAP_IOS_KEY } from '../config/constants';

export interface AmapPosition {
  /** As Chinese maps count it. */
  location: { latitude: number; longitude: number; [field: string]: unknown };
  [field: string]: unknown;
}

interface AmapModule {
  initialise(key: string): Promise<void>;
  setPurpose(purpose: 'SignIn'): Promise<void>;
  stop(): Promise<void>;
  getCurrentPosition(): Promise<AmapPosition>;
}

const native = requireOptionalNativeModule<AmapModule>('RovalyAmap');

/** One position for a sign-in from the map's SDK; there is none in builds without it. */
export const locateWithAmap = native
  ? async (): Promise<AmapPosition> => {
      await native.initialise(Platform.OS === 'ios' ? AMAP_IOS_KEY : AMAP_ANDROID_KEY);
      await native.setPurpose('SignIn');
      await native.stop();
      return native.getCurrentPosition();
    }
  : null;
