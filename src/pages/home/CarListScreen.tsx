import { ScrollView, View } from 'react-native';
import type { PageProps } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import { Include } from '../../runtime/Include';
import type { Pm } from '../../runtime/scale';
import { GridView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { SortToggle } from '../../widgets/SortToggle';
import { CarCard } from '../common/cars/CarCard';
import { EmptyNotice, FailedNotice, ListEnd, Page, Waiting } from '../common/views';
import { Icon } from '../common/views/Icon';
import type { Car } from '../common/records/records';
import { sortFields } from '../common/cars/searchForm';
import AdBlock from './AdBlock';
import type { CarListState } from './carList.store';
import { SearchBar } from './SearchBar';

type Props = PageProps<CarListState, ReturnType<typeof createStyles>>;

const ACCENT = '#ff6600';
const INK = '#333333';
const AD_EVERY = 10;

export const createStyles = (pm: Pm) => ({
  filters: { backgroundColor: colors.white },
  sortBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: pm(36),
    paddingHorizontal: pm(10),
    borderBottomWidth: 1,
    borderBottomColor: '#f0f0f0',
  } as const,
  sortText: { color: INK },
  filter: { flexDirection: 'row', alignItems: 'center', height: pm(36) } as const,
  filterText: { fontSize: pm(12), lineHeight: pm(20), marginRight: pm(3) },
  chips: { flexGrow: 0, flexShrink: 0 } as const,
  chipRow: { alignItems: 'center', gap: pm(6), paddingHorizontal: pm(10), paddingVertical: pm(7) } as const,
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(4),
    height: pm(24),
    paddingHorizontal: pm(8),
    borderWidth: 1,
    borderColor: '#ffc7a3',
    borderRadius: pm(12),
    backgroundColor: '#fff7f2',
  } as const,
  chipText: { fontSize: pm(11), color: ACCENT },
  clear: { flexDirection: 'row', alignItems: 'center', gap: pm(3), height: pm(24), paddingHorizontal: pm(6) } as const,
  clearText: { fontSize: pm(11), color: '#666' },
  ad: { marginTop: pm(10), height: pm(130), backgroundColor: '#fff' },
});

function SortBar({ state, styles, on, t, pm }: Props) {
  const filters = [
    { label: '品牌', page: 'brand_select', key: 'View18', isActive: state.searchBrandType },
    { label: '筛选', page: 'condition_select', key: 'View21', isActive: state.searchConType },
  ];
  return (
    <View style={styles.sortBar}>
      {sortFields.map(({ label, field }, index) => (
        <SortToggle
          key={field}
          label={t(label)}
          field={field}
          value={state.orderBy}
          color={ACCENT}
          textStyle={styles.sortText}
          onChange={on(`VykappCloud${index + 1}:input:查询车辆:orderBy`)}
        />
      ))}
      {filters.map(({ label, page, key, isActive }) => (
        <ZorbelcView key={key} viewStyle={styles.filter} onClick={on(`${key}:onClick:topage:`, { eventData: page })}>
          <ZorbelcText style={[styles.filterText, { color: isActive ? ACCENT : INK }]}>{t(label)}</ZorbelcText>
          <Icon name="down" size={pm(7)} color={isActive ? ACCENT : '#999'} />
        </ZorbelcView>
      ))}
    </View>
  );
}

function Chips({ state, styles, on, t, pm }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.chips}
      contentContainerStyle={styles.chipRow}
    >
      {state.serchItems.map(({ type, name }) => (
        <ZorbelcView
          key={type}
          viewStyle={styles.chip}
          hitSlop={{ top: 8, bottom: 8 }}
          accessibilityLabel={`${t('清空')} ${t(name)}`}
          onClick={on('View165:onClick:清空单个:', { eventData: type })}
        >
          <ZorbelcText style={styles.chipText}>{t(name)}</ZorbelcText>
          <Icon name="close" size={pm(8)} color={ACCENT} />
        </ZorbelcView>
      ))}
      <ZorbelcView viewStyle={styles.clear} hitSlop={{ top: 8, bottom: 8 }} onClick={on('View164:onClick:清空全部:')}>
        <Icon name="bin" size={pm(11)} color="#666" />
        <ZorbelcText style={styles.clearText}>{t('清空')}</ZorbelcText>
      </ZorbelcView>
    </ScrollView>
  );
}

function Cars({ state, styles, on, pm }: Props) {
  const { includes } = state;
  const hasAd = (index: number) => index > 0 && index % AD_EVERY === 0;
  const drawCar = ({ item: car, index }: { item: Car; index: number }) => (
    <View>
      <CarCard car={car} onClick={on('View29:onClick:topage:', { eventData: 'car_detail', eventData2: car.uuid })} />
      {includes && hasAd(index) && (
        <View style={styles.ad}>
          <Include page={AdBlock} value={includes} onInput={on('Include2:input::includes')} />
        </View>
      )}
    </View>
  );
  return (
    <GridView
      data={state.carData}
      renderItem={drawCar}
      estimatedItemSize={pm(165)}
      refresherEnabled
      refresherTriggered={state.refresherTriggered}
      onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onScrollToLower={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      empty={state.hasFailed ? <FailedNotice /> : <EmptyNotice picture="car" text="暂时符合条件的车源" />}
      footer={<ListEnd isGrowing={state.isGrowing} />}
    />
  );
}

/** The screen of both car lists. */
export const carListScreen = (title: string) =>
  function CarListScreen(props: Props) {
    const { state, styles, on } = props;
    return (
      <Page title={title} background={colors.field} isReady={state.isReady} scrolls={false}>
        <View style={styles.filters}>
          <SearchBar
            city={state.adcode_item}
            keyword={state.searchForm.search_name}
            onCity={on('View8:onClick:topage:', { eventData: 'city_select' })}
            onSearch={on('View9:onClick:topage:', { eventData: 'search_page' })}
            onButton={on('View10:onClick:查询车辆:')}
          />
          <SortBar {...props} />
          {state.searchType && <Chips {...props} />}
        </View>
        {state.isCar ? <Cars {...props} /> : <Waiting />}
      </Page>
    );
  };
