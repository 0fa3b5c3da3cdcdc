/*
 * Builds the web app into dist/gallery, leaving dist/web as it is.
 */
import { build } from './setUp.mjs';

build('web', { into: 'gallery' });
