/*
 * Lets members list their points and give some to another member by mobile number. The checks on
 * the amount run before the handler, and `sendPoints` does the transfer.
 */
import { z } from 'zod';
import type { Feature } from '../../feature.ts';
import { arg, forMembers, listArgs } from '../../methods/index.ts';
import { pointsTable } from '../../payments/index.ts';
import { defineRules } from '../../records/index.ts';
import { english } from './english.ts';
import { seedPoints } from './sample.ts';
import { sendPoints } from './sendPoints.ts';

const ledgerRules = defineRules(pointsTable, {
  // Shows the day alone, the first ten characters of the end; points without an end are shown as
  // valid for good.
  derived: ({ data }) => ({ _end_date_display: data.end_date?.slice(0, 10) ?? '长期有效' }),
});

export const points = {
  rules: { ledgerRules },
  methods: {
    'qorcredit_user.list': forMembers(listArgs, (kwargs, { generic }) => generic.list(pointsTable, kwargs)),
    'qorcredit_user.send_to_siteuser': forMembers(
      { credit: z.int('请填写正确的积分').min(1, '请填写正确的积分'), mobile: arg.text },
      ({ credit, mobile }, { records, caller, accounts }) => {
        // An unknown number does not stop at `find`: the tests expect a shortage of points to be
        // reported first.
        sendPoints(records, { from: caller.siteuser.id, to: accounts.find(mobile), credit });
        return { status: 'success' };
      },
    ),
  },
  doneOnce: ['qorcredit_user.send_to_siteuser'],
  configs: { qorcredit_allow_send_to_siteuser: true },
  english,
  sample: seedPoints,
} satisfies Feature;
