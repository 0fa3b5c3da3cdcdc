import { AccentTabs } from '../common/views';
import type { CardsProps } from './cards.store';
import { LevelTable } from './LevelTable';
import { PillRow } from './PillRow';

interface Props extends Pick<CardsProps, 'state' | 'on'> {
  /** The column that tells the levels apart. */
  levelsBy: 'vip' | 'name';
}

/** The free card's levels, and the tasks that earn the growth value for them. */
export function GrowthTabs({ state, on, levelsBy }: Props) {
  const doMission = on('View20:onClick:doMission:');
  return (
    <>
      <AccentTabs tabs={state.tabs} value={state.activeTab} onChange={on('View24:onClick:handleTabs:')} />
      {state.activeTab === 'grade' ? (
        <LevelTable state={state} on={on} shows={[levelsBy, 'growth', 'benefits']} />
      ) : (
        state.growth_rules.map(({ id, data }) => (
          <PillRow key={id} name={data._type_display} summary={data.summary} pill="做任务" onClick={doMission} />
        ))
      )}
    </>
  );
}
