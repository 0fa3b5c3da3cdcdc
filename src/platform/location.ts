import * as Expo from 'expo-location';
import { Location, LocationProfile, PositionWatchHandle } from 'expo-location/next';
import { worded } from './alertWording';

export type LocationPermission = 'granted' | 'denied' | 'undetermined';

export interface Coordinates {
  latitude: number;
  longitude: number;
  /** In metres. */
  accuracy: number | null;
  altitude: number | null;
  altitudeAccuracy: number | null;
  heading: number | null;
  /** In metres a second. */
  speed: number | null;
}

export interface Fix {
  coords: Coordinates;
  timestamp: number;
}

export interface LocationSubscription {
  remove(): void;
}

type Position = NonNullable<Awaited<ReturnType<typeof Location.getPosition>>>;

const toFix = ({ coordinates, timestamp, ...measured }: Position): Fix => ({
  coords: {
    ...coordinates,
    accuracy: measured.horizontalAccuracy,
    altitude: measured.altitude,
    altitudeAccuracy: measured.verticalAccuracy,
    heading: measured.heading,
    speed: measured.speed,
  },
  timestamp,
});

/** What was allowed once, and has run out, counts as "denied" to the system, though it would ask again. */
const toPermission = (answer: { status: LocationPermission; canAskAgain: boolean }): LocationPermission =>
  answer.status === 'denied' && answer.canAskAgain ? 'undetermined' : answer.status;

/**
 * In seconds. Without Google's services, or an answer of theirs, the phone's own are asked: a page that waits ten
 * seconds hears from both. Satellites aren't seen from indoors; then the last known position is the answer.
 */
const BALANCED = { maxCachedAge: 60, timeout: 4 };
const HIGHEST = { profile: LocationProfile.OTHER_NAVIGATION, timeout: 10 };
const WATCH_INTERVAL = 5;

let backgroundWatch: LocationSubscription | undefined;

// Cut short with the app, a session would begin anew with its next start.
Location.stopBackgroundSession().catch((error) => console.warn('stopBackgroundSession:error', error));

export const deviceLocation = {
  getPermission: async (): Promise<LocationPermission> => toPermission(await Location.getForegroundPermissions()),

  /** Asks for the precise and the rough position in one prompt; the user may allow only the latter. */
  requestPermission: async (): Promise<LocationPermission> =>
    toPermission(await Location.requestForegroundPermissions()),

  async getCurrentPosition(accuracy: 'balanced' | 'highest' = 'balanced'): Promise<Fix> {
    const position = await Location.getPosition(accuracy === 'highest' ? HIGHEST : BALANCED);
    if (!position) throw new Error('The device knows no position');
    return toFix(position);
  },

  async getLastKnownPosition(): Promise<Fix | null> {
    const position = await Location.getPosition({ timeout: 0 });
    return position && toFix(position);
  },

  async watchPosition(onFix: (fix: Fix) => void): Promise<LocationSubscription> {
    const watch = new PositionWatchHandle(LocationProfile.OTHER_NAVIGATION).withInterval(WATCH_INTERVAL);
    watch.restart();
    watch.addListener(
      (position) => onFix(toFix(position)),
      (error) => console.warn('watchPosition:error', error.message),
    );
    return { remove: () => watch.dispose() };
  },

  /** Goes on while the app is out of sight, with a notification that says so. */
  async startBackgroundUpdates(onFixes: (fixes: Fix[]) => void): Promise<void> {
    await Location.ensureBackgroundSessionStarted({
      notificationTitle: 'Rovaly',
      notificationBody: worded('正在使用您的位置'),
      stopOnTaskRemoved: true,
    });
    const watch = await deviceLocation.watchPosition((fix) => onFixes([fix]));
    backgroundWatch?.remove();
    backgroundWatch = watch;
  },

  async stopBackgroundUpdates(): Promise<void> {
    backgroundWatch?.remove();
    backgroundWatch = undefined;
    await Location.stopBackgroundSession();
  },
};

/** The service's older functions, which web pages call by name. */
export const locationService: Record<string, unknown> = {
  ...Expo,
  getCurrentPositionAsync: ({ accuracy = Expo.Accuracy.Balanced } = {}) =>
    deviceLocation.getCurrentPosition(accuracy > Expo.Accuracy.Balanced ? 'highest' : 'balanced'),
  getLastKnownPositionAsync: () => deviceLocation.getLastKnownPosition(),
};
