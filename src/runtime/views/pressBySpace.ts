import type { AccessibilityRole, KeyDownEvent } from 'react-native';

/** A phone presses whatever has the keyboard's focus by itself. */
export function pressBySpace(
  _role: AccessibilityRole,
  _press: () => void,
): ((event: KeyDownEvent) => void) | undefined {
  return undefined;
}
