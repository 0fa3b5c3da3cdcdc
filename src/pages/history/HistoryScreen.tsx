/*
 * Draws the cars a member has looked at, in one section for today and one for the days before.
 * Both sections are the same component and differ in title, list, time format and the card name
 * used to bind taps. The store's lists decide whether a section shows rows, an empty notice or a
 * failure.
 */
import { View } from 'react-native';
import type { Styled } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ViewForItem, ZorbelcText } from '../../runtime/views';
import { CarRow } from '../common/cars/CarRow';
import { timeAgo } from '../common/languages/timeAgo';
import { EmptyNotice, FailedNotice, Page } from '../common/views';
import type { HistoryProps, Visit } from './history.store';

const PRICE_RED = '#f44336';

type Props = HistoryProps & Styled<typeof createStyles>;

export const createStyles = makeStyles((pm) => ({
  heading: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: pm(gap.sm),
    marginTop: pm(16),
    paddingHorizontal: pm(gap.lg),
  },
  title: font.heading(pm),
  count: font.caption(pm, colors.textMuted),
  time: font.tiny(pm, colors.textMuted),
}));

interface SectionProps extends Props {
  title: string;
  /**
   * Null and empty differ: `[]` shows a count of 0 and the empty notice, while null shows no
   * count, and a failure notice only if `hasFailed` is set.
   */
  visits: Visit[] | null;
  /**
   * `time` prints the clock time, enough for today's views; `recent` prints how long ago the view
   * was.
   */
  timeFormat: 'time' | 'recent';
  /** The component of its cards. */
  card: string;
}

/**
 * A visit whose car is missing still gets its row, but no `onClick`, as there is no uuid to open.
 * The retry repeats the whole show, so it asks for both lists again.
 */
function Section({ title, visits, timeFormat, card, state, styles, on, t }: SectionProps) {
  return (
    <>
      <View style={styles.heading}>
        <ZorbelcText accessibilityRole="header" style={styles.title}>
          {t(title)}
        </ZorbelcText>
        {visits && <ZorbelcText style={styles.count}>{phrase(t, '共浏览了${t1}辆车', visits.length)}</ZorbelcText>}
      </View>
      {visits?.map(({ id, last_modified, data: { car_info_uuid__toone: car } }) => (
        <ViewForItem key={id} bagForItem={car}>
          <CarRow
            car={car}
            priceColor={PRICE_RED}
            after={
              <ZorbelcText style={styles.time}>
                {timeFormat === 'recent' ? timeAgo(last_modified, t) : dateformat(last_modified, 'time')}
              </ZorbelcText>
            }
            onClick={car ? on(`${card}:onClick:topage:`, { eventData: 'car_detail', eventData2: car.uuid }) : undefined}
          />
        </ViewForItem>
      ))}
      {visits?.length === 0 && <EmptyNotice picture="none" text="暂未找到浏览记录~" />}
      {!visits && state.hasFailed && <FailedNotice top={10} onRetry={on('View1:onClick:onShow:')} />}
    </>
  );
}

export function HistoryScreen(props: Props) {
  const { state } = props;
  // For a guest the store sets `isReady` with both lists null and no failure, so only the two
  // headings appear.
  return (
    <Page title="浏览记录" isReady={state.isReady}>
      <Section {...props} title="今天" visits={state.today} timeFormat="time" card="View10" />
      <Section {...props} title="历史" visits={state.yesterday} timeFormat="recent" card="View58" />
    </Page>
  );
}
