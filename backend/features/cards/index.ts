/*
 * Ties the cards feature to the rest of the program. Other features never call it directly here:
 * they raise hooks for paid and finished orders, refunds, offers and the account summary, and the
 * listeners answer with cards, growth or counts.
 */
import type { Feature } from '../../feature.ts';
import { lineRefunded } from '../afterSales/hooks.ts';
import { cardLevelsOf } from '../mall/offers.ts';
import { accountSummary } from '../members/accountSummary.ts';
import { orderFinished, orderPaid } from '../orders/hooks.ts';
import { handOverCard, validLevelsOf } from './boughtCards.ts';
import { english } from './english.ts';
import { rewardPurchase, takeRewardBack } from './growth.ts';
import { methods } from './methods.ts';
import { drawCard } from './pictures.ts';
import { seedCards, setUpCards } from './sample.ts';
import * as tables from './tables.ts';

/**
 * The order hooks aren't limited to cards, so handOverCard and rewardPurchase each check the
 * order's type and leave the others alone.
 */
export const cards = {
  tables,
  methods,
  doneOnce: ['qorcard_card_user.buy'],
  modules: ['qorcard'],
  listeners: [
    orderPaid.on(handOverCard),
    orderFinished.on(rewardPurchase),
    lineRefunded.on(takeRewardBack),
    cardLevelsOf.on(validLevelsOf),
    accountSummary.on((records, { siteuserId }) => ({
      member_card_count: records.count(tables.cardTable, { siteuser_id: siteuserId }),
    })),
  ],
  pictures: { card: drawCard },
  english,
  setUp: setUpCards,
  sample: seedCards,
} satisfies Feature;
