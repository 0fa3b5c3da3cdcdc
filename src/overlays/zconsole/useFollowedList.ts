import { useEffect, useState } from 'react';
import { logEvents } from '../../net/logStore';

/** A list of the log store, taken anew after each event, but outside of the call that raised it. */
export function useFollowedList<Item>(event: 'log' | 'network', getList: () => Item[]): Item[] {
  const [items, setItems] = useState(getList);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const follow = () => {
      timer ??= setTimeout(() => {
        timer = undefined;
        setItems(getList());
      }, 0);
    };
    logEvents.on(event, follow);
    follow();
    return () => {
      clearTimeout(timer);
      logEvents.removeListener(event, follow);
    };
  }, [event, getList]);
  return items;
}
