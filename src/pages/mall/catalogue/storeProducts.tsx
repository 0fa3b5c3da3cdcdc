/*
 * Draws the page of one store: a strip with its logo, name, tags and state, above the shared
 * catalogue body. Both follow `storeObject`, which is null until the lookup has found the store.
 * The screen works out from it and the load flags whether the body should say that the store is
 * gone.
 */
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { priceformat, qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { ZorbelcImage, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { deliveryCaption, stateCaption } from '../../common/products/merchant';
import { Tag } from '../../common/products/Tag';
import { Button, Page } from '../../common/views';
import type { ListedProduct } from '../listedProduct';
import { mallLook, redHeader } from '../mallLook';
import { Price } from '../Price';
import { CatalogueBody } from './CatalogueBody';
import { storeProductsStore, type StoreProductsProps } from './storeProducts.store';

/**
 * The choice rests on whether there is a bundle, not on its text: a bundle's ready-made range is
 * used as it is, and `price` is formatted only when there is no bundle.
 */
const priceOf = ({ data: { _priceBundle, price } }: ListedProduct): string | undefined =>
  _priceBundle ? _priceBundle.price_member_range_full : priceformat(price, 'cnyint');

/**
 * Once the waiting ends without a store, the strip goes altogether and leaves its height to the
 * body.
 */
function StoreStrip({ state, on, t, pm }: StoreProductsProps) {
  const styles = stylesFor(pm);
  const store = state.storeObject?.data;
  // Its room is kept while the store is on its way.
  if (!store) return state.isWaiting ? <View style={styles.strip} /> : null;
  // Of the three tags only the coupon one can be tapped; the hit slop of 10 extends its touch area
  // beyond the small tag.
  return (
    <View style={styles.strip}>
      <ZorbelcImage src={qiniu(store.image, 'e,100,100')} mode="aspectFill" style={styles.logo} />
      <View style={styles.facts}>
        <ZorbelcText numberOfLines={1} style={styles.name}>
          {t(store.name ?? '')}
        </ZorbelcText>
        <View style={styles.tags}>
          <Tag text={store.type_uuid__toone?.data?.name} />
          <Tag text={deliveryCaption(store)} />
          <ZorbelcView hitSlop={10} onClick={on('View42:onClick:gotoCouponList:')}>
            <Tag text="去领券" />
          </ZorbelcView>
        </View>
      </View>
      <View style={styles.end}>
        <ZorbelcText numberOfLines={1} style={styles.state}>
          {t(stateCaption(store))}
        </ZorbelcText>
        <Button
          caption="更多店铺"
          kind="plain"
          size="small"
          height={20}
          fontSize={10}
          onClick={on('View40:onClick:gotoStoreList:')}
        />
      </View>
    </View>
  );
}

function StoreProductsScreen(props: StoreProductsProps) {
  // A refused lookup also leaves `storeObject` null, so `hasFailed` has to be part of `isGone`.
  // Null with both flags false gives the closed-store notice; null with `hasFailed` true keeps the
  // paged list, which has the retry.
  const { storeObject, isWaiting, hasFailed } = props.state;
  return (
    <Page title={storeObject?.data.name} {...mallLook} {...redHeader} scrolls={false} top={<StoreStrip {...props} />}>
      <CatalogueBody
        {...props}
        placeholder="搜索店铺商品"
        isGone={!storeObject && !isWaiting && !hasFailed}
        renderPrice={(product) => <Price text={priceOf(product)} />}
      />
    </Page>
  );
}

/**
 * `strip` has a fixed height because the placeholder shares it. `facts` takes the free width, so a
 * long name is cut to its one line instead of pushing `end` aside.
 */
const stylesFor = makeStyles((pm) => ({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.sm),
    height: pm(50),
    marginTop: pm(gap.xs),
    paddingHorizontal: pm(gap.md),
  },
  logo: { width: pm(40), height: pm(40), borderRadius: pm(4), backgroundColor: colors.placeholder },
  facts: { flex: 1, gap: pm(3) },
  name: font.bodyBold(pm),
  tags: { flexDirection: 'row', gap: pm(4) },
  end: { alignItems: 'center', gap: pm(3) },
  state: font.caption(pm, colors.textSecondary),
}));

export default definePage({
  slug: 'app_usedcar-qorprod_storedetail',
  title: '店铺详情',
  workflowStoreOptionsFactory: storeProductsStore,
  Layout: StoreProductsScreen,
});
