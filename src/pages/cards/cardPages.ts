/*
 * Describes how the card pages differ, so that one store factory can serve them all. Each entry
 * says what to load, which tabs to show, which held card the page is about and whether the page
 * applies to this member. The store loads first, then calls pick, then passes its result to
 * applies.
 */
import type { PageName } from '../../runtime/pageNames';
import { isExpired, type Card, type CardKind } from './cardRecords';
import type { CardLoads, LoadedCards } from './loadCards';

export type CardTab = 'grade' | 'task' | 'vip' | 'equity';

/** What the card pages' stores differ in. */
export interface CardPage extends CardLoads {
  /**
   * The first tab is the one open at the start.
   */
  tabs?: { id: CardTab; name: string }[];
  /** The held card that the page is about. */
  pick?: (loaded: LoadedCards, query: { uuid?: string }) => Card | undefined;
  /** Whether the page has anything for this member; if not, the account centre takes its place. */
  applies?: (loaded: LoadedCards, card?: Card) => boolean;
  /**
   * Wraps loading in an indicator, except during a pull to refresh, which has its own.
   */
  showsLoading?: boolean;
}

/**
 * Takes the first active entry of the kind and ignores later ones. Placeholders are inactive, so
 * they never match.
 */
const held =
  (kind: CardKind) =>
  ({ member_cards }: LoadedCards) =>
    member_cards.find(({ type, active }) => type === kind && active)?.card;

const isHeld = (_loaded: LoadedCards, card?: Card) => Boolean(card);

const freeLevels: CardPage = {
  levels: 'free',
  hasTasks: true,
  tabs: [
    { id: 'grade', name: '等级说明' },
    { id: 'task', name: '成长任务' },
  ],
};

export const cardPages = {
  qorcard_list: { levels: 'card' },
  qorcard_apply: {
    ...freeLevels,
    // An inactive free entry exists when the free card is on offer and not held, so one test
    // covers both conditions.
    applies: ({ member_cards }) => member_cards.some(({ type, active }) => type === 'free' && !active),
  },
  qorcard_card: { ...freeLevels, pick: held('free'), applies: isHeld },
  qorcard_applypay: {
    levels: 'pay',
    tabs: [
      { id: 'vip', name: '购买会员' },
      { id: 'grade', name: '等级说明' },
    ],
    pick: held('pay'),
    // Open to a member without a paid card or with an expired one, which allows renewal.
    applies: (_loaded, card) => !card || isExpired(card),
  },
  qorcard_cardpay: { levels: 'pay', pick: held('pay'), applies: isHeld },
  qorcard_applycard: {
    levels: 'card',
    tabs: [
      { id: 'vip', name: '购买权益卡' },
      { id: 'equity', name: '权益详情' },
    ],
    showsLoading: true,
  },
  qorcard_cardcard: { pick: ({ simplecards }, { uuid }) => simplecards.find((card) => card.uuid === uuid) },
} satisfies Partial<Record<PageName, CardPage>>;
