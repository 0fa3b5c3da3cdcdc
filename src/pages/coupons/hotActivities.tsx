/*
 * Draws the activity page: a search field and category tabs on top, the paged cards below. What is
 * shown comes from the store's state, and taps go back through `on`, whose string names the
 * handler to run, with `eventData` as its payload. Typed text takes the same round trip, from the
 * field to the state and back into `value`.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Button, Page, PagedList, SearchField } from '../common/views';
import { hotActivitiesStore, type HotActivitiesProps } from './hotActivities.store';
import { HotActivityCard } from './HotActivityCard';

type Props = HotActivitiesProps & Styled<typeof createStyles>;

const CORAL = '#FF6A3D';

/**
 * The strip has the height of one tab, 40, and `flexGrow: 0` keeps the horizontal scroller from
 * taking up spare height.
 */
const createStyles = makeStyles((pm) => ({
  head: { backgroundColor: colors.white },
  search: { marginTop: pm(gap.xs), marginHorizontal: pm(gap.md) },
  tabs: { flexGrow: 0, height: pm(40) },
  tabRow: { flexDirection: 'row' },
  tab: { height: pm(40), justifyContent: 'center', paddingHorizontal: pm(gap.lg) },
  tabName: font.body(pm, colors.textSecondary),
  chosenName: font.bodyBold(pm, CORAL),
}));

/**
 * The search button and the keyboard's confirm both run `refresh`, which picks up the text already
 * committed by `handleSearchChange`.
 */
function SearchAndTabs({ state, styles, on, t }: Props) {
  return (
    <View style={styles.head}>
      <SearchField
        placeholder="搜索活动名称"
        value={state.filters.data__name__icontains}
        height={34}
        style={styles.search}
        onChange={on('NativeInput1:onChange:handleSearchChange:')}
        onConfirm={on('NativeInput1:onConfirm:refresh:')}
      >
        <Button caption="搜索" size="small" onClick={on('View5:onClick:refresh:')} />
      </SearchField>
      <View accessibilityRole="tablist">
        <ZorbelcScrollView scrollX showScrollbar={false} style={styles.tabs} contentContainerStyle={styles.tabRow}>
          {state.typeTree.map((category) => {
            // The filter starts as null and so does the id of the first tab, so that tab is marked
            // before anything is tapped. The key below turns this null into the text "null".
            const isChosen = category.id === state.filters.data__item_type;
            return (
              <ZorbelcView
                key={String(category.id)}
                style={styles.tab}
                accessibilityRole="tab"
                aria-selected={isChosen}
                onClick={on('View8:onClick:clickCategory:', { eventData: category })}
              >
                <ZorbelcText style={isChosen ? styles.chosenName : styles.tabName} numberOfLines={1}>
                  {t(category.name)}
                </ZorbelcText>
              </ZorbelcView>
            );
          })}
        </ZorbelcScrollView>
      </View>
    </View>
  );
}

/**
 * Until `state.ready` is truthy, `top` gets that falsy value in place of the search and tabs, so
 * no filter can be changed before then.
 */
function HotActivitiesScreen(props: Props) {
  const { state, on } = props;
  return (
    <Page
      title="热门优惠券活动"
      accent={CORAL}
      background={colors.pageLight}
      scrolls={false}
      top={state.ready && <SearchAndTabs {...props} />}
    >
      <PagedList
        list={state}
        rowHeight={142}
        // With a header, an empty list can still be pulled.
        header={<View />}
        renderItem={({ item }) => (
          <HotActivityCard activity={item} onClick={on('View29:onClick:clickItem:', { eventData: item })} />
        )}
        onRefresh={on('ScrollView3:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView3:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorcoupon_qor',
  title: '热门优惠券活动',
  workflowStoreOptionsFactory: hotActivitiesStore,
  createStyles,
  Layout: HotActivitiesScreen,
});
