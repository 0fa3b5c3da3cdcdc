/*
 * Makes a scroll area a tab stop while its content overflows and nothing inside it can take the
 * focus, and checks again whenever the area or its first child changes size.
 */
import { useEffect, type RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

const controls = '[tabindex="0"], a[href], input, textarea, iframe';

export function useKeyboardReach(scroller: RefObject<ScrollViewInstance | null>, isDrawn = true) {
  useEffect(() => {
    if (!isDrawn) return undefined;
    const area = scroller.current as unknown as HTMLElement;
    const look = () => {
      const isCut = area.scrollHeight > area.clientHeight || area.scrollWidth > area.clientWidth;
      // querySelector looks at descendants alone, so the tabindex set on the area itself does not
      // count as a control at the next look.
      if (isCut && !area.querySelector(controls)) area.tabIndex = 0;
      else area.removeAttribute('tabindex');
    };
    // What comes or goes within changes the content's size.
    const observer = new ResizeObserver(look);
    observer.observe(area);
    observer.observe(area.firstElementChild!);
    return () => observer.disconnect();
  }, [scroller, isDrawn]);
}
