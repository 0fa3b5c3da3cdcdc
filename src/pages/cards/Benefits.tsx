/*
 * Lists the benefits of the shown card's level below a heading with the level's name. A level
 * without benefits leaves just the heading.
 */
import { usePage } from '../../runtime/pageContext';
import { phrase } from '../../runtime/phrase';
import { SectionHeading } from '../common/views';
import { levelOf } from './cardRecords';
import type { CardsProps } from './cards.store';
import { PillRow } from './PillRow';

/** What the level of the shown card gives. */
export function Benefits({ state, on }: Pick<CardsProps, 'state' | 'on'>) {
  const { t } = usePage();
  const { name, member_benefit_uuids__manytomany: benefits } = levelOf(state.member_card);
  // One handler serves all rows, so a tap opens the product list whichever benefit was touched.
  const goShopping = on('View24:onClick:goToHref:', { eventData: 'qorprod_list' });
  return (
    <>
      <SectionHeading text={phrase(t, '${t1}尊享特权', t(name ?? ''))} />
      {benefits?.map(({ id, data }) => (
        <PillRow key={id} name={data?.name} summary={data?.summary} pill="查看" onClick={goShopping} />
      ))}
    </>
  );
}
