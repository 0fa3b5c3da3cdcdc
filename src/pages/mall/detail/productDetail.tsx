/*
 * Draws a product's page inside the shared ProductScreen, filling its price, offer and bottom
 * slots and adding the cards for figures, store and benefits. Everything shown comes from the
 * state of productDetailStore, and taps go back to it through on, whose string names the action to
 * run. Parts that need the item or the store are left out while these are null, so the page can be
 * drawn before anything has loaded.
 */
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcImage, ZorbelcText } from '../../../runtime/views';
import { FiguresCard } from '../../common/products/FiguresCard';
import type { Merchant } from '../../common/products/merchant';
import type { Product } from '../../common/products/product';
import { ProductScreen } from '../../common/products/ProductScreen';
import { Tag } from '../../common/products/Tag';
import { Button, Card } from '../../common/views';
import { BenefitsCard } from './BenefitsCard';
import { productDetailStore, type ProductDetailProps } from './productDetail.store';
import { PurchaseBar } from './PurchaseBar';

const VIP_TAG = { color: '#f5d9a8', background: colors.textStrong };

/**
 * Without a member benefit one price shows, the product's own range. With one, the member range
 * stands beside the VIP tag and the ordinary range is struck through below it. A missing range
 * becomes an empty text, so t is not given undefined.
 */
function PriceBlock({ item: { data, _priceBundle: bundle } }: { item: Product }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  if (!bundle?.is_member_benefit_product) {
    return <ZorbelcText style={styles.price}>{t(data._price_range ?? '')}</ZorbelcText>;
  }
  return (
    <>
      <View style={styles.memberPrice}>
        <ZorbelcText style={styles.price}>{t(bundle.price_member_range ?? '')}</ZorbelcText>
        <Tag text="VIP" {...VIP_TAG} />
      </View>
      <ZorbelcText style={styles.regularPrice}>{t(bundle.price_property_range ?? '')}</ZorbelcText>
    </>
  );
}

/**
 * The tap belongs to the whole card. The button inside is given no onClick of its own and serves
 * as its caption.
 */
function StoreCard({ store: { data }, onClick }: { store: Merchant; onClick: () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <Card style={styles.store} onClick={onClick}>
      <ZorbelcImage src={qiniu(data.image, 'e,100,100')} mode="aspectFill" style={styles.logo} />
      <ZorbelcText numberOfLines={1} style={styles.storeName}>
        {t(data.name ?? '')}
      </ZorbelcText>
      <Button caption="进入店铺" kind="outlined" size="small" />
    </Card>
  );
}

function ProductDetailScreen(props: ProductDetailProps) {
  const { state, on } = props;
  // Item and storeObject arrive at different times, the store after the item, so each is checked
  // by itself below.
  const { item, storeObject, langMap } = state;
  return (
    <ProductScreen
      state={state}
      on={on}
      price={item && <PriceBlock item={item} />}
      offer={{ price: item?._priceBundle?.price_member_range_full }}
      bottom={<PurchaseBar {...props} />}
    >
      {item && <FiguresCard item={item} langMap={langMap} />}
      {storeObject && <StoreCard store={storeObject} onClick={on('View62:onClick:gotoStore:')} />}
      <BenefitsCard {...props} />
    </ProductScreen>
  );
}

/**
 * Sizes go through pm, so the styles are made from the pm of the page and not fixed once. In the
 * store row the name has flex 1 and takes the room that the logo and the button leave. The logo's
 * background shows until its picture is there.
 */
const stylesFor = makeStyles((pm) => ({
  price: { flexShrink: 1, fontSize: pm(18), lineHeight: pm(24), fontWeight: 'bold', color: colors.red },
  memberPrice: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  regularPrice: { ...font.caption(pm, colors.textMuted), textDecorationLine: 'line-through' },
  store: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  logo: { width: pm(30), height: pm(30), borderRadius: pm(radius.small), backgroundColor: colors.placeholder },
  storeName: { ...font.bodyBold(pm), flex: 1 },
}));

/**
 * Ties the store to the layout: the factory makes the state and actions that ProductDetailScreen
 * receives as props.
 */
export default definePage({
  slug: 'app_usedcar-qorprod_detail',
  title: '商品详情',
  template: 594029,
  workflowStoreOptionsFactory: productDetailStore,
  Layout: ProductDetailScreen,
});
