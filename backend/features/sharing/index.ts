/*
 * Joins the tables, the poster method, the QR code route and the English texts into one feature.
 * Its sample adds a template for each of three designs, whose place in the list becomes its
 * `order`.
 */
import type { Feature } from '../../feature.ts';
import { displayOf } from '../../records/index.ts';
import { drawThumbnail } from './drawPoster.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { serveQrCode } from './serveQrCode.ts';
import * as tables from './tables.ts';

export const sharing = {
  tables,
  methods,
  routes: [serveQrCode],
  modules: ['qorshare'],
  pictures: { poster: drawThumbnail },
  english,
  sample(seeder) {
    (['sunrise', 'night', 'paper'] as const).forEach((design, order) => {
      const name = displayOf(tables.templateTable, 'design', design);
      seeder.add(tables.templateTable, { name, image: `poster/${design}.svg`, design, order });
    });
  },
} satisfies Feature;
