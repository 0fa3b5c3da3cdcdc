import { useSyncExternalStore } from 'react';

/** A value that pages set and the navigation root draws from. */
function createValue<T>(initial: T) {
  let value = initial;
  const listeners = new Set<() => void>();
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  const get = () => value;
  return {
    update(change: (value: T) => T) {
      value = change(value);
      listeners.forEach((listener) => listener());
    },
    use: () => useSyncExternalStore(subscribe, get),
  };
}

const screenOptions = createValue<Record<string, object>>({});
export const screenOptionsStore = {
  setScreenOptionsMap: (map: Record<string, object>) => screenOptions.update((known) => ({ ...known, ...map })),
  useScreenOptionsMap: screenOptions.use,
};

const badges = createValue<Record<number, string>>({});
export const tabbarBadgeStore = {
  setTabbarBadges: ({ index = 0, text = '' }: { index?: number; text?: string }) =>
    badges.update((known) => ({ ...known, [index]: text })),
  clearTabbarBadges: () => badges.update(() => ({})),
  useTabbarBadges: badges.use,
};

const titles = createValue<Record<string, string | null>>({});
export const navbarTitleStore = {
  setNavbarTitle: ({ key, value }: { key: string; value: string | null }) =>
    titles.update((known) => ({ ...known, [key]: value })),
  useNavbarTitles: titles.use,
};
