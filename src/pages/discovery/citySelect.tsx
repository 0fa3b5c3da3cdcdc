import { View } from 'react-native';
import { definePage, type PageProps } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import type { Pm } from '../../runtime/scale';
import { GridView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { City } from '../common/places/city';
import { Page, Unanswered } from '../common/views';
import { Icon } from '../common/views/Icon';
import { citySelectStore, type CitySelectState } from './citySelect.store';
import { LetterIndex } from './LetterIndex';

type Props = PageProps<CitySelectState, ReturnType<typeof createStyles>>;

const BLUE = '#2196f3';
const RED = '#fa232f';

const createStyles = (pm: Pm) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: pm(12),
    height: pm(44),
    paddingHorizontal: pm(10),
    borderBottomWidth: 1,
    borderBottomColor: '#f0f0f0',
  } as const,
  current: { flexShrink: 1, fontSize: pm(13), color: '#666' } as const,
  currentCity: { fontWeight: 'bold', color: '#1c1c1e' } as const,
  missing: { fontWeight: 'normal', color: RED } as const,
  located: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(4),
    height: pm(40),
    maxWidth: pm(130),
    paddingLeft: pm(8),
  } as const,
  locatedCity: { flexShrink: 1, fontSize: pm(13), color: '#333' } as const,
  heading: {
    marginTop: pm(16),
    marginBottom: pm(8),
    paddingHorizontal: pm(10),
    fontSize: pm(14),
    lineHeight: pm(20),
    fontWeight: 'bold',
    color: '#1c1c1e',
  } as const,
  cities: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8), paddingHorizontal: pm(10) } as const,
  city: {
    height: pm(36),
    paddingHorizontal: pm(4),
    borderRadius: pm(6),
    backgroundColor: '#F8F8F8',
    alignItems: 'center',
    justifyContent: 'center',
  } as const,
  quarter: { width: pm(69) },
  third: { width: pm(94.6) },
  cityName: { fontSize: pm(12), color: '#333' },
  chosen: { color: BLUE, fontWeight: 'bold' } as const,
  end: { paddingTop: pm(30) },
});

function CurrentCity({ state, styles, on, t, pm }: Props) {
  const { adcode_item: current, userCity: located } = state;
  return (
    <View style={styles.bar}>
      <ZorbelcText style={styles.current} numberOfLines={1}>
        {t('当前：')}
        <ZorbelcText style={[styles.currentCity, !current && styles.missing]}>
          {t(current?.name ?? '未选择，请重新选择')}
        </ZorbelcText>
      </ZorbelcText>
      <ZorbelcView viewStyle={styles.located} onClick={on('View2:onClick:loadUserPosition:', { eventData: 'select' })}>
        <Icon name="pin" size={pm(14)} color={located ? BLUE : RED} strokeWidth={2} />
        <ZorbelcText style={[styles.locatedCity, !located && styles.missing]} numberOfLines={1}>
          {t(located?.name ?? '定位失败')}
        </ZorbelcText>
      </ZorbelcView>
    </View>
  );
}

interface CitiesProps extends Props {
  cities: City[];
  controlId: string;
  width: 'quarter' | 'third';
}

function Cities({ cities, controlId, width, state, styles, on, t }: CitiesProps) {
  return (
    <View style={styles.cities}>
      {cities.map((city) => (
        <ZorbelcView
          key={city.code}
          viewStyle={[styles.city, styles[width]]}
          onClick={on(`${controlId}:onClick:selectCity:`, { eventData: city })}
        >
          <ZorbelcText
            style={[styles.cityName, city.code === state.adcode_item?.code && styles.chosen]}
            numberOfLines={1}
          >
            {t(city.name)}
          </ZorbelcText>
        </ZorbelcView>
      ))}
    </View>
  );
}

function CitySelectScreen(props: Props) {
  const { state, styles, on, t, pm } = props;
  return (
    <Page title="城市选择" background={colors.white} scrolls={false} top={<CurrentCity {...props} />}>
      <GridView
        data={state.city_data}
        itemsKey="letter"
        estimatedItemSize={pm(200)}
        refresherEnabled
        refresherTriggered={state.refresherTriggered}
        onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        header={
          <>
            <ZorbelcText style={styles.heading}>{t('热门城市')}</ZorbelcText>
            <Cities {...props} cities={state.hot_city_data} controlId="View17" width="quarter" />
            <ZorbelcText style={styles.heading}>{t('字母索引')}</ZorbelcText>
            <LetterIndex
              letters={state.letter_index_data}
              active={state.active_letter}
              color={BLUE}
              onLetter={(letter) => on('View12:onClick:toggleLetter:', { eventData: letter })}
            />
          </>
        }
        renderItem={({ item: { letter, items } }) => (
          <View>
            <ZorbelcText style={styles.heading}>{letter}</ZorbelcText>
            <Cities {...props} cities={items} controlId="View8" width="third" />
          </View>
        )}
        empty={state.city_data ? null : <Unanswered hasFailed={state.hasFailed} />}
        footer={<View style={styles.end} />}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-city_select',
  title: '城市选择',
  workflowStoreOptionsFactory: citySelectStore,
  createStyles,
  Layout: CitySelectScreen,
});
