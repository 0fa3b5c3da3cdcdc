import { useMemo } from 'react';
import { Dimensions, useWindowDimensions } from 'react-native';

/** Upright, a tablet shows the app between two black bands of this width. */
const TABLET_PADDING_LEFT_RIGHT = 150;
const TABLET_RATIO = 0.6;
/** Half a phone's screen has a tablet's proportions, but not its size. */
const TABLET_SHORT_SIDE = 600;
const DESIGN_WIDTH = { portrait: 320, landscape: 750 };

export type Orientation = 'portrait' | 'landscape';

/** Turns design pixels into screen pixels; texts are read by their leading number. */
export type Pm = (designPixels?: number | string | null) => number;

interface WindowSize {
  width: number;
  height: number;
}

export function isTabletSize({ width, height }: WindowSize): boolean {
  const shortSide = Math.min(width, height);
  return shortSide >= TABLET_SHORT_SIDE && shortSide / Math.max(width, height) > TABLET_RATIO;
}

export function createPm(size: WindowSize, orientation: Orientation = 'portrait'): Pm {
  const deviceWidth =
    orientation === 'landscape' ? Math.max(size.width, size.height) : Math.min(size.width, size.height);
  const baseWidth = isTabletSize(size) ? deviceWidth - 2 * TABLET_PADDING_LEFT_RIGHT : deviceWidth;
  const factor = baseWidth / DESIGN_WIDTH[orientation];
  console.log('createPmFunc:', orientation, size.width, size.height, factor);
  return (designPixels) => (designPixels ? parseFloat(String(designPixels)) * factor || 0 : 0);
}

let newest: { key: string; pm: Pm }[] = [];

/** All screens of one window size share one function, and so the style sheets made with it. */
function sharedPm(size: WindowSize, orientation: Orientation): Pm {
  const key = `${orientation}:${size.width}x${size.height}`;
  const known = newest.find((entry) => entry.key === key);
  if (known) return known.pm;
  const pm = createPm(size, orientation);
  newest = [{ key, pm }, ...newest].slice(0, 2);
  return pm;
}

/**
 * How wide a band a tablet leaves black on each side. The app fills the width that its pages are designed for, however the
 * tablet is held: on a wider one, banners would end halfway, and a row's value stand far from its caption.
 */
export function sideBandOf(size: WindowSize): number {
  return isTabletSize(size) ? (size.width - sharedPm(size, 'portrait')(DESIGN_WIDTH.portrait)) / 2 : 0;
}

export function useResizeContext(orientation: Orientation = 'portrait'): {
  pm: Pm;
  isTablet: boolean;
  sideBand: number;
} {
  const { width, height } = useWindowDimensions();
  return useMemo(
    () => ({
      pm: sharedPm({ width, height }, orientation),
      isTablet: isTabletSize({ width, height }),
      sideBand: sideBandOf({ width, height }),
    }),
    [width, height, orientation],
  );
}

/** For what is measured outside any component, such as the height of a long list's rows. */
export const getPlatformPx: Pm = (designPixels) => sharedPm(Dimensions.get('window'), 'portrait')(designPixels);
