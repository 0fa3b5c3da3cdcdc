/*
 * Draws the mall-wide product list around the shared catalogue body and registers it with its
 * store. The page's own additions are a camera button in the search box and bundle prices in the
 * rows. A picked picture goes to the store's `imageSearch`, which opens the image search page with
 * it.
 */
import Camera from 'lucide-react-native/icons/camera';
import { definePage } from '../../../runtime/definePage';
import { colors, makeStyles } from '../../../runtime/looks';
import { ZorbelUploadContainer } from '../../../widgets/upload/ZorbelUploadContainer';
import { onePictureUpload } from '../../common/pictures/onePictureUpload';
import { Page } from '../../common/views';
import { mallLook } from '../mallLook';
import { BundlePrice } from '../Price';
import { CatalogueBody } from './CatalogueBody';
import { productListStore, type ProductListProps } from './productList.store';

/**
 * The shared upload settings are spread first, so the props written after them win.
 */
function PictureSearch({ on, t, pm }: ProductListProps) {
  return (
    <ZorbelUploadContainer
      {...onePictureUpload}
      accessibilityLabel={t('以图搜商品')}
      containerStyle={stylesFor(pm).camera}
      onChange={on('UploadContainer1:input:imageSearch:')}
    >
      <Camera size={pm(18)} color={colors.textSecondary} strokeWidth={1.7} />
    </ZorbelUploadContainer>
  );
}

/**
 * The camera waits for a configuration with `is_search_image` set; while there is none, the search
 * box simply stands without it.
 */
const ProductListScreen = (props: ProductListProps) => (
  <Page title="产品列表" {...mallLook} scrolls={false}>
    <CatalogueBody
      {...props}
      placeholder="搜索分类下的商品"
      searchEnd={props.state.config?.data?.is_search_image && <PictureSearch {...props} />}
      renderPrice={({ data }) => <BundlePrice bundle={data._priceBundle} strikesRegular />}
    />
  </Page>
);

const stylesFor = makeStyles((pm) => ({
  camera: { width: pm(40), height: pm(30), alignItems: 'center', justifyContent: 'center' },
}));

export default definePage({
  slug: 'app_usedcar-qorprod_list',
  title: '产品列表',
  template: 594026,
  workflowStoreOptionsFactory: productListStore,
  Layout: ProductListScreen,
});
