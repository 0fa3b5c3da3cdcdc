/*
 * Draws the bottom sheet that shows the picture, price and stock for the current choice and lets
 * the buyer change SKU and quantity. The figures are computed from the page's state on each
 * render, and every change is handed to a callback, so the sheet and the page cannot disagree
 * about what is chosen. The offer adds what depends on the kind of sale.
 */
import X from 'lucide-react-native/icons/x';
import { View } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, radius, redGradient } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcImage, ZorbelcModal, ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { QuantityStepper } from '../../../widgets/QuantityStepper';
import { SkuSelector } from '../../../widgets/SkuSelector';
import { TemplateText } from '../../../widgets/TemplateText';
import { BottomBar, Button } from '../views';
import type { Sku } from './product';
import { calImage, calPrice, calStock, chosenSku } from './productFigures';
import type { ProductPageState } from './productPage';

export interface SkuOffer {
  /** The price that shows while no SKU is chosen. */
  price: string | undefined;
  /**
   * Left out, it counts as true, so a sale that hides the stock has to pass false.
   */
  showsStock?: boolean;
  /** Where the stepper's "+" stops. */
  max?: number;
}

interface SkuPopupProps extends SkuOffer {
  state: ProductPageState;
  onClose: () => void;
  onPicture: () => void;
  /**
   * The type admits text as well as a number, so the receiver must not count on a number.
   */
  onQuantity: (quantity: number | string) => void;
  /**
   * The receiver must accept null, which stands for no SKU.
   */
  onSku: (sku: Sku | null) => void;
  onConfirm: () => void;
}

/** The sheet in which a buyer settles SKU and quantity. */
export function SkuPopup(props: SkuPopupProps) {
  // The empty default gives the translation a string while the offer has no price yet. Without a
  // max the stepper runs from 1 to 1000; with a max of 3 it stops at 3.
  const { state, price = '', showsStock = true, max = 1000, onClose, onPicture, onQuantity, onSku, onConfirm } = props;
  const { item, sku, quantity, showSelect, langMap } = state;
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The price line has two sources: once chosenSku finds a SKU, calPrice works it out from the
  // state, and until then the offer's own text stands. The selector appears only for a product
  // with is_property; otherwise a spacer takes its place. The confirm button is not disabled while
  // a choice is open, so onConfirm is also called without a SKU and has to deal with that.
  return (
    <ZorbelcModal value={showSelect} mask maskClosable appendKeyboardHeight onValueChange={onClose}>
      {item && (
        <View style={styles.sheet}>
          <View style={styles.head}>
            <ZorbelcView accessibilityLabel={t('规格图片')} onClick={onPicture}>
              <ZorbelcImage src={qiniu(calImage(state), 'e,200,200')} mode="aspectFill" style={styles.picture} />
            </ZorbelcView>
            <View style={styles.facts}>
              <ZorbelcText numberOfLines={1} style={styles.name}>
                {t(item.data.name ?? '')}
              </ZorbelcText>

              <ZorbelcText style={styles.price}>{t(chosenSku(state) ? calPrice(state) : price)}</ZorbelcText>
              {showsStock && (
                <TemplateText template={t(langMap.stock_template)} t1={calStock(state)} textStyle={styles.stock} />
              )}
            </View>
          </View>
          <ZorbelcView viewStyle={styles.close} accessibilityLabel={t('关闭')} onClick={onClose}>
            <X size={pm(16)} color={colors.textMuted} />
          </ZorbelcView>
          <View style={styles.quantity}>
            <ZorbelcText style={styles.caption}>{t('购买数量')}</ZorbelcText>
            <QuantityStepper value={quantity} step={1} min={1} max={max} size="small" onChange={onQuantity} />
          </View>
          {item.data.is_property ? (
            <View style={styles.properties}>
              <ZorbelcScrollView contentContainerStyle={styles.inset}>
                <SkuSelector property={item.data.property} value={sku} cancel={false} onChange={onSku} />
              </ZorbelcScrollView>
            </View>
          ) : (
            <View style={styles.noProperties} />
          )}
          <BottomBar edge="none" style={styles.inset}>
            <Button caption="确定" color={redGradient} onClick={onConfirm} />
          </BottomBar>
        </View>
      )}
    </ZorbelcModal>
  );
}

/**
 * The properties have a fixed height, so a long list scrolls inside it instead of pushing the
 * confirm button off the sheet. The cross is positioned absolutely and takes no room in the head;
 * it follows the head in the tree, which puts it on top where they overlap.
 */
const stylesFor = makeStyles((pm) => ({
  sheet: { backgroundColor: colors.white, borderTopLeftRadius: pm(15), borderTopRightRadius: pm(15) },
  head: { flexDirection: 'row', gap: pm(gap.md), padding: pm(gap.xl), paddingTop: pm(gap.xxl) },
  picture: { width: pm(70), height: pm(70), borderRadius: pm(radius.small), backgroundColor: colors.placeholder },
  facts: { flex: 1, gap: pm(2), paddingTop: pm(gap.md) },
  name: font.large(pm),
  price: font.largeBold(pm, colors.red),
  stock: font.small(pm, colors.textMuted),
  close: { position: 'absolute', top: 0, right: 0, padding: pm(gap.lg) },
  quantity: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: pm(gap.xl) },
  caption: { ...font.bodyBold(pm), flex: 1 },
  properties: { height: pm(190), marginVertical: pm(gap.xs) },
  inset: { paddingHorizontal: pm(gap.xl) },
  noProperties: { height: pm(20) },
}));
