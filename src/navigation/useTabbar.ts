/*
 * Lets components follow the tab bar's visibility, style and items. Three hooks share one
 * subscription that folds each event's argument into React state, so what was emitted before a
 * component mounted is not seen by it.
 */
import { useEffect, useState } from 'react';
import { appConfigBase } from '../config/appConfig';
import { globalEvents } from '../net/globals';
import type { TabbarStyle } from '../runtime/functions/tabBar';

interface TabBarItem {
  index: number;
  text?: string;
}

/** A value that each event of one name changes, for as long as the component is mounted. */
function useEventValue<Value, Name extends keyof AppEvents>(
  event: Name,
  initial: Value,
  reduce: (value: Value, argument: AppEvents[Name][0]) => Value,
) {
  const [value, setValue] = useState(initial);
  useEffect(() => {
    const listener = (...[argument]: AppEvents[Name]) => setValue((known) => reduce(known, argument));
    globalEvents.on(event, listener);
    return () => globalEvents.removeListener(event, listener);
  }, [event, reduce]);
  return value;
}

/**
 * Kept at module level because `reduce` is an effect dependency: a function made anew in each
 * render would resubscribe each time.
 */
const replace = <T>(_known: unknown, next: T): T => next;

function putItem(known: TabBarItem[] | undefined, item: TabBarItem): TabBarItem[] {
  const items = [...(known ?? [])];
  // An index past the end leaves holes: item 2 put into an empty list gives length 3.
  items[item.index] = item;
  return items;
}

export const useTabbar = (): [isVisible: boolean] => [
  useEventValue('useTabbar.enable', appConfigBase.tabbarEnable, replace),
];

export const useTabbarStyle = () =>
  useEventValue<TabbarStyle | undefined, 'EVENT_SET_TABBAR_STYLE'>('EVENT_SET_TABBAR_STYLE', undefined, replace);

export const useTabBarItems = () =>
  useEventValue<TabBarItem[] | undefined, 'EVENT_SET_TABBAR_ITEM'>('EVENT_SET_TABBAR_ITEM', undefined, putItem);
