import type { StatusBarLook } from './systemBars';

/** What a browser on a phone has of a status bar is the colour that the page names as its theme. */
export function setStatusBar({ backgroundColor }: StatusBarLook): void {
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', backgroundColor);
}

export const setNavigationBarColor = (_color: string) => {};
export const setNavigationBarTranslucent = () => {};
