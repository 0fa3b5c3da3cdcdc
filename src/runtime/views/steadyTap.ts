import { isValidElement, useLayoutEffect, useState, type ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** Touches that follow each other sooner than this, in milliseconds, are one run: nobody has looked in between. */
const PAUSE = 500;
/** What has stood for so long, in milliseconds, can have been seen before a tap. Reading it takes longer. */
const STANDING = 300;
/** So near to its first place, in pixels, a finger that taps twice comes down again. */
const REACH = 16;

interface Touch {
  time: number;
  x: number;
  y: number;
}

interface Run {
  begin: number;
  end: number;
  /** What others draw above the pages was touched, or is about to appear: the rest is meant for no page. */
  isCovered: boolean;
  taps: (Touch & { target: TapTarget })[];
}

const runFrom = (time: number): Run => ({ begin: time, end: time, isCovered: false, taps: [] });

/** The latest run of quick touches, whatever they have hit. */
let run = runFrom(-Infinity);

/** When a page last came to the front. Its controls may have stood there long before, unseen. */
let shownAt = -Infinity;

/** To be told of each page that comes to the front, also of one that another page has covered. */
export function notePageShown(): void {
  shownAt = performance.now();
}

function noteTime(time: number): void {
  if (time - run.end >= PAUSE) run = runFrom(time);
  run.end = Math.max(run.end, time);
}

/**
 * Shows what takes any tap, such as the system's alerts, once the finger has paused. Until then the pages take no tap
 * either. The function that it returns calls it off.
 */
export function afterQuickTaps(show: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function showOrWait() {
    const rest = run.end + PAUSE - performance.now();
    if (rest > 0) {
      run.isCovered = true;
      timer = setTimeout(showOrWait, rest);
    } else show();
  }
  showOrWait();
  return () => clearTimeout(timer);
}

/** To be told of a tap on what others draw, `ago` milliseconds later, so that quick ones after it stay off the page. */
export function noteTapAbovePage(ago = 0): void {
  noteTime(performance.now() - ago);
  run.isCovered = true;
}

/** A touch by finger or mouse; none for a keyboard's or a screen reader's press, which say first what they press. */
function touchOf(event?: GestureResponderEvent): Touch | undefined {
  const native = event?.nativeEvent;
  if (native?.changedTouches) {
    const touch = native.changedTouches[0];
    // A touch ahead of the app's clock would seem to go on for ever, should React Native start that with the app one day.
    return touch && { time: Math.min(touch.timestamp, performance.now()), x: touch.pageX, y: touch.pageY };
  }
  // A browser tells of a press by a click, whose `detail` counts the taps.
  const click = native as unknown as MouseEvent | undefined;
  return click?.detail ? { time: click.timeStamp, x: click.pageX, y: click.pageY } : undefined;
}

/** To be told of every touch, also of those that hit nothing. One that scrolls is none. */
export function noteTouch(event: GestureResponderEvent): void {
  const touch = touchOf(event);
  if (touch) noteTime(touch.time);
}

/** What a control says, but for its numbers: they may count on, and it still does the same. */
function wordsOf(node: ReactNode): string {
  if (typeof node === 'string') return `${node.replace(/\d+/g, '')} `;
  if (isValidElement<{ children?: ReactNode }>(node)) return wordsOf(node.props.children);
  return Array.isArray(node) ? node.map(wordsOf).join('') : '';
}

/**
 * What can be tapped. A tap counts only where it can have been meant: on what already stood there, saying the same, when
 * the run of quick touches began, and has not moved under the finger since.
 */
class TapTarget {
  private caption: ReactNode[] = [];
  private words?: string;
  private since = Infinity;

  /** To be told of each drawing. */
  draw(caption: ReactNode[]): void {
    const isSame = this.words !== undefined && caption.every((node, index) => node === this.caption[index]);
    this.caption = caption;
    if (isSame) return;
    const words = caption.map(wordsOf).join('');
    if (words === this.words) return;
    this.words = words;
    this.since = performance.now();
  }

  /** Whether a press counts here. */
  takes(event: GestureResponderEvent | undefined, keepsMeaning: boolean): boolean {
    const touch = touchOf(event);
    if (!touch) return true;
    noteTime(touch.time);
    const hasMovedHere = run.taps.some(
      ({ target, x, y }) => target !== this && Math.hypot(touch.x - x, touch.y - y) < REACH,
    );
    run.taps.push({ ...touch, target: this });
    const wasSeen = this.since <= run.begin - STANDING && shownAt <= touch.time - STANDING;
    return !run.isCovered && !hasMovedHere && (keepsMeaning || wasSeen);
  }
}

/** For all that can be tapped. */
export interface Steadiness {
  /**
   * It does what it always does, whatever it says now, and nothing that another tap can't undo: it sorts, or leads back.
   * So it takes a tap before anybody can have read it.
   */
  keepsMeaning?: boolean;
}

/** Keeps taps from a press handler that were begun before its target could be read. `caption` is what that says. */
export function useSteadyTap<Event extends GestureResponderEvent>(
  onTap: ((event: Event) => void) | null | undefined,
  caption: ReactNode[] = [],
  { keepsMeaning = false }: Steadiness = {},
): (event: Event) => void {
  const [target] = useState(() => new TapTarget());
  // A busy device may run an effect long after what it belongs to is seen.
  useLayoutEffect(() => target.draw(caption));
  return (event) => {
    if (target.takes(event, keepsMeaning)) onTap?.(event);
  };
}
