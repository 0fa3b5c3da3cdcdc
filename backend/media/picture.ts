import { drawBanner, drawGuarantee } from './banners.ts';
import { drawBrand } from './brands.ts';
import { drawCarPicture } from './car/index.ts';
import { drawMenuIcon } from './icons.ts';
import { drawAvatar, drawStore } from './people.ts';
import { drawStatus } from './status.ts';

export interface Picture {
  size: readonly [width: number, height: number];
  /** The SVG elements, in a box of that size. */
  content: string;
}

/** Draws what a name such as "suv-red-front-4-1" asks for, or null when it asks for nothing there is. */
export type Draw = (name: string) => Picture | null;

/** Every kind of drawing by the folder of its keys. */
const folders: Record<string, Draw> = {
  car: drawCarPicture,
  brand: drawBrand,
  banner: drawBanner,
  menu: drawMenuIcon,
  guarantee: drawGuarantee,
  avatar: drawAvatar,
  store: drawStore,
  status: drawStatus,
};

export function drawPicture(key: string): Picture | null {
  const [, folder, name] = /^([a-z]+)\/([\w-]+)\.svg$/.exec(key) ?? [];
  return folder && Object.hasOwn(folders, folder) ? folders[folder](name) : null;
}
