/*
 * Draws the results of a picture search: a head with the searched picture and the sort options,
 * and below it the paged list of products. The page's own header and status bar are hidden, so
 * Head leaves room for the status bar itself and holds the button that goes back. The chosen order
 * lives in the store's state; a tap on an option sends its value to handleOrderBy, and the list is
 * drawn again from the new state.
 */
import X from 'lucide-react-native/icons/x';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { definePage } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcImage, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Page, PagedList } from '../common/views';
import { findSimilarStore, type FindSimilarProps } from './findSimilar.store';
import { mallLook } from './mallLook';
import { Price } from './Price';
import { ProductRow } from './ProductRow';
import { SortOption } from './SortOption';
import { priceSorts, RELEVANCE } from './sorts';

/** The searched picture fills the head, under the status bar too. */
function Head({ state, on, t, pm }: FindSimilarProps) {
  const styles = stylesFor(pm);
  // The head grows with the inset at the top. If pm left numbers as they are, an inset of 20 would
  // give max(140, 125) = 140, and one of 59 would give max(140, 164) = 164, so the thumbnail and
  // the bar keep their room below the status bar.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.head, { height: Math.max(pm(140), top + pm(105)) }]}>
      <ZorbelcImage src={qiniu(state.image, 'e,960,420')} mode="aspectFill" style={styles.backdrop} />
      <View style={styles.shade} />
      <View style={styles.searched}>
        <View style={styles.thumbnail}>
          <ZorbelcImage src={qiniu(state.image, 'e,120,120')} mode="aspectFill" style={styles.picture} />
          <View style={styles.pointer} />
        </View>
        <ZorbelcView viewStyle={styles.close} accessibilityLabel={t('返回')} onClick={on('View15:onClick:goBack:')}>
          <X size={pm(20)} color={colors.white} />
        </ZorbelcView>
      </View>
      <View style={styles.bar}>
        <ZorbelcText accessibilityRole="header" numberOfLines={1} allowFontScaling={false} style={styles.title}>
          {t('找相似')}
        </ZorbelcText>
        {[RELEVANCE, ...priceSorts].map(({ caption, value }) => (
          <SortOption
            key={caption}
            caption={caption}
            isChosen={value === state.order_by_join}
            onClick={on('View22:onClick:handleOrderBy:', { eventData: value })}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The page itself doesn't scroll, because PagedList does, and it needs that to notice the end of
 * the list. The head is passed as top and so stays outside the scrolling rows. Each row hands its
 * uuid to clickItem as eventData.
 */
function FindSimilarScreen(props: FindSimilarProps) {
  const { state, on } = props;
  return (
    <Page
      {...mallLook}
      theme="dark"
      headerColor={colors.black}
      header={{ hiddenHeader: true, hiddenStatusBar: true }}
      scrolls={false}
      top={<Head {...props} />}
    >
      <PagedList
        list={state}
        rowHeight={100}
        renderItem={({ item }) => (
          <ProductRow product={item} onClick={on('View34:onClick:clickItem:', { eventData: item.uuid })}>
            <Price text={item.data._priceBundle?.price_member_range_full} />
          </ProductRow>
        )}
        onRefresh={on('ScrollView2:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView2:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

/**
 * The backdrop and the shade fill the head absolutely and come first in it, so the later views lie
 * over them; the shade darkens the picture to keep the white parts readable. The pointer is a
 * triangle made of borders alone: it has no size of its own, its transparent sides of 5 each make
 * a base of 10, and the white bottom border gives the height of 8, with the tip up towards the
 * thumbnail.
 */
const stylesFor = makeStyles((pm) => ({
  head: { justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: colors.maskDark },
  searched: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingLeft: pm(gap.md),
  },
  thumbnail: { alignItems: 'center', gap: pm(3) },
  picture: {
    width: pm(46),
    height: pm(46),
    borderRadius: pm(radius.small),
    borderWidth: pm(2),
    borderColor: colors.white,
  },
  pointer: {
    borderLeftWidth: pm(5),
    borderRightWidth: pm(5),
    borderBottomWidth: pm(8),
    borderColor: 'transparent',
    borderBottomColor: colors.white,
  },
  close: { padding: pm(gap.lg) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(40),
    paddingLeft: pm(gap.md),
    paddingRight: pm(2),
    borderTopLeftRadius: pm(radius.card),
    borderTopRightRadius: pm(radius.card),
    backgroundColor: colors.white,
  },
  title: { ...font.largeBold(pm), flex: 1 },
}));

/**
 * Joins the store's factory to the screen; FindSimilarScreen gets its state and actions from it.
 */
export default definePage({
  slug: 'app_usedcar-qorprod_imagesearch',
  title: '找相似',
  template: 594035,
  workflowStoreOptionsFactory: findSimilarStore,
  Layout: FindSimilarScreen,
});
