import type { AccessibilityRole, KeyDownEvent } from 'react-native';

const otherControls: AccessibilityRole[] = ['switch', 'checkbox', 'radio', 'tab'];

/** In a browser the space bar presses only buttons by itself, and scrolls the page over a switch or a tab. */
export function pressBySpace(role: AccessibilityRole, press: () => void) {
  if (!otherControls.includes(role)) return undefined;
  return (event: KeyDownEvent) => {
    if (event.nativeEvent.key !== ' ' || event.target !== event.currentTarget) return;
    event.preventDefault();
    press();
  };
}
