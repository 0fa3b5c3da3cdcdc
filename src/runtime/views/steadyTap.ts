import { isValidElement, useLayoutEffect, useRef, type ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** So near to its last place, in pixels, a finger that taps again comes down. */
const REACH = 16;
/** So near to it a thumb in a hurry may, but there it can also mean a neighbour. */
const THUMB = 48;
/** Touches at one place that follow each other sooner than this, in milliseconds, are one run: nobody looks in between. */
const PAUSE = 500;
/** For so long, in milliseconds, people tap again because nothing seems to happen. */
const PATIENCE = 3000;
/** What came later than this before a tap, in milliseconds, was not seen. It is also Android's time for a double tap. */
const GLANCE = 300;

interface Touch {
  time: number;
  x: number;
  y: number;
  /** Known of a mouse alone. */
  isRepeated?: boolean;
}

interface Control {
  /** Since when it says what it says. */
  since: number;
  /** When it went, or the page beside it, and laid open what was beneath. */
  goneAt: number;
}

interface Run {
  begin: number;
  latest: Touch;
  /** What its first touch has hit. */
  hit?: Control;
  /** What the touch before has hit, if this run may repeat it unread, and until when people have looked. */
  before?: { seenUntil: number; hit?: Control };
}

let run: Run = { begin: -Infinity, latest: { time: -Infinity, x: 0, y: 0 } };

/** When a question of the system's was last answered. It doesn't tell where. */
let answeredAt = -Infinity;

/** A touch by finger or mouse; none for a keyboard's or a screen reader's press, which say first what they press. */
function touchOf(event?: GestureResponderEvent): Touch | undefined {
  const native = event?.nativeEvent;
  if (native?.changedTouches) {
    const touch = native.changedTouches[0];
    // A touch ahead of the app's clock would seem to go on for ever, should React Native start that with the app one day.
    return touch && { time: Math.min(touch.timestamp, performance.now()), x: touch.pageX, y: touch.pageY };
  }
  // A browser tells of a press by a click, whose `detail` counts those of a mouse that follow each other at one place.
  const click = native as unknown as PointerEvent | undefined;
  if (!click?.detail) return undefined;
  const isRepeated = click.pointerType === 'mouse' ? click.detail > 1 : undefined;
  return { time: click.timeStamp, x: click.pageX, y: click.pageY, isRepeated };
}

function note(touch: Touch): void {
  const { begin, latest, hit, before } = run;
  // The control and the view around all tell of the same touch.
  if (touch.time === latest.time) return;
  const distance = touch.isRepeated === false ? Infinity : Math.hypot(touch.x - latest.x, touch.y - latest.y);
  const pause = touch.time - latest.time;
  if (touch.isRepeated || (distance < REACH && pause < PAUSE)) {
    run.latest = touch;
    return;
  }
  run = { begin: touch.time, latest: touch };
  // Who taps on after a touch that didn't count has seen no more than before it.
  if (distance < THUMB && pause < PAUSE) run.before = hit || !before ? { seenUntil: begin, hit } : before;
  else if (distance < REACH && pause < PATIENCE)
    run.before = { seenUntil: Math.max(latest.time, touch.time - GLANCE), hit };
}

/** To be told of every touch, also of those that hit nothing. One that scrolls is none. */
export function noteTouch(event: GestureResponderEvent): void {
  const touch = touchOf(event);
  if (touch) note(touch);
}

/**
 * Whether a press counts. One that repeats the touch before it, at the same place, counts only for what the first has
 * hit, and one beside it for what stood there before: nobody has read what came since.
 */
function counts(event: GestureResponderEvent | undefined, control: Control): boolean {
  const touch = touchOf(event);
  if (!touch) return true;
  note(touch);
  const { begin, before } = run;
  if (touch.time < answeredAt + GLANCE) return false;
  // A layer may close at the end of a touch, whose click in a browser then hits what lies beneath.
  if (touch.time === begin && !run.hit) {
    const cameAt = Math.max(control.since, before?.hit?.goneAt ?? -Infinity);
    if (!before || cameAt < before.seenUntil) run.hit = control;
  }
  return run.hit === control && (touch.time === begin || control.since < begin);
}

/**
 * Shows a question of the system's, which takes any tap, once the finger has paused. Until then the control that calls for
 * it takes none either. The function that it returns calls it off.
 */
export function afterQuickTaps(show: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function showOrWait() {
    const rest = Math.max(run.latest.time, answeredAt) + GLANCE - performance.now();
    if (rest > 0) {
      run.hit = undefined;
      timer = setTimeout(showOrWait, rest);
    } else show();
  }
  showOrWait();
  return () => clearTimeout(timer);
}

/** To be told when a question of the system's is answered: the tap's second half may hit what lies beneath. */
export function noteAnswer(): void {
  answeredAt = performance.now();
}

/** What a control says, but for its numbers: they may count on, and it still does the same. */
function wordsOf(node: ReactNode): string {
  if (typeof node === 'string') return `${node.replace(/\d+/g, '')} `;
  if (isValidElement<{ children?: ReactNode }>(node)) return wordsOf(node.props.children);
  return Array.isArray(node) ? node.map(wordsOf).join('') : '';
}

/**
 * Keeps taps from a press handler that repeat one on something else. A control says its `content`, or else its `label`.
 * A tab also tells by `page` when it changes the page beside it.
 */
export function useSteadyTap<Event extends GestureResponderEvent>(
  onTap: ((event: Event) => void) | null | undefined,
  content?: ReactNode,
  label?: string,
  page?: unknown,
): (event: Event) => void {
  const control = useRef<Control>({ since: Infinity, goneAt: -Infinity });
  const words = wordsOf(content) || label;
  // A busy device may run an effect long after what it belongs to is seen.
  useLayoutEffect(() => {
    control.current.since = performance.now();
  }, [words]);
  useLayoutEffect(() => {
    const { current } = control;
    return () => {
      current.goneAt = performance.now();
    };
  }, [page]);
  return (event) => {
    if (counts(event, control.current)) onTap?.(event);
  };
}
