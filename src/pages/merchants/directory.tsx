/*
 * Draws the merchant directory: a search box in the header, a strip of categories above, and a
 * paged list of store cards. Each part reads the same store state and answers a tap or typing with
 * a named event, after which the store changes its filter or opens a page. The strip and the
 * search box narrow the same list, so a name and a category can apply together.
 */
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image, ZorbelcView } from '../../runtime/views';
import { TemplateText } from '../../widgets/TemplateText';
import { addressOf, type Merchant } from '../common/products/merchant';
import { Line, Page, PagedList, SearchField } from '../common/views';
import { directoryStore, type DirectoryProps } from './directory.store';

const RATING_COLOR = '#ec6a2c';

/**
 * The value shown is the filter that the list request sends, so the box and the results are driven
 * by one piece of state.
 */
const SearchBox = ({ state, on, pm }: DirectoryProps) => (
  <SearchField
    placeholder="搜索商家名称"
    value={state.filters.data__name__icontains}
    height={32}
    style={stylesFor(pm).search}
    onChange={on('Search:onChange:handleSearchChange:')}
  />
);

/** The band has its height before the categories arrive, so that they push no store down. */
function CategoryStrip({ state, on, pm }: DirectoryProps) {
  const styles = stylesFor(pm);
  // A tree of length 1 holds just 全部, which offers no choice, so the cells are left out. The band
  // itself is still drawn.
  const entries = state.categoryTree.length > 1 ? state.categoryTree : [];
  return (
    <View style={styles.strip}>
      {entries.map((entry) => {
        // Compared by `uuid` and not by object, so the choice survives a reload that brings new
        // entry objects. For 全部 both sides are null, which makes it the chosen one at the start.
        const isChosen = entry.uuid === state.activeFirstCategory.uuid;
        return (
          <ZorbelcView
            key={entry.uuid ?? 'all'}
            style={styles.cell}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onClick={on('Category:onClick:clickCategory:', { eventData: entry })}
          >
            <View style={[styles.ring, isChosen && styles.chosenRing]}>
              {entry.uuid ? (
                <Image source={qiniu(entry.data.image, 'e,120,120')} style={styles.fill} />
              ) : (
                <LayoutGrid size={pm(18)} color={colors.red} />
              )}
            </View>
            <Line text={entry.data.name} style={isChosen ? styles.chosenName : font.caption(pm, colors.textStrong)} />
          </ZorbelcView>
        );
      })}
    </View>
  );
}

/**
 * Takes `pm` and `t` from `usePage`, because its own props carry just the record and the tap.
 * `avg_price` is in fen, so 3500 is shown as 35; the `!!` before it keeps a price of 0 from being
 * rendered as a bare number outside a text element.
 */
function StoreCard({ store: { data }, onClick }: { store: Merchant; onClick: () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // A rating of 0 counts as no rating, like a missing one: grey star and 暂无评分. A rating of 4 is
  // shown as "4.0".
  const starColor = data.rating ? RATING_COLOR : colors.disabled;
  return (
    <ZorbelcView style={styles.card} onClick={onClick}>
      <View style={styles.picture}>
        <Image source={qiniu(data.image, 'e,200,200')} style={styles.fill} />
        {data.state === 'pause' && <Line text="休息中" style={styles.resting} />}
      </View>
      <View style={styles.texts}>
        <Line text={data.name} style={font.largeBold(pm)} />
        <View style={styles.figures}>
          <Star size={pm(12)} color={starColor} fill={starColor} />
          {data.rating ? (
            <Line text={Number(data.rating).toFixed(1)} style={font.smallBold(pm, RATING_COLOR)} />
          ) : (
            <Line text="暂无评分" style={styles.muted} />
          )}
          {!!data.avg_price && (
            <TemplateText template={t('人均 ¥${t1}/人')} t1={data.avg_price / 100} textStyle={styles.spend} />
          )}
        </View>
        <Line text={addressOf(data)} style={styles.muted} />
      </View>
    </ZorbelcView>
  );
}

/**
 * The page does not scroll itself, which leaves scrolling to the list; the strip is passed as
 * `top` and so stays outside the list's rows. `rowHeight` repeats the height of `card` in the
 * styles, so the two must change together.
 */
function Layout(props: DirectoryProps) {
  const { state, on } = props;
  return (
    <Page
      title="首页"
      accent={colors.red}
      background={colors.white}
      headerColor={colors.redTint}
      header={{
        backArrowVisibility: 'hidden',
        systemBottomBarStyleType: 'translucent',
        children: <SearchBox {...props} />,
      }}
      scrolls={false}
      top={<CategoryStrip {...props} />}
    >
      <PagedList
        list={state}
        rowHeight={85}
        renderItem={({ item }) => (
          <StoreCard store={item} onClick={on('Store:onClick:clickItem:', { eventData: item })} />
        )}
        onRefresh={on('List:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('List:onScrollToLower:handleScrollToLower:')}
        onRetry={on('List:onRetry:retry:')}
      />
    </Page>
  );
}

/**
 * Five cells of 63.9 take 319.5 units, so ten entries wrap into two rows on a strip between that
 * width and 383.4, where a sixth cell would fit. `ring` has a radius of half its side and hides
 * the overflow, which crops the square picture to a circle. The divider of `card` lies within its
 * height of 85, so it adds nothing to the row.
 */
const stylesFor = makeStyles((pm) => ({
  fill: { width: '100%', height: '100%' },
  muted: font.caption(pm, colors.textMuted),
  search: { width: pm(300), alignSelf: 'center', backgroundColor: colors.white },
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    minHeight: pm(140),
    paddingVertical: pm(gap.xs),
    backgroundColor: colors.redTint,
  },
  cell: { width: pm(63.9), alignItems: 'center', gap: pm(2), padding: pm(gap.xs) },
  ring: {
    width: pm(36),
    height: pm(36),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: pm(18),
    borderWidth: pm(1.5),
    borderColor: colors.white,
    backgroundColor: colors.white,
  },
  chosenRing: { borderColor: colors.red },
  chosenName: { ...font.caption(pm, colors.red), fontWeight: 'bold' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.md),
    height: pm(85),
    marginHorizontal: pm(gap.md),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  picture: { width: pm(70), height: pm(70), overflow: 'hidden', borderRadius: pm(radius.small) },
  resting: {
    ...font.tiny(pm, colors.white),
    position: 'absolute',
    bottom: 0,
    width: '100%',
    textAlign: 'center',
    backgroundColor: '#00000066',
  },
  texts: { flex: 1, gap: pm(4) },
  figures: { flexDirection: 'row', alignItems: 'center', gap: pm(3) },
  spend: { ...font.caption(pm, colors.textSecondary), marginLeft: pm(gap.sm) },
}));

export default definePage({
  slug: 'app_usedcar-qorstore_list',
  title: '首页',
  workflowStoreOptionsFactory: directoryStore,
  Layout,
});
