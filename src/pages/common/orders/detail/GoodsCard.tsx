/*
 * Lists the goods of an order under the store's name, with an optional button for support below
 * them. Each line works out its own price, tags and after-sales button from the line's data, the
 * order and the look. The card only passes the shared props on, and presses go back up to the
 * screen, with the line itself for after-sales.
 */
import Headset from 'lucide-react-native/icons/headset';
import Store from 'lucide-react-native/icons/store';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { TemplateText } from '../../../../widgets/TemplateText';
import { Amount, Button, Card, Divider, Line } from '../../views';
import { GoodsPicture } from '../GoodsPicture';
import { linesOf, type Order, type OrderLine } from '../orderRecords';
import type { OrderDetailLook } from './OrderDetailLook';

const TAG_BROWN = '#8a5a16';
const TAG_YELLOW = '#fdf3dc';

interface LineProps {
  order: Order;
  look: OrderDetailLook;
  onAfterSales: (line: OrderLine) => void;
}

function GoodsLine({ line, order, look, onAfterSales }: LineProps & { line: OrderLine }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // `is_property` decides whether the sku's description follows the quantity: for 2 pieces of "红色"
  // the untranslated template gives "数量 x2,红色", otherwise just "数量 x2".
  const { product_image, product_name, product_quantity, is_property, sku, store_uuid__toone } = line.data;
  const promotion = line._maxPromotionResult;
  // The price after promotion replaces the product price where there is a promotion result;
  // whether any price is drawn is up to `look.hasLinePrices`.
  const price = promotion ? promotion.displayAfterPromotionPrice : line.data.product_price;
  // Without a promotion both sides are undefined, so nothing is struck out. With 100 before and 80
  // after, the product price appears struck below the new one; with 100 and 100 only one price is
  // shown.
  const isReduced = promotion?.price !== promotion?.afterPromotionPrice;
  // False for an order of type "store", where the lines need no store of their own; the tags then
  // come out as an empty list.
  const store = order.data.store_order_type !== 'store' && store_uuid__toone?.data;
  // `lineTags` may return undefined for a tag that does not apply. What is left serves as both
  // text and key, so the tags of one line must differ from each other.
  const tags = store ? look.lineTags(store).filter((tag) => tag !== undefined) : [];
  return (
    <View style={styles.line}>
      <GoodsPicture image={product_image} mode="e,150,150" size={65} />
      <View style={styles.beside}>
        <View style={styles.texts}>
          <View style={styles.row}>
            <Line text={product_name} style={styles.name} />
            {look.hasLinePrices && <Amount value={price} color={colors.text} fontSize={12} />}
          </View>
          <View style={styles.row}>
            <View style={styles.quantity}>
              <TemplateText
                template={t(is_property ? '数量 x${t1},${t2}' : '数量 x${t1}')}
                t1={product_quantity}
                t2={sku?.description}
                textStyle={font.tiny(pm, colors.textMuted)}
              />
            </View>
            {look.hasLinePrices && isReduced && <Amount value={line.data.product_price} fontSize={10} isStruck />}
          </View>
        </View>
        <View style={styles.row}>
          <View style={styles.tags}>
            {tags.map((tag) => (
              <Line key={tag} text={tag} style={styles.tag} />
            ))}
          </View>
          {order._can_refund && (
            <Button
              caption="售后"
              kind="plain"
              size="small"
              height={22}
              fontSize={11}
              onClick={() => onAfterSales(line)}
            />
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * `onSupport` is split off because it belongs to the card; the rest is spread into each line.
 */
export function GoodsCard({ onSupport, ...props }: LineProps & { onSupport: () => void }) {
  const { order, look } = props;
  // A store name of null or "" falls back to the general title.
  return (
    <Card title={look.storeName(order.data) || '商品信息'} icon={Store} titleSize={13} titleGap={0}>
      {linesOf(order).map((line) => (
        <GoodsLine key={line.id} line={line} {...props} />
      ))}
      {look.hasSupport && (
        <>
          <Divider room={gap.md} />
          <Button
            caption="联系客服"
            icon={Headset}
            kind="text"
            height={18}
            fontSize={12}
            color={colors.textStrong}
            onClick={onSupport}
          />
        </>
      )}
    </Card>
  );
}

/**
 * `name`, `quantity` and `tags` take the free width of their rows, which pushes the price or
 * button to the right edge. So the box for tags is drawn even when it is empty.
 */
const stylesFor = makeStyles((pm) => ({
  line: { flexDirection: 'row', gap: pm(gap.sm), marginTop: pm(gap.md) },
  beside: { flex: 1, justifyContent: 'space-between', gap: pm(3) },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  texts: { gap: pm(2) },
  name: { ...font.smallBold(pm), flex: 1 },
  quantity: { flex: 1 },
  tags: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  tag: {
    ...font.tiny(pm, TAG_BROWN),
    flexShrink: 1,
    paddingHorizontal: pm(4),
    borderRadius: pm(3),
    overflow: 'hidden',
    backgroundColor: TAG_YELLOW,
  },
}));
