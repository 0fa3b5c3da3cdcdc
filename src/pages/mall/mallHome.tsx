/*
 * Draws the mall's home: a red bar with shortcuts and a search field, then the banners and a grid
 * of products in two columns. The bar stays fixed above the list, while the banners are the list's
 * header and belong to its scrolling content. State comes from mallHomeStore, and each tap, pull
 * or scroll to the end is passed back to it by the action's name in the string given to on.
 */
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Search from 'lucide-react-native/icons/search';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Swiper, ZorbelcImage, ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { MediaItem } from '../common/records';
import { Page, PagedList } from '../common/views';
import type { ListedProduct } from './listedProduct';
import { mallHomeStore, type MallHomeProps } from './mallHome.store';
import { redHeader } from './mallLook';
import { BundlePrice } from './Price';

/**
 * The search field is no input: a tap on it opens the search page through gotoSearch. Its hitSlop
 * adds 5 above and below, as the field is 30 high in a bar of 40. The two icon shortcuts carry
 * labels because they have no text of their own to be read out.
 */
function TopBar({ on, t, pm }: MallHomeProps) {
  const styles = stylesFor(pm);
  // Shared by both shortcuts, so that the two icons keep the same size and stroke.
  const icon = { size: pm(21), color: colors.white, strokeWidth: 1.7 };
  return (
    <View style={styles.bar}>
      <ZorbelcView
        viewStyle={styles.shortcut}
        accessibilityLabel={t('产品列表')}
        onClick={on('View3:onClick:gotoList:')}
      >
        <LayoutGrid {...icon} />
      </ZorbelcView>
      <ZorbelcView viewStyle={styles.search} hitSlop={{ top: 5, bottom: 5 }} onClick={on('View4:onClick:gotoSearch:')}>
        <Search size={pm(12)} color={colors.textMuted} />
        <ZorbelcText style={styles.placeholder}>{t('搜索关键词')}</ZorbelcText>
      </ZorbelcView>
      <ZorbelcView
        viewStyle={styles.shortcut}
        accessibilityLabel={t('个人中心')}
        onClick={on('View5:onClick:gotoCenter:')}
      >
        <CircleUserRound {...icon} />
      </ZorbelcView>
    </View>
  );
}

/**
 * Lays the swiper over a red bow that runs on from the bar above. The bow is absolute and comes
 * first, so it takes no room and lies behind the banners.
 */
function Banners({ images }: { images: MediaItem[] }) {
  const styles = stylesFor(usePage().pm);
  return (
    <View style={styles.banners}>
      <View style={styles.bow} />
      <Swiper
        data={images}
        autoplay
        autoplayDelay={3}
        autoplayLoop
        showPagination={false}
        style={styles.banner}
        renderItem={({ item }) => (
          <ZorbelcImage src={qiniu(item.value, 'e,600,240')} mode="aspectFill" style={styles.banner} />
        )}
      />
    </View>
  );
}

/**
 * One cell of the grid. The picture is cut to a square, the name to one line, and the price is
 * left to BundlePrice.
 */
function ProductCard({
  product: { data },
  isLeft,
  onClick,
}: {
  product: ListedProduct;
  /**
   * Tells the column, which decides the margin on the left: rightCard comes later in the style
   * array and so overrides the one in card.
   */
  isLeft: boolean;
  onClick: () => void;
}) {
  const styles = stylesFor(usePage().pm);
  return (
    <ZorbelcView viewStyle={[styles.card, !isLeft && styles.rightCard]} onClick={onClick}>
      <ZorbelcImage src={qiniu(data.image, 'e,300,300')} mode="aspectFill" style={styles.picture} />
      <View style={styles.texts}>
        <ZorbelcText numberOfLines={1} style={styles.name}>
          {data.name}
        </ZorbelcText>
        <BundlePrice bundle={data._priceBundle} />
      </View>
    </ZorbelcView>
  );
}

/**
 * The page doesn't scroll by itself, since PagedList has to follow its own scrolling to load more.
 * With two columns an even index is on the left: 0 and 2 left, 1 and 3 right. A null for empty
 * leaves the space under the banners blank when there are no products.
 */
function MallHomeScreen(props: MallHomeProps) {
  const { state, on } = props;
  return (
    <Page
      title="汽车后市场"
      accent={colors.red}
      {...redHeader}
      header={{ systemBottomBarStyleType: 'translucent' }}
      scrolls={false}
      top={<TopBar {...props} />}
    >
      <PagedList
        list={state}
        rowHeight={207}
        crossAxisCount={2}
        header={<Banners images={state.images} />}
        empty={null}
        renderItem={({ item, index }) => (
          <ProductCard
            product={item}
            isLeft={index % 2 === 0}
            onClick={on('View7:onClick:clickItem:', { eventData: item.uuid })}
          />
        )}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

/**
 * Some sizes hang together and should change together. The search field's radius of 15 is half its
 * height of 30, which makes the ends round. A banner of 120 centred in 130 leaves 5 above and
 * below, and the bow of 80 ends behind it, so the red shows around its upper part only. The card's
 * width equals the picture's 145, and its hidden overflow clips the picture to the rounded
 * corners.
 */
const stylesFor = makeStyles((pm) => ({
  bar: { flexDirection: 'row', alignItems: 'center', height: pm(40), backgroundColor: colors.red },
  shortcut: { width: pm(40), height: pm(40), alignItems: 'center', justifyContent: 'center' },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    height: pm(30),
    paddingHorizontal: pm(gap.lg),
    borderRadius: pm(15),
    backgroundColor: colors.white,
  },
  placeholder: font.small(pm, colors.textMuted),
  banners: {
    height: pm(130),
    marginBottom: pm(gap.md),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  bow: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: pm(80),
    borderBottomLeftRadius: pm(30),
    borderBottomRightRadius: pm(30),
    backgroundColor: colors.red,
  },
  banner: { width: pm(300), height: pm(120), borderRadius: pm(radius.card) },
  card: {
    width: pm(145),
    marginLeft: pm(gap.md),
    marginBottom: pm(gap.md),
    borderRadius: pm(radius.small),
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  rightCard: { marginLeft: pm(gap.xs) },
  picture: { width: pm(145), height: pm(145), backgroundColor: colors.placeholder },
  texts: { gap: pm(2), padding: pm(7) },
  name: font.small(pm),
}));

/**
 * Joins mallHomeStore to the screen that draws it.
 */
export default definePage({
  slug: 'app_usedcar-qorprod_home',
  title: '汽车后市场',
  workflowStoreOptionsFactory: mallHomeStore,
  Layout: MallHomeScreen,
});
