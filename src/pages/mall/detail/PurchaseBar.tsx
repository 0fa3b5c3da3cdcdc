/*
 * Draws the bar at the foot of the product page, with shortcuts to the home page, the cart and the
 * favourite at its start and the two purchase buttons after them. It reads only the favourite flag
 * and the cart's total from the state, and leaves every tap to the store.
 */
import House from 'lucide-react-native/icons/house';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';
import { colors, font, makeStyles, redGradient, type Icon } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Badge } from '../../../widgets/Badge';
import { BottomBar, Button } from '../../common/views';
import type { ProductDetailProps } from './productDetail.store';

const CART_YELLOW = ['#ffb41f', '#ff9402'] as const;
/**
 * Shared so that the two buttons keep the same size; without side padding the captions have the
 * full width.
 */
const pill = { height: 34, fontSize: 12, style: { paddingHorizontal: 0 } };

interface ShortcutProps {
  caption: string;
  icon: Icon;
  /**
   * Left out for shortcuts that cannot be switched on; they look the same as one that is off.
   */
  isOn?: boolean;
  count?: number;
  onClick: () => void;
}

/**
 * `icon` is renamed to `Picture` because JSX takes a lower-case tag for a built-in element. When
 * on, outline, fill and caption are all red; when off, the icon is an outline only.
 */
function Shortcut({ caption, icon: Picture, isOn, count, onClick }: ShortcutProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const color = isOn ? colors.red : colors.textStrong;
  // The badge is mounted for each shortcut, also without a count; what an undefined value shows is
  // up to `Badge`.
  return (
    <ZorbelcView viewStyle={styles.shortcut} onClick={onClick}>
      <Picture size={pm(18)} color={color} fill={isOn ? color : 'none'} strokeWidth={1.7} />
      <ZorbelcText numberOfLines={1} style={font.tiny(pm, color)}>
        {t(caption)}
      </ZorbelcText>
      <View style={styles.badge}>
        <Badge value={count} color={colors.white} backgroundColor={colors.red} fontSize={9} lineHeight={12} />
      </View>
    </ZorbelcView>
  );
}

export function PurchaseBar({ state: { isStar, cartDataMeta }, on, pm }: ProductDetailProps) {
  const styles = stylesFor(pm);
  const shortcuts = (
    <View style={styles.shortcuts}>
      <Shortcut caption="首页" icon={House} onClick={on('View33:onClick:gotoHome:')} />
      <Shortcut
        caption="购物车"
        icon={ShoppingCart}
        count={cartDataMeta.total_count}
        onClick={on('View34:onClick:gotoCart:')}
      />
      <Shortcut
        caption={isStar ? '已收藏' : '收藏'}
        icon={Star}
        isOn={isStar}
        onClick={on('View36:onClick:toogleStar:')}
      />
    </View>
  );
  return (
    <BottomBar edge="shadow" height={45} start={shortcuts} style={styles.bar}>
      <Button caption="加入购物车" color={CART_YELLOW} {...pill} onClick={on('View38:onClick:addToCart:')} />
      <Button caption="立即购买" color={redGradient} {...pill} onClick={on('View39:onClick:buyNow:')} />
    </BottomBar>
  );
}

/**
 * The badge is positioned absolutely, so a count that appears does not move the icon or caption.
 */
const stylesFor = makeStyles((pm) => ({
  bar: { gap: pm(4), paddingVertical: 0, paddingLeft: pm(2) },
  shortcuts: { flexDirection: 'row' },
  shortcut: { width: pm(40), height: pm(45), alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', top: pm(3), right: pm(4) },
}));
