/*
 * Draws the browsing area that the catalogue pages share: a search box on top, the first-level
 * categories in a column at the left, and beside it the second level, the sorts and the paged
 * goods. It keeps no state of its own: what is chosen, typed or loaded is read from the page's
 * state, and taps, typing and scrolling go back to store actions through the binding names. A
 * first-level tap changes `activeFirstCategory`, which decides what the second-level strip offers.
 * The calling page supplies the price of each row, the end of the search box, and whether the
 * store is gone.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { BindEvent } from '../../../runtime/bindings';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { EmptyNotice, PagedList, SearchField } from '../../common/views';
import type { ListedProduct } from '../listedProduct';
import { ProductRow } from '../ProductRow';
import { SortOption } from '../SortOption';
import { NEWEST, priceSorts } from '../sorts';
import type { CatalogueActions, CatalogueState } from './catalogue';

interface Bound {
  state: CatalogueState;
  on: BindEvent<CatalogueState, CatalogueActions>;
}

/**
 * The whole node travels as the event data, because the store keeps the tapped node itself as the
 * active category and `SecondLevel` then reads its `nodes`.
 */
function FirstLevel({ state: { categoryTree, activeFirstCategory }, on }: Bound) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View accessibilityRole="tablist" style={styles.column}>
      <ZorbelcScrollView showScrollbar={false}>
        {categoryTree.map((node) => {
          // While no category is active the right side is undefined, so no entry that has an id is
          // highlighted.
          const isChosen = node.id === activeFirstCategory?.id;
          return (
            <ZorbelcView
              key={node.id}
              accessibilityRole="tab"
              aria-selected={isChosen}
              viewStyle={[styles.entry, isChosen && styles.chosenEntry]}
              onClick={on('View11:onClick:clickCategory:', { eventData: node })}
            >
              <ZorbelcText numberOfLines={1} style={isChosen ? styles.chosenName : styles.name}>
                {t(node.data.name ?? '')}
              </ZorbelcText>
            </ZorbelcView>
          );
        })}
      </ZorbelcScrollView>
    </View>
  );
}

/**
 * Shows the children of the active first category. With none active, and the first load over, it
 * draws nothing, so an empty tree or a missing store leaves no gap above the sorts.
 */
function SecondLevel({ state: { activeFirstCategory, activeChild, ready, isWaiting }, on }: Bound) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Its room is kept while the categories are on their way.
  if (!activeFirstCategory) return isWaiting && !ready ? <View style={styles.strip} /> : null;
  // The scroll view is keyed by the first category, so React mounts a new one when another
  // category is chosen. Without the key a strip scrolled to the right would keep that offset for
  // the next category's children.
  return (
    <View accessibilityRole="tablist" style={styles.strip}>
      <ZorbelcScrollView
        key={activeFirstCategory.id}
        scrollX
        scrollY={false}
        showScrollbar={false}
        contentContainerStyle={styles.pills}
      >
        {activeFirstCategory.nodes.map((node) => {
          // The "全部" entry has a null uuid and `activeChild` is null while no child is chosen, so
          // null === null lights that pill. With `activeChild` at 'filter', the pill of that uuid
          // lights instead.
          const isChosen = node.uuid === activeChild;
          // By the style figures the pill is 22 high, and the hit slop of 6 above and below makes
          // 34, the height of the strip.
          return (
            <ZorbelcView
              key={node.uuid ?? ''}
              hitSlop={{ top: 6, bottom: 6 }}
              accessibilityRole="tab"
              aria-selected={isChosen}
              viewStyle={[styles.pill, isChosen && styles.chosenPill]}
              onClick={on('View19:onClick:clickChildCategory:', { eventData: node })}
            >
              <ZorbelcText numberOfLines={1} style={font.caption(pm, isChosen ? colors.red : colors.textSecondary)}>
                {t(node.data.name ?? '')}
              </ZorbelcText>
            </ZorbelcView>
          );
        })}
      </ZorbelcScrollView>
    </View>
  );
}

interface CatalogueBodyProps extends Bound {
  placeholder: string;
  /** Stands at the right end of the search box. */
  searchEnd?: ReactNode;
  /** The store is there no more, and has nothing to list. */
  isGone?: boolean;
  /**
   * Called for each row that is drawn, since the pages show different prices for the same kind of
   * product.
   */
  renderPrice: (product: ListedProduct) => ReactNode;
}

/** The search box, over the categories at the left and their goods at the right. */
export function CatalogueBody({ state, on, placeholder, searchEnd, isGone, renderPrice }: CatalogueBodyProps) {
  const styles = stylesFor(usePage().pm);
  // The paged list is keyed by `categoryTaps`, which goes up by one with a category tap, say from
  // 3 to 4. A sort or a search leaves it alone, so the mounted list stays. Sorts use their `value`
  // both as key and to find the chosen one, so no two may share a value.
  return (
    <>
      <SearchField
        placeholder={placeholder}
        value={state.filters.data__name__icontains}
        style={styles.search}
        onChange={on('NativeInput1:onChange:handleSearch:')}
      >
        {searchEnd}
      </SearchField>
      <View style={styles.body}>
        <FirstLevel state={state} on={on} />
        <View style={styles.goods}>
          <SecondLevel state={state} on={on} />
          <View style={styles.sorts}>
            {[NEWEST, ...priceSorts].map(({ caption, value }, index) => (
              <SortOption
                key={value}
                caption={caption}
                isChosen={value === state.order_by_join}
                style={index === 0 && styles.goods}
                onClick={on('View24:onClick:handleOrderBy:', { eventData: value })}
              />
            ))}
          </View>
          {isGone ? (
            <EmptyNotice text="店铺已注销" />
          ) : (
            <PagedList
              key={state.categoryTaps}
              list={state}
              rowHeight={90}
              renderItem={({ item }) => (
                <ProductRow
                  product={item}
                  style={styles.row}
                  onClick={on('View7:onClick:clickItem:', { eventData: item.uuid })}
                >
                  {renderPrice(item)}
                </ProductRow>
              )}
              onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
              onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
              onRetry={on('PagedList:onRetry:retry:')}
            />
          )}
        </View>
      </View>
    </>
  );
}

/**
 * `goods` serves twice: the right-hand part takes the width beside the category column, and the
 * first sort takes the room that the price sorts leave. `strip` also sizes the empty placeholder,
 * so a change to either shows in two places.
 */
const stylesFor = makeStyles((pm) => ({
  search: { marginVertical: pm(gap.xs), marginHorizontal: pm(gap.md) },
  body: { flex: 1, flexDirection: 'row' },
  column: { width: pm(70), backgroundColor: colors.pageLight },
  entry: { height: pm(40), paddingHorizontal: pm(4), alignItems: 'center', justifyContent: 'center' },
  chosenEntry: { backgroundColor: colors.white },
  name: font.small(pm, colors.textSecondary),
  chosenName: font.smallBold(pm),
  goods: { flex: 1 },
  strip: { height: pm(34) },
  pills: { flexDirection: 'row', alignItems: 'center', gap: pm(6), paddingHorizontal: pm(gap.sm) },
  pill: {
    maxWidth: pm(100),
    height: pm(22),
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(11),
    justifyContent: 'center',
    backgroundColor: colors.field,
  },
  chosenPill: { backgroundColor: colors.redTint },
  sorts: { flexDirection: 'row', paddingRight: pm(2) },
  row: { gap: pm(6), paddingVertical: pm(gap.xs), paddingLeft: pm(gap.sm) },
}));
