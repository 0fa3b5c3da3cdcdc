import * as Location from 'expo-location';
import type { Fix, LocationPermission, LocationSubscription } from './location';

export type * from './location';

export const locationService: Record<string, unknown> = Location;

let lastFix: Fix | null = null;
/** What the browser's own question ended with: not every browser tells it afterwards. */
let lastAnswer: LocationPermission = 'undetermined';

function toFix({ coords, timestamp }: GeolocationPosition): Fix {
  const { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed } = coords;
  lastFix = { coords: { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed }, timestamp };
  lastAnswer = 'granted';
  return lastFix;
}

const locate = (options?: PositionOptions): Promise<Fix> =>
  new Promise((resolve, reject) => {
    if (!navigator.geolocation) {
      reject(new Error('Geolocation is not available in this browser'));
      return;
    }
    navigator.geolocation.getCurrentPosition(
      (position) => resolve(toFix(position)),
      (error) => {
        if (error.code === error.PERMISSION_DENIED) lastAnswer = 'denied';
        reject(new Error(error.message));
      },
      options,
    );
  });

async function getPermission(): Promise<LocationPermission> {
  const known = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => null);
  return !known || known.state === 'prompt' ? lastAnswer : known.state;
}

/** A browser asks when a page first wants the position, so that is how it is made to ask. */
async function requestPermission(): Promise<LocationPermission> {
  if ((await getPermission()) === 'undetermined') {
    await locate({ maximumAge: Infinity }).catch((error) => {
      if (lastAnswer === 'undetermined') lastAnswer = 'granted';
      console.warn('requestPermission', String(error));
    });
  }
  return getPermission();
}

export const deviceLocation = {
  getPermission,
  requestPermission,
  getCurrentPosition: (accuracy: 'balanced' | 'highest' = 'balanced') =>
    locate({ enableHighAccuracy: accuracy === 'highest', maximumAge: 10_000 }),
  getLastKnownPosition: async () => lastFix,

  async watchPosition(onFix: (fix: Fix) => void): Promise<LocationSubscription> {
    let lastTime = 0;
    const id = navigator.geolocation.watchPosition(
      (position) => {
        if (position.timestamp - lastTime < 5000) return;
        lastTime = position.timestamp;
        onFix(toFix(position));
      },
      (error) => console.warn('watchPosition:error', error.message),
      { enableHighAccuracy: true },
    );
    return { remove: () => navigator.geolocation.clearWatch(id) };
  },

  /** A page out of sight gets no position, so there is nothing to start. */
  startBackgroundUpdates: async (_onFixes: (fixes: Fix[]) => void) => {},
  stopBackgroundUpdates: async () => {},
};
