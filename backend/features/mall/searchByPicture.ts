import { createHash } from 'node:crypto';
import type { Product } from './tables.ts';

const HITS_AT_MOST = 30;

/** "goods/oil-red.svg" shows oil. An upload tells nothing. */
const subjectOf = (key: string | null) => /^goods\/([a-z]+)/.exec(key ?? '')?.[1];

function likeness(image: string, { uuid, data }: Product): number {
  if (data.image === image) return 1;
  const chance = createHash('sha256').update(`${image} ${uuid}`).digest()[0] / 256;
  const subject = subjectOf(image);
  return subject && subject === subjectOf(data.image) ? 0.8 + chance * 0.2 : chance * 0.8;
}

/** Stands in for a vendor's picture search. It looks at keys alone, so the same picture always gets the same hits. */
export const searchByPicture = (image: string, products: Product[]) =>
  products
    .map((product) => ({ brief: product.uuid, score: likeness(image, product) }))
    .sort((one, other) => other.score - one.score)
    .slice(0, HITS_AT_MOST);
