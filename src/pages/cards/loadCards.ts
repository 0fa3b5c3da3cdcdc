/*
 * Loads what the card pages decide by: the configuration, the member, the member's cards and, when
 * asked for, the levels of one kind and the growth rules. The configuration comes first, and the
 * rest is then fetched at the same time. The load fails as a whole if one of its requests does.
 */
import type { DarurVykProxy } from '../../runtime/proxy';
import { granted } from '../../runtime/refusal';
import { listRecords, loadMember, type Member } from '../common/records';
import { productsOf, toCardEntries } from './cardRecords';
import type { Card, CardConfig, CardEntry, CardKind, GrowthRule, Level } from './cardRecords';

export interface LoadedCards {
  config: CardConfig | null;
  member: Member | null;
  member_cards: CardEntry[];
  /** The benefit cards among them. */
  simplecards: Card[];
  member_levels: Level[];
  growth_rules: GrowthRule[];
}

export interface CardLoads {
  /** The kind whose levels the page shows. */
  levels?: CardKind;
  hasTasks?: boolean;
}

/**
 * The reply is typed as partial until its data has been checked. A reply without data throws, so
 * callers may read `config.data` freely.
 */
async function loadConfig(vyk: DarurVykProxy): Promise<CardConfig> {
  const config = granted(await vyk.app.run<Partial<CardConfig>>('qorcard_config.get', {}));
  if (!config.data) throw new Error('The cards have no configuration.');
  return config as CardConfig;
}

const loadCardInfo = (vyk: DarurVykProxy) => listRecords<Card['data']>(vyk, 'qorcard_card_user.list', {});

/**
 * Copies the level's number and name onto its products, so that a product can be shown without its
 * level at hand. The level passed in stays as it was.
 */
function tagProducts(level: Level): Level {
  const products = productsOf(level).map((product) => ({ ...product, level: level.data.level, name: level.data.name }));
  return { ...level, data: { ...level.data, tomany__qorcard_level_product__member_level_uuid: products } };
}

async function loadLevel(vyk: DarurVykProxy, kind: CardKind): Promise<Level[]> {
  const kwargs = { limit: kind === 'card' ? 10 : 0, offset: 0, filters: { data__type: kind } };
  const levels = await listRecords<Level['data']>(vyk, 'qorcard_level_user.list', kwargs);
  return kind === 'free' ? levels : levels.map(tagProducts);
}

const loadGroupRule = (vyk: DarurVykProxy) =>
  listRecords<GrowthRule['data']>(vyk, 'qorcard_growth_rule_user.list', { limit: 0, offset: 0, filters: {} });

/** All that a card page decides by, or nothing: a refused list taken for "no cards" would send a holder away. */
export async function loadCards(vyk: DarurVykProxy, { levels, hasTasks }: CardLoads): Promise<LoadedCards> {
  // Awaited alone: without a configuration the other requests aren't sent at all.
  const config = await loadConfig(vyk);
  // Levels and rules that the page didn't ask for become empty lists without a request.
  const [member, cards, member_levels, growth_rules] = await Promise.all([
    loadMember(vyk),
    loadCardInfo(vyk),
    levels ? loadLevel(vyk, levels) : [],
    hasTasks ? loadGroupRule(vyk) : [],
  ]);
  const simplecards = cards.filter(({ data }) => data.type === 'card');
  return { config, member, member_cards: toCardEntries(cards, config), simplecards, member_levels, growth_rules };
}
