import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import { PermissionsAndroid } from 'react-native';

/** The whole service, for web pages that call it by name. */
export const locationService: Record<string, unknown> = Location;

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

export const LOCATION_TASK = 'rovaly:location';

const WATCH_OPTIONS = { accuracy: Location.Accuracy.High, timeInterval: 5000 };

let onTaskFixes: ((fixes: Fix[]) => void) | undefined;

// The system runs the task by its name, so it has to be there as soon as the app is loaded.
TaskManager.defineTask<{ locations?: Fix[] }>(LOCATION_TASK, async ({ data, error }) => {
  if (error) console.warn('locationTask:error', error.message);
  else if (data?.locations) onTaskFixes?.(data.locations);
});

export const deviceLocation = {
  async getPermission(): Promise<LocationPermission> {
    return (await Location.getForegroundPermissionsAsync()).status;
  },

  /** Asks for the precise and the rough position in one prompt; the user may allow only the latter. */
  async requestBothPermissions(): Promise<void> {
    const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PermissionsAndroid.PERMISSIONS;
    await PermissionsAndroid.requestMultiple([ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION]);
  },

  async requestPermission(): Promise<LocationPermission> {
    return (await Location.requestForegroundPermissionsAsync()).status;
  },

  getCurrentPosition: (accuracy: 'balanced' | 'highest' = 'balanced'): Promise<Fix> =>
    Location.getCurrentPositionAsync({
      accuracy: accuracy === 'highest' ? Location.Accuracy.Highest : Location.Accuracy.Balanced,
    }),

  getLastKnownPosition: (): Promise<Fix | null> => Location.getLastKnownPositionAsync(),

  watchPosition: (onFix: (fix: Fix) => void): Promise<LocationSubscription> =>
    Location.watchPositionAsync(WATCH_OPTIONS, onFix),

  /** Goes on while the app is out of sight, with a notification that says so. */
  async startBackgroundUpdates(onFixes: (fixes: Fix[]) => void): Promise<void> {
    onTaskFixes = onFixes;
    if (await Location.hasStartedLocationUpdatesAsync(LOCATION_TASK)) return;
    await Location.startLocationUpdatesAsync(LOCATION_TASK, {
      ...WATCH_OPTIONS,
      foregroundService: {
        notificationTitle: 'Rovaly',
        notificationBody: '正在使用您的位置',
        killServiceOnDestroy: true,
      },
    });
  },

  async stopBackgroundUpdates(): Promise<void> {
    onTaskFixes = undefined;
    if (await Location.hasStartedLocationUpdatesAsync(LOCATION_TASK)) {
      await Location.stopLocationUpdatesAsync(LOCATION_TASK);
    }
  },
};
