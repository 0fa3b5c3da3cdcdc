/*
 * Shows the SKU pictures with their descriptions in a modal that the page's state opens and
 * positions. It keeps no state of its own: currentSkuIndex goes into the swiper, and page changes
 * are reported through onPage.
 */
import X from 'lucide-react-native/icons/x';
import { View } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Swiper, ZorbelcImage, ZorbelcModal, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import type { ProductPageState } from './productPage';

interface SkuGalleryProps {
  state: ProductPageState;
  /**
   * `current` is the index of the page that the swiper has moved to, in the order of skuItems.
   */
  onPage: (event: { detail: { current: number } }) => void;
  onClose: () => void;
}

/** The pictures of all SKUs, one a page, over the whole screen. */
export function SkuGallery({
  state: { item, showSkuItems, skuItems, currentSkuIndex },
  onPage,
  onClose,
}: SkuGalleryProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // A tap on the mask and the cross both end in onClose, which has to clear showSkuItems, as the
  // modal's visibility follows that value. The description defaults to an empty string, so a SKU
  // without one still gives the translation a text.
  return (
    <ZorbelcModal value={showSkuItems} mask maskClosable rootStyle={styles.layer} onValueChange={onClose}>
      {item && (
        <>
          <Swiper
            data={skuItems}
            index={currentSkuIndex}
            showPagination={false}
            onChange={onPage}
            style={styles.pages}
            renderItem={({ item: { image, description = '' } }) => (
              <View>
                <ZorbelcImage src={qiniu(image, 'e,640,640')} mode="aspectFill" style={styles.picture} />
                <ZorbelcText numberOfLines={1} style={styles.description}>
                  {t(description)}
                </ZorbelcText>
              </View>
            )}
          />
          <ZorbelcView viewStyle={styles.close} accessibilityLabel={t('关闭')} onClick={onClose}>
            <X size={pm(20)} color={colors.white} />
          </ZorbelcView>
        </>
      )}
    </ZorbelcModal>
  );
}

/**
 * A page is 30 units higher than its picture, which is the room for the description and the margin
 * above it. A larger font or gap needs more height here.
 */
const stylesFor = makeStyles((pm) => ({
  layer: { justifyContent: 'center', alignItems: 'center', backgroundColor: colors.black },
  pages: { width: pm(320), height: pm(350) },
  picture: { width: pm(320), height: pm(320) },
  description: { ...font.small(pm, colors.white), marginTop: pm(gap.md), textAlign: 'center' },
  close: { padding: pm(gap.xl) },
}));
