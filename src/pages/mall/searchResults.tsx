/*
 * Shows the products found for a word, under a band that repeats the word and a line that tells
 * how many there are. The band is passed as `top` and the products as a `PagedList`, and both draw
 * from the same store state. Pulling, reaching the end and retrying go back to the store, as do a
 * tap on a row's text and the two ways to leave the page.
 */
import X from 'lucide-react-native/icons/x';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { TemplateText } from '../../widgets/TemplateText';
import { Amount, Page, PagedList } from '../common/views';
import { mallLook } from './mallLook';
import { ProductRow } from './ProductRow';
import { searchResultsStore, type SearchResultsProps } from './searchResults.store';

/**
 * Kept outside the component, so the rows get the same object at each drawing.
 */
const PICTURE = { size: 75, mode: 'e,220,220' };

/**
 * The cross beside the word and the cancel button both call `goBack`, so the word cannot be edited
 * here. `searchWord` is null until the store has taken it from the route, hence the empty text in
 * its place. The count waits for `ready`, because `total_count` starts at 0 and would read as if
 * nothing had been found.
 */
function SearchBand({ state, on, t, pm }: SearchResultsProps) {
  const styles = stylesFor(pm);
  return (
    <>
      <View style={styles.band}>
        <View style={styles.box}>
          <View style={styles.word}>
            <ZorbelcText numberOfLines={1} style={styles.wordText}>
              {t(state.searchWord ?? '')}
            </ZorbelcText>
            <ZorbelcView hitSlop={12} accessibilityLabel={t('关闭')} onClick={on('View37:onClick:goBack:')}>
              <X size={pm(11)} color={colors.white} />
            </ZorbelcView>
          </View>
        </View>
        <ZorbelcView viewStyle={styles.cancel} onClick={on('View36:onClick:goBack:')}>
          <ZorbelcText style={styles.cancelText}>{t('取消')}</ZorbelcText>
        </ZorbelcView>
      </View>
      <ZorbelcText style={styles.count}>
        {state.ready ? (
          <>
            {t('共搜索到')} <ZorbelcText style={styles.number}>{state.total_count}</ZorbelcText> {t('款商品')}
          </>
        ) : (
          // Keeps the line's room.
          ' '
        )}
      </ZorbelcText>
    </>
  );
}

/**
 * `sales` is taken out here because `TemplateText` gets its text style as a prop of its own,
 * inside the note of each row.
 */
function SearchResultsScreen(props: SearchResultsProps) {
  const { state, on, t, pm } = props;
  const { sales } = stylesFor(pm);
  // The `${t1} ${t2}` in the note is a plain JSX string, not a JavaScript template: `TemplateText`
  // gets it as it stands, with `t1` and `t2` as separate props. With 12 sales `t1` is 12, and a
  // product without a `sales` figure shows 0. The tap is given as `onTextClick`, not as the
  // `onClick` of the whole row.
  return (
    <Page title="搜索结果" {...mallLook} headerColor={colors.pageGrey} scrolls={false} top={<SearchBand {...props} />}>
      <PagedList
        list={state}
        rowHeight={95}
        // With a header the list can be pulled while it is empty, too.
        header={<View />}
        empty="暂无产品"
        renderItem={({ item }) => (
          <ProductRow
            product={item}
            picture={PICTURE}
            note={<TemplateText template="${t1} ${t2}" t1={item.data.sales ?? 0} t2={t('件售出')} textStyle={sales} />}
            onTextClick={on('View52:onClick:clickItem:', { eventData: item.uuid })}
          >
            <Amount value={item.data.price} />
          </ProductRow>
        )}
        onRefresh={on('ScrollView3:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView3:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

/**
 * The radii follow from the heights. Where `pm` leaves sizes as they are, the word's 22, the box's
 * padding of 3 above and below and its two borders of 1 make 30, so 15 rounds the box fully, as 11
 * does the word. A change to one of these sizes needs a new radius. The word's text ends at a
 * width of 100, which keeps the cross beside it in view.
 */
const stylesFor = makeStyles((pm) => ({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(42),
    paddingLeft: pm(gap.md),
    backgroundColor: colors.pageGrey,
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    padding: pm(3),
    borderRadius: pm(15),
    borderWidth: 1,
    borderColor: colors.red,
    backgroundColor: colors.white,
  },
  word: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(4),
    height: pm(22),
    paddingHorizontal: pm(gap.sm),
    borderRadius: pm(11),
    backgroundColor: colors.textMuted,
  },
  wordText: { ...font.caption(pm, colors.white), maxWidth: pm(100) },
  cancel: { height: pm(40), paddingHorizontal: pm(gap.lg), justifyContent: 'center' },
  cancelText: font.body(pm, colors.textStrong),
  count: { ...font.caption(pm, colors.textSecondary), paddingHorizontal: pm(gap.md), paddingTop: pm(gap.md) },
  number: { color: colors.red },
  sales: font.tiny(pm, colors.textMuted),
}));

export default definePage({
  slug: 'app_usedcar-qorprod_searchresult',
  title: '搜索结果',
  workflowStoreOptionsFactory: searchResultsStore,
  Layout: SearchResultsScreen,
});
