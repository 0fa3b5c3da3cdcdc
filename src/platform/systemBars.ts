import { setStyle } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';

export interface StatusBarLook {
  /** "light" icons belong on a dark header. */
  icons: 'light' | 'dark';
  backgroundColor: string;
}

/** The bars are transparent, so the app's own views give them their colour; only their icons are set here. */
export function setStatusBar({ icons }: StatusBarLook): void {
  StatusBar.setBarStyle(icons === 'light' ? 'light-content' : 'dark-content');
}

function isDarkColor(color: string): boolean {
  const digits = /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(color)?.[1];
  if (!digits) return false;
  const width = digits.length / 3;
  const [red, green, blue] = [0, 1, 2].map((index) => {
    const channel = digits.slice(index * width, (index + 1) * width);
    return parseInt(channel.padEnd(2, channel), 16);
  });
  return red * 0.299 + green * 0.587 + blue * 0.114 < 128;
}

export const setNavigationBarColor = (color: string) => setStyle(isDarkColor(color) ? 'light' : 'dark');

export const setNavigationBarTranslucent = () => setStyle('auto');
