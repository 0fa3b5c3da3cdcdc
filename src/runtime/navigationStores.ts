/*
 * Keeps three records outside React, which setters write and hooks read. Each write puts a new
 * object in place, since useSyncExternalStore compares snapshots by identity and a changed old
 * object would not cause a redraw.
 */
import { observable, useObserved } from './observable';

// What pages set and the navigation root draws from.

const screenOptions = observable<Record<string, object>>({});
export const screenOptionsStore = {
  setScreenOptionsMap: (map: Record<string, object>) => screenOptions.set({ ...screenOptions.get(), ...map }),
  useScreenOptionsMap: () => useObserved(screenOptions),
};

const badges = observable<Record<number, string>>({});
export const tabbarBadgeStore = {
  // Other indexes keep their texts; an empty text is stored under its index, not removed.
  setTabbarBadges: ({ index = 0, text = '' }: { index?: number; text?: string }) =>
    badges.set({ ...badges.get(), [index]: text }),
  clearTabbarBadges: () => badges.set({}),
  useTabbarBadges: () => useObserved(badges),
};

const titles = observable<Record<string, string | null>>({});
export const navbarTitleStore = {
  setNavbarTitle: ({ key, value }: { key: string; value: string | null }) =>
    titles.set({ ...titles.get(), [key]: value }),
  useNavbarTitles: () => useObserved(titles),
};
