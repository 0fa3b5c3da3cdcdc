/*
 * Draws the page for picking a city on behalf of another page. The cities scroll on the left, and
 * the letter index stands beside them as a column outside the scroll view, so it stays in place.
 * Until the store is ready, the list gives way to a waiting or failure notice with a retry; the
 * index is there from the start.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcScrollView } from '../../runtime/views';
import { LetterIndex } from '../common/letters/LetterIndex';
import { EmptyNotice, Line, Page, Unanswered } from '../common/views';
import { CityChips } from './CityChips';
import { tradingCitiesStore, type TradingCitiesProps } from './tradingCities.store';

type Props = TradingCitiesProps & Styled<typeof createStyles>;

/**
 * `page` lays the list and the index side by side, and the list's flex of 1 leaves the index only
 * the width it needs. `flexGrow` on the content lets a short list or a notice fill the height of
 * the scroll view.
 */
const createStyles = makeStyles((pm) => ({
  page: { flexDirection: 'row' },
  list: { flex: 1 },
  listed: { flexGrow: 1, paddingBottom: pm(gap.xxl) },
  current: {
    flexDirection: 'row',
    marginHorizontal: pm(gap.md),
    paddingVertical: pm(gap.lg),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  caption: font.body(pm, colors.textSecondary),
  choice: { ...font.bodyBold(pm), flexShrink: 1 },
}));

/**
 * Shown only once the store is ready, so an empty array here means that the answer held no cities.
 * The current choice stays visible above the notice even then. The letter is the key, so a letter
 * may occur only once in the list.
 */
const Cities = ({ state, styles, on }: Props) => (
  <>
    <View style={styles.current}>
      <Line text="当前选择：" style={styles.caption} />
      <Line text={state.selectCity?.name ?? '未选择城市'} style={styles.choice} />
    </View>
    {state.city_data.map(({ letter, items }) => (
      <CityChips
        key={letter}
        heading={letter}
        cities={items}
        width={84}
        chosen={state.selectCity?.code}
        onCity={(city) => on('View8:onClick:selectCity:', { eventData: city })}
      />
    ))}
    {state.city_data.length === 0 && <EmptyNotice />}
  </>
);

/**
 * Page scrolling is off because the list has its own scroll view. With it on, the index would move
 * away with the cities.
 */
function TradingCitiesScreen(props: Props) {
  const { state, styles, on } = props;
  return (
    <Page title="选择城市" background={colors.white} accent={colors.blue} scrolls={false} contentStyle={styles.page}>
      <ZorbelcScrollView showScrollbar={false} style={styles.list} contentContainerStyle={styles.listed}>
        {state.ready ? (
          <Cities {...props} />
        ) : (
          <Unanswered hasFailed={state.hasFailed} onRetry={on('View1:onClick:retry:')} />
        )}
      </ZorbelcScrollView>
      <LetterIndex
        isColumn
        letters={state.letter_index_data}
        active={state.active_letter}
        color={colors.blue}
        onLetter={(letter) => on('View3:onClick:toggleLetter:', { eventData: letter })}
      />
    </Page>
  );
}

/**
 * `createStyles` is given here so that the layout receives its result as `styles`.
 */
export default definePage({
  slug: 'app_usedcar-qorcity_partlist',
  title: '选择城市',
  workflowStoreOptionsFactory: tradingCitiesStore,
  createStyles,
  Layout: TradingCitiesScreen,
});
