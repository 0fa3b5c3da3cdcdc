import { drawBanner, drawGuarantee } from './banners.ts';
import { drawBrand } from './brands.ts';
import { drawCarPicture } from './car/index.ts';
import { drawMenuIcon } from './icons.ts';
import { drawLogo } from './logo.ts';
import { drawAvatar, drawStore } from './people.ts';
import { drawStatus } from './status.ts';

export interface Picture {
  size: readonly [width: number, height: number];
  /** The SVG elements, in a box of that size. */
  content: string;
}

/** Draws what a name such as "suv-red-front-4-1" asks for, or null when it asks for nothing there is. */
export type Draw = (name: string) => Picture | null;

/** Kinds of drawing by the folder of their keys. */
export type Drawings = Record<string, Draw>;

const common: Drawings = {
  app: drawLogo,
  car: drawCarPicture,
  brand: drawBrand,
  banner: drawBanner,
  menu: drawMenuIcon,
  guarantee: drawGuarantee,
  avatar: drawAvatar,
  store: drawStore,
  status: drawStatus,
};

/** Pictures that are drawn one by one, by their names. */
export const byName =
  <T>(designs: Record<string, T>, draw: (design: T) => Picture): Draw =>
  (name) =>
    Object.hasOwn(designs, name) ? draw(designs[name]) : null;

/** `added` are the features' own drawings; several may fill one folder. */
export function drawPicture(key: string, added: Drawings[] = []): Picture | null {
  const [, folder, name] = /^([a-z]+)\/([\w-]+)\.svg$/.exec(key) ?? [];
  for (const drawings of [common, ...added]) {
    const picture = folder && Object.hasOwn(drawings, folder) ? drawings[folder](name) : null;
    if (picture) return picture;
  }
  return null;
}
