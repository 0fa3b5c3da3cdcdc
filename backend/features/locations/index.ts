import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { geoTools } from './geoTools.ts';
import { drawMapMark } from './pictures.ts';
import { searches } from './searches.ts';

/** Plays the location service, and calls nothing outside. */
export const locations = {
  methods: { ...searches, ...geoTools },
  english,
  pictures: { map: drawMapMark },
} satisfies Feature;
