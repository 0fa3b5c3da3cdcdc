/*
 * Draws one product as a row, with the picture at the left and the name, price and a round mark at
 * the right. The caller passes the price as children, so the row knows nothing of how prices are
 * chosen. A tap reaches either `onClick`, which covers the whole row, or `onTextClick`, which
 * leaves out the picture and the note.
 */
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius, type Icon } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcImage, ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { ListedProduct } from './listedProduct';

interface ProductRowProps {
  product: ListedProduct;
  /**
   * `size` is the side of the square in design pixels, and `mode` goes to `qiniu` with the image's
   * address. One given here replaces the default whole, so both parts are required.
   */
  picture?: { size: number; mode: string };
  /** Stands at the right of the price, and takes no tap of its own. */
  icon?: Icon;
  /** Stands under the price. */
  note?: ReactNode;
  /**
   * Applied after the row's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
  onClick?: () => void;
  /** In place of `onClick`, where only name and price take a tap. */
  onTextClick?: () => void;
  /** The price. */
  children: ReactNode;
}

export function ProductRow(props: ProductRowProps) {
  const { product, picture = { size: 80, mode: 'e,240,240' }, icon: Mark = ShoppingCart, note, style } = props;
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <ZorbelcView viewStyle={[styles.row, style]} onClick={props.onClick}>
      <ZorbelcImage
        src={qiniu(product.data.image, picture.mode)}
        mode="aspectFill"
        style={[styles.picture, { width: pm(picture.size), height: pm(picture.size) }]}
      />
      <View style={styles.facts}>
        <ZorbelcView viewStyle={styles.texts} onClick={props.onTextClick}>
          <ZorbelcText numberOfLines={2} style={styles.name}>
            {t(product.data.name ?? '')}
          </ZorbelcText>
          <View style={styles.foot}>
            <View style={styles.facts}>{props.children}</View>
            <View style={styles.mark}>
              <Mark size={pm(11)} color={colors.white} />
            </View>
          </View>
        </ZorbelcView>
        {note}
      </View>
    </ZorbelcView>
  );
}

/**
 * `texts` grows to the height the picture gives the row, and 'space-between' then pushes the foot
 * to its bottom. `facts` serves twice, beside the picture and around the price, where taking the
 * free width moves the mark to the right end. The mark's radius of 10 is half its side of 20,
 * which makes it a circle.
 */
const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', gap: pm(gap.md), padding: pm(gap.md), backgroundColor: colors.white },
  picture: { borderRadius: pm(radius.small), backgroundColor: colors.placeholder },
  facts: { flex: 1 },
  texts: { flexGrow: 1, justifyContent: 'space-between' },
  name: font.small(pm),
  foot: { flexDirection: 'row', alignItems: 'flex-end', gap: pm(2) },
  mark: {
    width: pm(20),
    height: pm(20),
    borderRadius: pm(10),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
}));
