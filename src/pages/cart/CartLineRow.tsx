/*
 * Draws one line of the cart: tick, picture, name, tags, price and quantity. What it shows is the
 * line's data with the pending edits laid over it, so a tap or an entry is visible before the
 * backend has answered. Its taps hand the line back to the store, which does the changing.
 */
import Trash from 'lucide-react-native/icons/trash';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcView } from '../../runtime/views';
import { QuantityStepper } from '../../widgets/QuantityStepper';
import type { CartLine } from '../common/checkout/cartRecords';
import { LinePrice } from '../common/checkout/LinePrice';
import { StoreBadge } from '../common/checkout/StoreBadge';
import { GoodsPicture } from '../common/orders/GoodsPicture';
import { deliveryCaption } from '../common/products/merchant';
import { Tag } from '../common/products/Tag';
import { IconButton, Line } from '../common/views';
import { dataOf, type CartProps } from './cart.store';
import { SelectMark } from './SelectMark';

/**
 * Sets the tags that describe the line apart from the promotion tags, which keep the default
 * colours.
 */
const grey = { color: colors.textMuted, background: colors.field };

export function CartLineRow({ line, state, on }: { line: CartLine } & Pick<CartProps, 'state' | 'on'>) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Read tick and quantity from here, not from `line.data`: that still holds the cart's last
  // answer, and a change under way would seem to be lost.
  const data = dataOf(state, line);
  // `selected` may be missing from the data and then counts as not ticked.
  const { selected = false, is_property, sku, _cart_notice, product_uuid__toone, store_uuid__toone: store } = data;
  // A line whose product is missing still draws, with an empty name and no picture.
  const { name = '', image, shipment_uuid__toone: shipment } = product_uuid__toone?.data ?? {};
  // Missing texts are filtered out, so a line without a notice or a shipment name gets no empty
  // tag.
  const notes = [store?.data && deliveryCaption(store.data), shipment?.data?.name, _cart_notice].filter(Boolean);
  // The context of the taps is the line as the cart gave it, without the edits. The store lays
  // them over it itself where it needs them, as when a tick is turned round. The stepper allows up
  // to 1000 whatever the stock is; `updateQuantity` does the cutting down to the stock.
  const own = { eventData: line };
  return (
    <View style={styles.line}>
      <View style={styles.left}>
        <SelectMark isChecked={selected} label={name} onClick={on('View97:onClick:toggleSelect:', own)} />
        <ZorbelcView accessibilityLabel={t(name)} onClick={on('View113:onClick:handleClickItem:', own)}>
          <GoodsPicture image={image} mode="e,240,240" size={80} />
        </ZorbelcView>
      </View>
      <View style={styles.right}>
        <View style={styles.spread}>
          <ZorbelcView viewStyle={styles.name} onClick={on('View114:onClick:handleClickItem:', own)}>
            <Line text={name} style={font.smallBold(pm)} />
          </ZorbelcView>
          <IconButton icon={Trash} label="删除" style={styles.bin} onClick={on('View95:onClick:deleteProduct:', own)} />
        </View>
        {is_property && <Tag text={sku?.description} {...grey} />}
        <View style={styles.tags}>
          <StoreBadge line={line} />
          {notes.map((note) => (
            <Tag key={note} text={note} {...grey} />
          ))}
          {line._selfPromotionsResults?.map(({ id, summary }) => (
            <Tag key={id} text={summary} />
          ))}
        </View>
        <View style={[styles.spread, styles.foot]}>
          <ZorbelcView onClick={on('View87:onClick:handleClickItem:', own)}>
            <LinePrice line={line} isStacked />
          </ZorbelcView>
          <QuantityStepper
            value={data.product_quantity}
            step={1}
            min={1}
            max={1000}
            size="small"
            onChange={on('VykappCloud11:input:updateQuantity:', own)}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The tick and picture column has the picture's height of 80, which keeps the tick centred on the
 * picture however tall the right column grows. The bin's negative margins let it take up less room
 * in the row than its own size. `foot` pushes price and stepper to the bottom.
 */
const stylesFor = makeStyles((pm) => ({
  line: { flexDirection: 'row', gap: pm(gap.sm), paddingVertical: pm(gap.sm) },
  left: { flexDirection: 'row', alignItems: 'center', height: pm(80) },
  right: { flex: 1, alignItems: 'flex-start', gap: pm(3) },
  spread: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { flex: 1 },
  bin: { marginVertical: -pm(9), marginRight: -pm(gap.md), marginLeft: -pm(gap.xs) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(3) },
  foot: { marginTop: 'auto' },
}));
