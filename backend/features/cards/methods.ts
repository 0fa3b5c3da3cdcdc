/*
 * Maps the methods that pages call to the functions that do the work. Settings, levels and growth
 * rules are open to everyone, while cards and growth rows need a member. For cards, the member's
 * id comes from the caller and never from an argument, so nobody can apply or buy for somebody
 * else.
 */
import { arg, forAll, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { orderCard } from './boughtCards.ts';
import { issueFreeCard, regradeFreeCard } from './freeCard.ts';
import { cardTable, configTable, growthRuleTable, growthTable, levelTable } from './tables.ts';

export const methods = {
  'qorcard_config.get': forAll({}, (_, { records }) => records.ensure(configTable)),
  'qorcard_level_user.list': forAll(listArgs, (kwargs, { generic }) => generic.list(levelTable, kwargs)),
  'qorcard_growth_rule_user.list': forAll(listArgs, (kwargs, { generic }) => generic.list(growthRuleTable, kwargs)),
  'qorcard_growth_user.list': forMembers(listArgs, (kwargs, { generic }) => generic.list(growthTable, kwargs)),

  'qorcard_card_user.list': forMembers({}, (_, { records, caller, generic }) => {
    // Staff may have moved the levels' thresholds.
    regradeFreeCard(records, caller.siteuser.id);
    // The limit of 0 doesn't mean an empty list: a member with several cards gets them all.
    return generic.list(cardTable, { limit: 0 });
  }),

  'qorcard_card_user.apply': forMembers({}, (_, { records, caller }) => ({
    status: 'success',
    object: issueFreeCard(records, caller.siteuser.id),
  })),

  'qorcard_card_user.buy': forMembers({ product_uuid: arg.uuid }, ({ product_uuid }, { records, caller }) => ({
    status: 'success',
    order: orderCard(records, caller.siteuser.id, product_uuid),
  })),
} satisfies Methods;
