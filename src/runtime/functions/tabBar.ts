/*
 * Lets pages change the tab bar while it is on screen. Badges and screen options go into stores,
 * whereas style, items and visibility are sent as global events, so those take effect only through
 * whoever listens at that moment.
 */
import { globalEvents } from '../../net/globals';
import { setNavigationBarColor } from '../../platform/systemBars';
import { screenOptionsStore, tabbarBadgeStore } from '../navigationStores';

export interface TabbarStyle {
  color?: string;
  selectedColor?: string;
  backgroundColor?: string;
}

/**
 * Merged into the shared event list, so that emit and its listeners are checked against these
 * argument types.
 */
declare global {
  interface AppEvents {
    EVENT_SET_TABBAR_STYLE: [style: TabbarStyle];
    EVENT_SET_TABBAR_ITEM: [item: { index: number; text?: string }];
    'useTabbar.enable': [isVisible: boolean];
  }
}

export const setTabbarStyle = (style: TabbarStyle) => globalEvents.emit('EVENT_SET_TABBAR_STYLE', style);

export const tabBar = {
  setTabBarBadge({ index, text }: { index: number; text: string }) {
    tabbarBadgeStore.setTabbarBadges({ index, text });
    return { errMsg: 'setTabBarBadge:ok' };
  },
  removeTabBarBadge({ index }: { index: number }) {
    // Removing is setting an empty text for the same index.
    tabbarBadgeStore.setTabbarBadges({ index, text: '' });
    return { errMsg: 'removeTabBarBadge:ok' };
  },
  setTabBarStyle(style: TabbarStyle) {
    setTabbarStyle(style);
    // A style without a background leaves the system's navigation bar as it is.
    if (style.backgroundColor) setNavigationBarColor(style.backgroundColor);
    return { errMsg: 'setTabBarStyle:ok' };
  },
  setTabBarItem(item: { index: number; text?: string }) {
    globalEvents.emit('EVENT_SET_TABBAR_ITEM', item);
    return { errMsg: 'setTabBarItem:ok' };
  },
  showTabBar: () => globalEvents.emit('useTabbar.enable', true),
  hideTabBar: () => globalEvents.emit('useTabbar.enable', false),
  setScreenOptionsMap(map: Record<string, object>) {
    // Applied 100 ms later, so the store still holds the old options when "ok" is returned.
    setTimeout(() => screenOptionsStore.setScreenOptionsMap(map), 100);
    return { errMsg: 'setScreenOptionsMap:ok' };
  },
};
