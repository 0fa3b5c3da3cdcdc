import { useLayoutEffect, useReducer, useRef } from 'react';

/**
 * Changes a value that its host keeps. Changes that end before the host has drawn the last one, such as two uploads at
 * once, build on each other; one that answers undefined changes nothing.
 */
export function useNewestValue<Value>(value: Value, onChange: (value: Value) => void) {
  const newest = useRef(value);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Whatever the host made of the last change is what the next one starts from.
  useLayoutEffect(() => {
    newest.current = value;
  });
  return (change: (newest: Value) => Value | undefined): void => {
    const changed = change(newest.current);
    if (changed === undefined) return;
    newest.current = changed;
    redraw();
    onChange(changed);
  };
}
