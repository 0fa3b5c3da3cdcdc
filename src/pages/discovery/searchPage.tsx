/*
 * Draws a search box above two cards, one with suggested series as chips and one with popular
 * searches as a numbered list. The typed text, a chip and a popular row all end in the same store
 * action: the text goes in one event field, a series id in another. Before the first answers the
 * cards stand there empty. After a failure, a card with nothing to show is dropped and a notice
 * appears below whatever is left.
 */
import Flame from 'lucide-react-native/icons/flame';
import Search from 'lucide-react-native/icons/search';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { InputField } from '../../widgets/InputField';
import { rowsOf } from '../common/records/records';
import { Card, FailedNotice, Page } from '../common/views';
import { searchPageStore, type SearchPageProps } from './searchPage.store';

const HOT_RED = '#ff4444';

type Props = SearchPageProps & Styled<typeof createStyles>;

/**
 * Both cards share these title measures.
 */
const heading = { titleSize: 15, titleGap: 10 };
/**
 * For places 1 to 3. The length of this list also decides how many numbers are white.
 */
const badgeColors = [HOT_RED, '#ff6b35', '#ffa500'];
/** So many guesses fill the block; with fewer, well-known series follow them. */
const ENOUGH_GUESSES = 5;

/**
 * The height of chipsToCome is two rows of chips, 32 each, and the gap between them. It must
 * follow the chip's height, or the card will jump when the chips arrive.
 */
const createStyles = makeStyles((pm) => ({
  searchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(50),
    paddingLeft: pm(gap.md),
    backgroundColor: colors.white,
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    height: pm(34),
    paddingHorizontal: pm(gap.lg),
    borderRadius: pm(17),
    backgroundColor: colors.page,
  },
  input: { flex: 1 },
  inputText: { fontSize: pm(13) },
  button: { height: pm(40), paddingHorizontal: pm(14), justifyContent: 'center' },
  buttonText: font.largeBold(pm, colors.accent),
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.sm) },
  chipsToCome: { height: pm(2 * 32 + gap.sm) },
  chip: {
    maxWidth: pm(276),
    height: pm(32),
    paddingHorizontal: pm(14),
    borderRadius: pm(16),
    backgroundColor: colors.page,
    justifyContent: 'center',
  },
  chipText: font.small(pm, colors.textStrong),
  row: { flexDirection: 'row', alignItems: 'center', height: pm(40) },
  rank: {
    width: pm(20),
    height: pm(20),
    borderRadius: pm(10),
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: pm(gap.md),
  },
  rankText: font.smallBold(pm, colors.textMuted),
  badgeText: { color: colors.white },
  name: { ...font.body(pm), flex: 1 },
}));

/**
 * The input writes straight into the state's "name", and the button sends what stands there. With
 * an empty box the list opens without a search text.
 */
function SearchRow({ state, styles, on, t, pm }: Props) {
  return (
    <View style={styles.searchRow}>
      <View style={styles.field}>
        <Search size={pm(14)} color={colors.textMuted} />
        <InputField
          mode="input"
          label=""
          value={state.name}
          placeholder={t('请输入')}
          placeholderTextColor={colors.textMuted}
          containerStyle={styles.input}
          valueInputStyle={styles.inputText}
          onChange={on('VykappCloud2:input::name')}
        />
      </View>
      <ZorbelcView viewStyle={styles.button} onClick={on('View41:onClick:topage:', { eventData3: state.name })}>
        <ZorbelcText style={styles.buttonText}>{t('搜索')}</ZorbelcText>
      </ZorbelcView>
    </View>
  );
}

function Guesses({ state, styles, on, t }: Props) {
  // The two sources name their series differently, "series_name" here and "name" below, so both
  // are brought to one shape. The control id keeps track of where a chip came from.
  const guesses = rowsOf({ objects: state.guessData }).map(({ id, data: { series_id, series_name } }) => ({
    id,
    control: 'View7',
    series: series_id,
    name: series_name,
  }));
  const others = rowsOf(state.guessData1).map(({ id, data: { series_id, name } }) => ({
    id,
    control: 'View42',
    series: series_id,
    name,
  }));
  // Three guesses and four known series make seven chips; five guesses stand alone. The sources
  // may use the same ids, so the key of a chip puts the control in front: View7 and View42 keep id
  // 1 apart.
  const chips = guesses.length < ENOUGH_GUESSES ? [...guesses, ...others] : guesses;
  // The reserved height goes as soon as the known series have been answered, even with an empty
  // list.
  return (
    <Card title="猜你喜欢" {...heading}>
      <View style={[styles.chips, !state.guessData1.objects && styles.chipsToCome]}>
        {chips.map(({ id, control, series, name }) => (
          <ZorbelcView
            key={control + id}
            viewStyle={styles.chip}
            hitSlop={4}
            onClick={on(`${control}:onClick:topage:`, { eventData2: series })}
          >
            <ZorbelcText style={styles.chipText} numberOfLines={1}>
              {t(name ?? '')}
            </ZorbelcText>
          </ZorbelcView>
        ))}
      </View>
    </Card>
  );
}

/**
 * The place is the position in the reply. From the fourth row on there is no badge colour, so the
 * circle stays clear and the number grey.
 */
function HotSearches({ state, styles, on, t }: Props) {
  return (
    <Card title="平台热搜榜" icon={Flame} iconColor={badgeColors[0]} {...heading}>
      {state.hotData.map(({ id, series_id, series_name: series = '', models_name: model = '' }, index) => (
        <ZorbelcView key={id} viewStyle={styles.row} onClick={on('View20:onClick:topage:', { eventData2: series_id })}>
          <View style={[styles.rank, { backgroundColor: badgeColors[index] }]}>
            <ZorbelcText style={[styles.rankText, index < badgeColors.length && styles.badgeText]}>
              {index + 1}
            </ZorbelcText>
          </View>
          <ZorbelcText style={styles.name} numberOfLines={1}>
            {t(series)}
            {t(model)}
          </ZorbelcText>
        </ZorbelcView>
      ))}
    </Card>
  );
}

function SearchPageScreen(props: Props) {
  const { state, on } = props;
  // If the suggestions arrive and the popular searches fail, the first card stays, the second is
  // left out and the notice follows. Rows from an earlier load keep their card even when a refresh
  // fails.
  return (
    <Page
      title="条件搜索"
      top={<SearchRow {...props} />}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
    >
      {(state.guessData1.objects || !state.hasFailed) && <Guesses {...props} />}
      {(state.hotData.length > 0 || !state.hasFailed) && <HotSearches {...props} />}
      {state.hasFailed && <FailedNotice />}
    </Page>
  );
}

/**
 * The layout gets its state and handlers from searchPageStore, and its styles from createStyles.
 */
export default definePage({
  slug: 'app_usedcar-search_page',
  title: '条件搜索',
  workflowStoreOptionsFactory: searchPageStore,
  createStyles,
  Layout: SearchPageScreen,
});
