/*
 * Shows the promoted products as a paged list of cards under a hint and a strip of category tabs.
 * `Head` and the list draw from the same store state: a pick in the strip goes to `refresh` with
 * the path of the category filter. Pulling, reaching the end and retrying go to store handlers
 * too, and a tap on a row sends the product's `uuid` to `clickItem`.
 */
import Info from 'lucide-react-native/icons/info';
import Share2 from 'lucide-react-native/icons/share-2';
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { Amount, Page, PagedList } from '../common/views';
import { ProductRow } from './ProductRow';
import { promotedProductsStore, type PromotedProductsProps } from './promotedProducts.store';
import { TabStrip } from './TabStrip';

/**
 * The strip takes `filters.data__category_uuid` as its value and names the same path in its event,
 * so the marked tab and the filter stay one thing. Rename the two together, as the path in the
 * event is only a string.
 */
function Head({ state, on, t, pm }: PromotedProductsProps) {
  const styles = stylesFor(pm);
  return (
    <>
      <View style={styles.tip}>
        <Info size={pm(10)} color={colors.red} />
        <ZorbelcText numberOfLines={1} style={styles.tipText}>
          {t('提示：请选择产品点击打开详情页分享给其他用户')}
        </ZorbelcText>
      </View>
      <TabStrip
        tabs={state.categoryTree}
        value={state.filters.data__category_uuid}
        color={colors.red}
        lineColor={colors.red}
        onChange={on('VykappCloud1:input:refresh:filters.data__category_uuid')}
      />
    </>
  );
}

/**
 * The page's own scrolling is off because `PagedList` reports the pull and the end itself. `Head`
 * is passed as `top`, apart from the list's rows.
 */
function PromotedProductsScreen(props: PromotedProductsProps) {
  const { state, on, t, pm } = props;
  const styles = stylesFor(pm);
  // A row carries two figures: the commission from `_pshop_money` in the default look of `Amount`,
  // and the original price, muted and not bold so that it stands back.
  return (
    <Page
      title="分销产品列表"
      accent={colors.red}
      header={{ systemBottomBarStyleType: 'translucent' }}
      scrolls={false}
      top={<Head {...props} />}
    >
      <PagedList
        list={state}
        rowHeight={100}
        renderItem={({ item }) => (
          <ProductRow
            product={item}
            icon={Share2}
            style={styles.card}
            onClick={on('View7:onClick:clickItem:', { eventData: item.uuid })}
          >
            <View style={styles.figure}>
              <ZorbelcText style={styles.label}>{t('佣金')}</ZorbelcText>
              <Amount value={item.data._pshop_money} />
            </View>
            <View style={styles.figure}>
              <ZorbelcText style={styles.label}>{t('原价')}</ZorbelcText>
              <Amount value={item.data.price} color={colors.textMuted} fontSize={11} isBold={false} />
            </View>
          </ProductRow>
        )}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

/**
 * The hint's text may shrink, so in a narrow row it is cut to its single line instead of pushing
 * past the edge. `baseline` lines a label up with its amount by the foot of the letters, whatever
 * their font sizes.
 */
const stylesFor = makeStyles((pm) => ({
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(4),
    height: pm(30),
    paddingHorizontal: pm(gap.md),
    backgroundColor: colors.redTint,
  },
  tipText: { ...font.tiny(pm, colors.textSecondary), flexShrink: 1 },
  card: {
    marginTop: pm(gap.sm),
    marginHorizontal: pm(gap.md),
    padding: pm(6),
    paddingRight: pm(gap.md),
    borderRadius: pm(radius.small),
  },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: pm(4) },
  label: font.caption(pm, colors.textMuted),
}));

export default definePage({
  slug: 'app_usedcar-qorprod_psplist',
  title: '分销产品列表',
  template: 594032,
  workflowStoreOptionsFactory: promotedProductsStore,
  Layout: PromotedProductsScreen,
});
