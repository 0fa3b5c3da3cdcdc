/*
 * Draws a car list page from the state of its store: search bar, sort bar and chips stay in place
 * above a GridView that does the scrolling. The screen holds no state of its own. Touches go back
 * through handlers that on builds from strings such as 'View29:onClick:topage:', where the third
 * part is an action name like those the store tests dispatch, and the fourth, if filled, names a
 * state field. SortBar, Chips and Cars receive the whole props, so they read the same state and
 * cannot disagree about the current search.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Trash from 'lucide-react-native/icons/trash';
import X from 'lucide-react-native/icons/x';
import { ScrollView, View } from 'react-native';
import type { Styled } from '../../runtime/definePage';
import { Include } from '../../runtime/Include';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { GridView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { SortToggle } from '../../widgets/SortToggle';
import { CarCard } from '../common/cars/CarCard';
import { EmptyNotice, FailedNotice, ListEnd, Page, Waiting } from '../common/views';
import type { Car } from '../common/records/records';
import { sortFields } from '../common/cars/searchForm';
import AdBlock from './AdBlock';
import type { CarListProps } from './carList.store';
import { SearchBar } from './SearchBar';

type Props = CarListProps & Styled<typeof createStyles>;

/**
 * Counted in list indexes from 0: the cars at index 10, 20 and 30 carry an ad block below them, so
 * a first answer of ten cars, indexes 0 to 9, has none.
 */
const AD_EVERY = 10;

/**
 * The chip strip sets flexGrow and flexShrink to 0 because a ScrollView otherwise stretches to
 * share the free height with the list below it.
 */
export const createStyles = makeStyles((pm) => ({
  filters: { backgroundColor: colors.white },
  sortBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: pm(36),
    paddingHorizontal: pm(gap.md),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  sortText: { color: colors.textStrong },
  filter: { flexDirection: 'row', alignItems: 'center', height: pm(36) },
  filterText: { fontSize: pm(12), lineHeight: pm(20), marginRight: pm(3) },
  chips: { flexGrow: 0, flexShrink: 0 },
  chipRow: { alignItems: 'center', gap: pm(6), paddingHorizontal: pm(gap.md), paddingVertical: pm(7) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(4),
    height: pm(24),
    paddingHorizontal: pm(gap.sm),
    borderWidth: 1,
    borderColor: '#ffc7a3',
    borderRadius: pm(12),
    backgroundColor: colors.accentTint,
  },
  chipText: font.caption(pm, colors.accent),
  clear: { flexDirection: 'row', alignItems: 'center', gap: pm(3), height: pm(24), paddingHorizontal: pm(6) },
  clearText: font.caption(pm, colors.textSecondary),
  ad: { marginTop: pm(gap.md), height: pm(130), backgroundColor: colors.white },
}));

/**
 * Each toggle compares its own field with the one orderBy value. Its handler string names both
 * that state field and the search action. The number in the string comes from the position, so the
 * first entry of sortFields is VykappCloud1, and reordering sortFields moves the names along.
 */
function SortBar({ state, styles, on, t, pm }: Props) {
  const filters = [
    { label: '品牌', page: 'brand_select', key: 'View18', isActive: state.searchBrandType },
    { label: '筛选', page: 'condition_select', key: 'View21', isActive: state.searchConType },
  ] as const;
  return (
    <View style={styles.sortBar}>
      {sortFields.map(({ label, field }, index) => (
        <SortToggle
          key={field}
          label={t(label)}
          field={field}
          value={state.orderBy}
          color={colors.accent}
          textStyle={styles.sortText}
          onChange={on(`VykappCloud${index + 1}:input:查询车辆:orderBy`)}
        />
      ))}
      {filters.map(({ label, page, key, isActive }) => (
        <ZorbelcView key={key} viewStyle={styles.filter} onClick={on(`${key}:onClick:topage:`, { eventData: page })}>
          <ZorbelcText style={[styles.filterText, { color: isActive ? colors.accent : colors.textStrong }]}>
            {t(label)}
          </ZorbelcText>
          <ChevronDown size={pm(10)} color={isActive ? colors.accent : colors.textMuted} />
        </ZorbelcView>
      ))}
    </View>
  );
}

/**
 * The chip's type is the search form's field name; it serves as the React key and tells 清空单个 which
 * field to empty, so one field can have one chip at most. A name may be empty while its caption is
 * unknown, and the chip can still be removed then.
 */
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
          <X size={pm(10)} color={colors.accent} />
        </ZorbelcView>
      ))}
      <ZorbelcView viewStyle={styles.clear} hitSlop={{ top: 8, bottom: 8 }} onClick={on('View164:onClick:清空全部:')}>
        <Trash size={pm(11)} color={colors.textSecondary} />
        <ZorbelcText style={styles.clearText}>{t('清空')}</ZorbelcText>
      </ZorbelcView>
    </ScrollView>
  );
}

function Cars({ state, styles, on, pm }: Props) {
  const { includes } = state;
  // The same includes object goes to each block in the list. The ad store shares one request per
  // context object, so a copy made here for each block would cost a request per block.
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
  // A failed reload can leave the earlier cars in carData, and then the list goes on showing them.
  // The failure notice belongs to the empty slot, for a failure that left no cars to show.
  return (
    <GridView
      data={state.carData}
      renderItem={drawCar}
      estimatedItemSize={pm(165)}
      refresherEnabled
      refresherTriggered={state.refresherTriggered}
      onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onScrollToLower={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      empty={
        state.hasFailed ? (
          <FailedNotice hasFailed={state.hasFailed} />
        ) : (
          <EmptyNotice picture="car" text="暂时没有符合条件的车源" />
        )
      }
      footer={<ListEnd isGrowing={state.isGrowing} />}
    />
  );
}

/** The screen of both car lists. */
export const carListScreen = (title: string) =>
  function CarListScreen(props: Props) {
    // Each call of carListScreen makes a new component type, so call it once per page outside of
    // rendering; a call during a render would make React remount the screen. While isCar is false
    // the list gives way to Waiting, but the search bar and filters above it stay usable.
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
