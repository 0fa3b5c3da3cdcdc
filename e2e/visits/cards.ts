/*
 * Opens the card pages for a member who holds a card and for a newcomer.
 */
import { NEWCOMER } from '../people.ts';
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qorcard_list': [{ name: 'held' }, { name: 'none', as: NEWCOMER }],
  'app_usedcar-qorcard_apply': { as: NEWCOMER },
  'app_usedcar-qorcard_cardcard': {
    // The siteuser_id filter matters, because first searches everybody's records.
    params: ({ first, me }) => ({ uuid: first('qorcard_card', { siteuser_id: me, type: 'card' }).uuid }),
  },
} satisfies Visits;
