/*
 * Scrolls an element along one axis while the left mouse button is held, then settles it on a
 * multiple of the step. A press notes the starting point, movement writes the scroll position
 * directly, and the release picks the step and animates to it.
 */
import { useEffect, type RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { ignoreNextClick } from './trackPull';

const START_DISTANCE = 5;
/** This part of a step more, in the mouse's direction, is enough to go on to the next one. */
const PUSH = 0.3;
const SETTLING_TIME = 400;

export function useMouseDrag(scroller: RefObject<ScrollViewInstance | null>, step: number, vertical: boolean) {
  useEffect(() => {
    const element = scroller.current as unknown as HTMLElement | null;
    if (!element || step === 0) return undefined;
    const scrollSide = vertical ? 'scrollTop' : 'scrollLeft';
    let start: { at: number; scroll: number } | null = null;
    let moved = 0;

    const place = (event: MouseEvent) => (vertical ? event.clientY : event.clientX);
    const begin = (event: MouseEvent) => {
      if (event.button === 0) start = { at: place(event), scroll: element[scrollSide] };
    };
    const move = (event: MouseEvent) => {
      if (!start) return;
      const way = start.at - place(event);
      if (moved === 0 && Math.abs(way) < START_DISTANCE) return;
      moved = way;
      // Snapping would pull against the positions written here. It stays off until the animation
      // after the release has had its time.
      element.style.scrollSnapType = 'none';
      element[scrollSide] = start.scroll + way;
    };
    const end = () => {
      start = null;
      if (moved === 0) return;
      ignoreNextClick(element);
      // With a step of 300, a drag from 300 to 370 gives 1.23 + 0.3, which rounds to step 2; one
      // to 350 gives 1.47 and falls back to step 1.
      const steps = Math.round(element[scrollSide] / step + PUSH * Math.sign(moved));
      moved = 0;
      scroller.current?.scrollTo({ [vertical ? 'y' : 'x']: steps * step, animated: true });
      setTimeout(() => element.style.removeProperty('scroll-snap-type'), SETTLING_TIME);
    };
    const keepPicture = (event: Event) => event.preventDefault();

    element.addEventListener('mousedown', begin);
    element.addEventListener('dragstart', keepPicture);
    // The window listens for these two, so a drag goes on and ends properly even when the mouse
    // has left the element.
    window.addEventListener('mousemove', move);
    window.addEventListener('mouseup', end);
    return () => {
      element.removeEventListener('mousedown', begin);
      element.removeEventListener('dragstart', keepPicture);
      window.removeEventListener('mousemove', move);
      window.removeEventListener('mouseup', end);
    };
  }, [scroller, step, vertical]);
}
