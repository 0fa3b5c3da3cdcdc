import { View } from 'react-native';
import { definePage, type PageProps } from '../../runtime/definePage';
import type { Pm } from '../../runtime/scale';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { InputField } from '../../widgets/InputField';
import { Card, Page } from '../common/views';
import { Icon } from '../common/views/Icon';
import { rowsOf } from '../common/records/records';
import { searchPageStore, type SearchPageState } from './searchPage.store';

type Props = PageProps<SearchPageState, ReturnType<typeof createStyles>>;

const ACCENT = '#ff6600';
const badgeColors = ['#ff4444', '#ff6b35', '#ffa500'];
/** So many guesses fill the block; with fewer, well-known series follow them. */
const ENOUGH_GUESSES = 5;

const createStyles = (pm: Pm) => ({
  searchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(50),
    paddingLeft: pm(10),
    backgroundColor: '#fff',
  } as const,
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    height: pm(34),
    paddingHorizontal: pm(12),
    borderRadius: pm(17),
    backgroundColor: '#f3f4f7',
  } as const,
  input: { flex: 1 },
  inputText: { fontSize: pm(13) },
  button: { height: pm(40), paddingHorizontal: pm(14), justifyContent: 'center' } as const,
  buttonText: { fontSize: pm(14), fontWeight: 'bold', color: ACCENT } as const,
  heading: { flexDirection: 'row', alignItems: 'center', gap: pm(5), marginBottom: pm(10) } as const,
  headingText: { fontSize: pm(15), lineHeight: pm(22), fontWeight: 'bold', color: '#1c1c1e' } as const,
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) } as const,
  chipsToCome: { height: pm(112) },
  chip: {
    maxWidth: pm(276),
    height: pm(32),
    paddingHorizontal: pm(14),
    borderRadius: pm(16),
    backgroundColor: '#f5f6f8',
    justifyContent: 'center',
  } as const,
  chipText: { fontSize: pm(12), color: '#333' },
  row: { flexDirection: 'row', alignItems: 'center', height: pm(40) } as const,
  rank: {
    width: pm(20),
    height: pm(20),
    borderRadius: pm(10),
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: pm(10),
  } as const,
  rankText: { fontSize: pm(12), fontWeight: 'bold', color: '#999' } as const,
  badgeText: { color: '#fff' },
  name: { flex: 1, fontSize: pm(13), color: '#1c1c1e' } as const,
});

function SearchRow({ state, styles, on, t, pm }: Props) {
  return (
    <View style={styles.searchRow}>
      <View style={styles.field}>
        <Icon name="search" size={pm(14)} color="#999" />
        <InputField
          mode="input"
          label=""
          value={state.name}
          placeholder={t('请输入')}
          placeholderTextColor="rgb(153, 153, 153)"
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
  const chips = guesses.length < ENOUGH_GUESSES ? [...guesses, ...others] : guesses;
  return (
    <Card>
      <View style={styles.heading}>
        <ZorbelcText style={styles.headingText}>{t('猜你喜欢')}</ZorbelcText>
      </View>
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

function HotSearches({ state, styles, on, t, pm }: Props) {
  return (
    <Card>
      <View style={styles.heading}>
        <Icon name="flame" size={pm(17)} color="#ff4444" strokeWidth={2} />
        <ZorbelcText style={styles.headingText}>{t('平台热搜榜')}</ZorbelcText>
      </View>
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
  return (
    <Page
      title="条件搜索"
      top={<SearchRow {...props} />}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
    >
      <Guesses {...props} />
      <HotSearches {...props} />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-search_page',
  title: '条件搜索',
  workflowStoreOptionsFactory: searchPageStore,
  createStyles,
  Layout: SearchPageScreen,
});
