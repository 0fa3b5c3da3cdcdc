import { isValidElement, useEffect, useState, type ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** A tap that ends sooner after the one before it, in milliseconds, was begun before its target could be read. */
const DOUBLE_TAP_TIME = 500;
/** So near to its first place, in pixels, a finger that taps twice comes down again. */
const DOUBLE_TAP_REACH = 20;

interface Tap {
  time: number;
  x: number;
  y: number;
}

let latest: (Tap & { target: TapTarget }) | null = null;
let tapCount = 0;

/** When the latest tap was taken by the app's clock, since what others draw tells of no touches. */
let takenAt = -Infinity;
/** The latest tap was on what others draw above the pages, or has called for it: its second half is meant for no page. */
let isPageCovered = false;

const restOfDoubleTap = () => takenAt + DOUBLE_TAP_TIME - performance.now();

/**
 * Shows what takes any tap, such as the system's alerts, once the second half of a double tap can't come any more. Until
 * then the pages take no tap either. The function that it returns calls it off.
 */
export function afterDoubleTap(show: () => void): () => void {
  const rest = restOfDoubleTap();
  if (rest > 0) {
    isPageCovered = true;
    const timer = setTimeout(show, rest);
    return () => clearTimeout(timer);
  }
  show();
  return () => {};
}

/** To be told of a tap on what others draw, `ago` milliseconds later, so that its second half stays off the page beneath. */
export function noteTapAbovePage(ago = 0): void {
  takenAt = performance.now() - ago;
  isPageCovered = true;
}

/** A press by finger or mouse; none for a keyboard's or a screen reader's, which say first what they press. */
function tapOf(event?: GestureResponderEvent): Tap | undefined {
  const native = event?.nativeEvent;
  if (native?.changedTouches) {
    const touch = native.changedTouches[0];
    return touch && { time: touch.timestamp, x: touch.pageX, y: touch.pageY };
  }
  // A browser tells of a press by a click, whose `detail` counts the taps.
  const click = native as unknown as MouseEvent | undefined;
  return click?.detail ? { time: click.timeStamp, x: click.pageX, y: click.pageY } : undefined;
}

function textOf(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number') return `${node} `;
  if (isValidElement<{ children?: ReactNode }>(node)) return textOf(node.props.children);
  return Array.isArray(node) ? node.map(textOf).join('') : '';
}

/**
 * What can be tapped, and what it has said. A second tap that follows quickly counts only where the first one could have
 * been meant: not on what has appeared since, says something else now, or has moved under the finger.
 */
class TapTarget {
  private caption?: ReactNode;
  /** What it said when the latest tap came that it has been drawn after; nothing if it wasn't there. */
  private captionBefore?: ReactNode;
  private drawnAfter = -1;

  /** To be told of each drawing. Texts are looked at only once a quick tap comes. */
  draw(caption: ReactNode[]): void {
    if (this.drawnAfter !== tapCount) this.captionBefore = this.caption;
    this.drawnAfter = tapCount;
    this.caption = caption;
  }

  private hasChanged(): boolean {
    if (this.drawnAfter !== tapCount) return false;
    return this.captionBefore === undefined || textOf(this.captionBefore) !== textOf(this.caption);
  }

  private hasMovedUnder({ x, y }: Tap): boolean {
    return latest!.target !== this && Math.hypot(x - latest!.x, y - latest!.y) < DOUBLE_TAP_REACH;
  }

  /** Whether a press counts here. */
  takes(event?: GestureResponderEvent): boolean {
    const tap = tapOf(event);
    if (!tap) return true;
    if (isPageCovered && restOfDoubleTap() > 0) return false;
    const isQuick = latest !== null && tap.time - latest.time < DOUBLE_TAP_TIME;
    if (isQuick && (this.hasMovedUnder(tap) || this.hasChanged())) return false;
    latest = { ...tap, target: this };
    tapCount += 1;
    takenAt = performance.now();
    isPageCovered = false;
    return true;
  }
}

/** Keeps the second half of a double tap from a press handler. `caption` is what the touchable says. */
export function useSteadyTap<Event extends GestureResponderEvent>(
  onTap: ((event: Event) => void) | null | undefined,
  ...caption: ReactNode[]
): (event: Event) => void {
  const [target] = useState(() => new TapTarget());
  useEffect(() => target.draw(caption));
  return (event) => {
    if (target.takes(event)) onTap?.(event);
  };
}
