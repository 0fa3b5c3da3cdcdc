import type { Translate } from '../../net/translations';
import { dateformat, momentOf } from '../../runtime/dateformat';
import { phrase } from '../../runtime/phrase';
import type { DataRecord, Related } from '../common/records';

/** The free card follows the growth value, the paid one is bought for a period, and of benefit cards one may hold several. */
export type CardKind = 'free' | 'pay' | 'card';

export type CardConfig = DataRecord<{ is_free_member_card?: boolean; is_pay_member_card?: boolean }>;

export type Benefit = DataRecord<{ name?: string; summary?: string }>;

/** A period of a level, with the level's number and name beside it once the levels are loaded. The price is in fen. */
export type Product = DataRecord<{ day?: number; price?: number }> & Pick<LevelData, 'level' | 'name'>;

export interface LevelData {
  type?: CardKind;
  level?: number;
  name?: string;
  min_growth?: number;
  member_benefit_uuids__manytomany?: Benefit[] | null;
  tomany__qorcard_level_product__member_level_uuid?: Product[] | null;
}

export type Level = DataRecord<LevelData>;

export type Card = DataRecord<{
  type?: CardKind;
  end_date?: string | null;
  member_level_uuid__toone?: Related<LevelData>;
}>;

export type GrowthRule = DataRecord<{ _type_display?: string; summary?: string }>;

/** A card that the member holds, or the placeholder of a kind that is on offer. */
export interface CardEntry {
  id: number | CardKind;
  active: boolean;
  type?: CardKind;
  card?: Card;
}

export function toCardEntries(cards: Card[], { data }: CardConfig): CardEntry[] {
  const held = cards.map((card) => ({ id: card.id, active: true, type: card.data.type, card }));
  const isOffered = { free: data.is_free_member_card, pay: data.is_pay_member_card };
  const lacking = (['free', 'pay'] as const).filter(
    (type) => isOffered[type] && !held.some((entry) => entry.type === type),
  );
  return [...held, ...lacking.map((type) => ({ id: type, active: false, type }))];
}

export const levelOf = (card?: Card | null): LevelData => card?.data.member_level_uuid__toone?.data ?? {};

export const productsOf = (level?: Level): Product[] =>
  level?.data.tomany__qorcard_level_product__member_level_uuid?.filter((product) => product?.data) ?? [];

/** "VIP 2"; nothing for a card that has lost its level. */
export const rankOf = (prefix: 'VIP' | 'SVIP', { level }: Pick<LevelData, 'level'>) =>
  typeof level === 'number' ? `${prefix} ${level}` : '';

export const termsOf = ({ data: { day, price } }: Product, t: Translate) =>
  phrase(t, '${t1}天${t2}元', day ?? 0, (price ?? 0) / 100);

/** Of the first product, which the company puts there as its starting offer. */
export const minPrice = ([first]: Product[], t: Translate) =>
  first ? phrase(t, '${t1}起', termsOf(first, t)) : '未配置';

export function totalMinPrice({ member_levels }: { member_levels: Level[] }): number | undefined {
  const price = productsOf(member_levels[0])[0]?.data.price;
  return typeof price === 'number' ? price / 100 : undefined;
}

export const endDateOf = (card?: Card | null): string => dateformat(card?.data.end_date, 'date') ?? '';

const DATE_AND_TIME = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d/;

/** A card without an end, or with a date but no time, never expires. */
export function isExpired(card?: Card | null): boolean {
  const end = card?.data.end_date ?? '';
  return DATE_AND_TIME.test(end) && momentOf(end) < Date.now();
}
