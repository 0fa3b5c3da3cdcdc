import { addNotify, doNotify, removeNotifies, translateFix, type NotifyOption } from '../net/location';
import { deviceLocation, type Coordinates, type Fix, type LocationSubscription } from '../platform/location';
import { waitAtMost } from './waitAtMost';

interface PositionOptions {
  timeout?: number;
  maximumAge?: number;
  enableHighAccuracy?: boolean;
}

/** Under this name the addresses are kept that hear of positions from the background. */
const LOCATION_TASK = 'rovaly:location';

const watches = new Map<number, Promise<LocationSubscription>>();
let lastWatchId = 0;

/** The device's positions in the manner of the web's `navigator.geolocation`. */
export const positionProvider = {
  getCurrentPosition(success: (fix: Fix) => void, error?: (reason: unknown) => void, options: PositionOptions = {}) {
    const position = deviceLocation.getCurrentPosition(options.enableHighAccuracy ? 'highest' : 'balanced');
    void (options.timeout ? waitAtMost(options.timeout, position) : position).then(
      (fix) => (fix ? success(fix) : error?.('获取位置信息超时')),
      (reason) => error?.(reason),
    );
  },
  watchPosition(success: (fix: Fix) => void, error?: (reason: unknown) => void): number {
    const subscription = deviceLocation.watchPosition(success);
    subscription.catch((reason) => error?.(reason));
    watches.set(++lastWatchId, subscription);
    return lastWatchId;
  },
  clearWatch(id: number): void {
    watches.get(id)?.then(
      (subscription) => subscription.remove(),
      () => {},
    );
    watches.delete(id);
  },
};

const currentPosition = (options?: PositionOptions): Promise<Fix> =>
  new Promise((resolve, reject) => positionProvider.getCurrentPosition(resolve, reject, options));

type OnPosition = (coords: Coordinates) => void;

/** What web pages use of the device's position: one fix by several attempts, and one subscription to its changes. */
export class AdaptedGeolocation {
  /** Whether the listeners of `onLocationChangeActive` are told. */
  private watching = false;
  private readonly watchIds = new Map<OnPosition, number>();
  /** Who wants the changes; kept over a stop, since a later start goes on with them. */
  private listener: { callback: unknown; options?: NotifyOption } | null = null;
  private subscription: LocationSubscription | null = null;
  /** Grows with each start and stop, so that a subscription that was overtaken while it began is given up. */
  private turn = 0;

  /** Answers through exactly one of the two callbacks. */
  async getCurrentPosition(success: OnPosition, error: (reason: string) => void, options?: PositionOptions) {
    try {
      if ((await deviceLocation.requestPermission()) !== 'granted') return error('用户拒绝授权');
    } catch (reason) {
      return error(String(reason));
    }
    const attempts: [name: string, limit: number, locate: () => Promise<Fix | null>][] = [
      ['current', 6000, () => deviceLocation.getCurrentPosition('highest')],
      ['last known', 1000, () => deviceLocation.getLastKnownPosition()],
      ['again', 3000, () => currentPosition(options)],
    ];
    for (const [name, limit, locate] of attempts) {
      const fix = await waitAtMost(limit, locate()).catch((reason) => console.log('getCurrentPosition', name, reason));
      if (fix?.coords) return success(fix.coords);
    }
    const final = await currentPosition(options).catch((reason) => String(reason));
    return typeof final === 'string' ? error(final) : success(final.coords);
  }

  startWatch(): void {
    console.log('startWatch');
    this.watching = true;
    if (this.listener && !this.subscription) void this.subscribe();
  }

  /** Ends the updates, also those that go on while the app is out of sight. */
  async stopWatch(): Promise<void> {
    this.watching = false;
    this.turn += 1;
    this.unsubscribe();
    removeNotifies(LOCATION_TASK);
    await deviceLocation.stopBackgroundUpdates();
  }

  onLocationChangeActive(callback: OnPosition): void {
    this.offLocationChange(callback);
    const id = positionProvider.watchPosition(
      ({ coords }) => this.watching && callback(coords),
      (reason) => console.warn('onLocationChange error', reason),
    );
    this.watchIds.set(callback, id);
  }

  offLocationChange(callback: OnPosition): void {
    const id = this.watchIds.get(callback);
    if (id !== undefined) positionProvider.clearWatch(id);
    this.watchIds.delete(callback);
  }

  offLocationChangeAll(): void {
    for (const callback of this.watchIds.keys()) this.offLocationChange(callback);
  }

  /** Tells each new position on Chinese maps; there is one listener in the whole app, the newest. */
  async onLocationChange(callback: unknown, options?: NotifyOption): Promise<void> {
    this.listener = { callback, options };
    await this.subscribe();
  }

  private unsubscribe() {
    this.subscription?.remove();
    this.subscription = null;
  }

  private async subscribe() {
    const turn = ++this.turn;
    this.unsubscribe();
    const { callback, options } = this.listener!;
    const subscription = await deviceLocation.watchPosition(async (fix) => {
      if (typeof callback !== 'function') return;
      const { coords } = await translateFix(fix);
      if (turn === this.turn) callback(coords);
    });
    if (turn !== this.turn) {
      subscription.remove();
      return;
    }
    this.subscription = subscription;
    addNotify(LOCATION_TASK, options);
    try {
      await deviceLocation.startBackgroundUpdates((locations) => void doNotify(LOCATION_TASK, { locations }));
      if (!this.subscription) await deviceLocation.stopBackgroundUpdates();
    } catch (error) {
      console.warn('startBackgroundUpdates:error', error);
    }
  }
}

export const Geolocation = new AdaptedGeolocation();
