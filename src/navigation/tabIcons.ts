/*
 * Composes the tab bar's SVG pictures from path strings and files them under the keys that the
 * configured items name. Each tab has an outline for its idle state and a filled form for when it
 * is selected. The table is built once, when the module loads, and `TabIcon` reads it.
 */
import { appConfig } from '../config/appConfig';
import type { TabSlug } from '../config/pageList';
import { colors } from '../runtime/looks';

const icon = (body: string) => `<svg viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">${body}</svg>`;

/**
 * Draws lines only, since `icon` sets `fill="none"` on the root.
 */
const outline = (path: string) =>
  icon(`<path d="${path}" stroke="#616161" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>`);

/**
 * The details come second, so that they are painted over the filled shape. Without any, as for the
 * heart, the empty string adds nothing.
 */
const filled = (shape: string, details = '') =>
  icon(
    `<path d="${shape}" fill="${colors.accent}" stroke="${colors.accent}" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>` +
      (details &&
        `<path d="${details}" stroke="${colors.white}" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>`),
  );

/**
 * Each path starts with an absolute `M`, so several can be joined into one string without shifting
 * each other.
 */
const house = 'M4 10.6 12 4l8 6.6V19a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1Z';
const door = 'M9.5 20v-5.5h5V20';
const car = 'M3.5 16.5v-3.7l1.9-5A2 2 0 0 1 7.3 6.500h9.400a2 2 0 0 1 1.9 1.300l1.9 5v3.700Z';
/**
 * A stroke of length .01 with round caps shows as a dot as wide as the stroke, 1.5; the two here
 * sit at 7 and 17 across.
 */
const carDetails = 'M4 12h16M7 14.300h.01M17 14.300h.01';
/**
 * Bare lines without an area, so they show by their stroke alone, even in the filled picture.
 */
const wheels = 'M6 16.500V18.500M18 16.500V18.5';
const tag =
  'M12.6 4H19a1 1 0 0 1 1 1v6.400a1 1 0 0 1-.3.7l-7.6 7.600a1 1 0 0 1-1.4 0l-6.4-6.400a1 1 0 0 1 0-1.400l7.6-7.600a1 1 0 0 1 .7-.3Z';
const tagHole = 'M15.9 8.100h.01';
const heart =
  'M12 19.8 4.9 12.700a4.6 4.6 0 0 1 0-6.5 4.6 4.6 0 0 1 6.5 0l.6.6.6-.6a4.6 4.6 0 0 1 6.5 0 4.6 4.6 0 0 1 0 6.500Z';
const person = 'M12 11.500a3.75 3.75 0 1 0 0-7.5 3.75 3.75 0 0 0 0 7.500ZM4.5 20a7.5 7.5 0 0 1 15 0Z';

/**
 * The `Record` type makes the compiler ask for an entry for every `TabSlug`, which the unguarded
 * lookup below relies on.
 */
const pictures: Record<TabSlug, { idle: string; selected: string }> = {
  'default-home': { idle: outline(`${house}${door}`), selected: filled(house, door) },
  'app_usedcar-page2': {
    idle: outline(`${car}${carDetails}${wheels}`),
    selected: filled(`${car}${wheels}`, carDetails),
  },
  'app_usedcar-page6': { idle: outline(`${tag}${tagHole}`), selected: filled(tag, tagHole) },
  'app_usedcar-page4': { idle: outline(heart), selected: filled(heart) },
  'app_usedcar-page5': { idle: outline(person), selected: filled(person) },
};

/** The tab bar's pictures by the keys that its items name. */
export const appStatics: Record<string, string | undefined> = Object.fromEntries(
  appConfig.tabbar.list.flatMap(({ pagePath, iconPathKey, selectedIconPathKey }) => [
    [iconPathKey, pictures[pagePath].idle],
    [selectedIconPathKey, pictures[pagePath].selected],
  ]),
);
