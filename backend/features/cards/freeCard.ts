/*
 * Issues a member's single free card and keeps its level in step with their growth value. Both
 * functions ask earnedLevel for the level, so issuing and regrading can't disagree.
 */
import { memberTable, Refused, type Records } from '../../records/index.ts';
import { cardTable, configTable, levelTable, type Card } from './tables.ts';

const freeCardOf = (records: Records, siteuserId: number) =>
  records.find(cardTable, { siteuser_id: siteuserId, type: 'free' });

/** The highest free level whose growth value the member has. */
function earnedLevel(records: Records, siteuserId: number) {
  // A missing member counts as 0. Taking the last row gives the highest level only while the table
  // lists levels by rising min_growth.
  const growth = records.find(memberTable, { siteuser_id: siteuserId })?.data.growth ?? 0;
  return records.all(levelTable, { type: 'free', min_growth: { lte: growth } }).at(-1);
}

export function issueFreeCard(records: Records, siteuserId: number): Card {
  if (!records.ensure(configTable).data.is_free_member_card) throw new Refused('免费会员卡暂未开放申请');
  if (freeCardOf(records, siteuserId)) throw new Refused('您已领取过免费会员卡');
  const level = earnedLevel(records, siteuserId);
  if (!level) throw new Refused('成长值不足，暂时无法领取会员卡');
  return records.create(cardTable, { siteuser_id: siteuserId, type: 'free', member_level_uuid: level.uuid });
}

/**
 * Does nothing without a free card. If no level is reached any more, the card keeps the one it
 * has; an unchanged level isn't written again.
 */
export function regradeFreeCard(records: Records, siteuserId: number): void {
  const card = freeCardOf(records, siteuserId);
  const level = card && earnedLevel(records, siteuserId);
  if (level && level.uuid !== card.data.member_level_uuid)
    records.update(cardTable, card, { member_level_uuid: level.uuid });
}
