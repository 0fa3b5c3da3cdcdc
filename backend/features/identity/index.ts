import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { drawSpecimen } from './pictures.ts';
import { recognition } from './recognition.ts';
import { seedIdentity } from './sample.ts';
import * as tables from './tables.ts';
import { verification } from './verification.ts';

export const identity = {
  tables,
  methods: { ...verification, ...recognition },
  pictures: { specimen: drawSpecimen },
  english,
  sample: seedIdentity,
} satisfies Feature;
