/*
 * Bundles identity checks, document reading and the invitations to both into one feature.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { invitationRules, inviteBuyer } from './invitations.ts';
import { drawSpecimen } from './pictures.ts';
import { recognition } from './recognition.ts';
import * as tables from './tables.ts';
import { verification } from './verification.ts';

export const identity = {
  tables,
  rules: invitationRules,
  listeners: [inviteBuyer],
  methods: { ...verification, ...recognition },
  pictures: { specimen: drawSpecimen },
  english,
  // Makes sure the configuration row exists. `void` drops the row that ensure returns, as setUp
  // has nothing to hand back.
  setUp: ({ records }) => void records.ensure(tables.configTable),
} satisfies Feature;
