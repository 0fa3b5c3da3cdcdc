/*
 * Holds the pieces that card pages are put together from: a dividing band, the tabs, the benefits
 * of the shown card's level and the growth tasks. They keep no state of their own; they draw from
 * the store's state and send taps back through `on`.
 */
import { View } from 'react-native';
import { dateformat } from '../../runtime/dateformat';
import { colors, gap } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { AccentTabs, SectionHeading } from '../common/views';
import { levelOf, type Card } from './cardRecords';
import type { CardsProps } from './cards.store';
import { PillRow } from './PillRow';

type Props = Pick<CardsProps, 'state' | 'on'>;

/**
 * Falls back to an empty string, so that callers can put the result into a text without checking
 * for a missing card.
 */
export const endDateOf = (card?: Card | null): string => dateformat(card?.data.end_date, 'date') ?? '';

export function Band() {
  const { pm } = usePage();
  return <View style={{ height: pm(gap.md), marginTop: pm(gap.xl), backgroundColor: colors.pageLight }} />;
}

export function Tabs({ state, on }: Props) {
  return <AccentTabs tabs={state.tabs} value={state.activeTab} onChange={on('View24:onClick:handleTabs:')} />;
}

/** What the level of the shown card gives. */
export function Benefits({ state, on }: Props) {
  const { t } = usePage();
  const { name, member_benefit_uuids__manytomany: benefits } = levelOf(state.member_card);
  // One handler for all the rows: whichever benefit is tapped, the product list opens.
  const goShopping = on('View24:onClick:goToHref:', { eventData: 'qorprod_list' });
  return (
    <>
      <SectionHeading text={t(name ?? '') + t('尊享特权')} />
      {benefits?.map(({ id, data }) => (
        <PillRow key={id} name={data?.name} summary={data?.summary} pill="查看" onClick={goShopping} />
      ))}
    </>
  );
}

export function Tasks({ state, on }: Props) {
  // Shared by the rows too, so the tap doesn't carry which task was chosen.
  const doMission = on('View20:onClick:doMission:');
  return state.growth_rules.map(({ id, data }) => (
    <PillRow key={id} name={data._type_display} summary={data.summary} pill="做任务" onClick={doMission} />
  ));
}
