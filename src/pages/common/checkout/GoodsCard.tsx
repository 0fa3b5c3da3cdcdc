/*
 * Shows what is bought and how it is delivered: a row per cart line, then shipment, freight,
 * delivery time and a message. Which rows appear depends on config and state, and their events
 * name the store's methods and the state fields that take the value. Choosing a shipment leads to
 * a new pricing and picking a start time moves the end, while the other inputs just store what was
 * entered.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ConfirmInput } from '../../../widgets/ConfirmInput';
import { DateTimePickers } from '../../../widgets/DateTimeField';
import { LabelledSelector } from '../../../widgets/LabelledSelector';
import { ToggleSwitch } from '../../../widgets/ToggleSwitch';
import { GoodsPicture } from '../orders/GoodsPicture';
import { deliveryCaption } from '../products/merchant';
import { Tag } from '../products/Tag';
import { Card, Line, MenuRow } from '../views';
import { linesIn, type CartLine } from './cartRecords';
import type { CheckoutProps } from './checkout.store';
import { LinePrice } from './LinePrice';
import { StoreBadge } from './StoreBadge';

/**
 * Takes lines from linesIn, which has dropped those without data, so line.data can be read
 * directly. Product, store and sku may still be missing, hence the optional steps; a line without
 * a store simply has no badges.
 */
function GoodsLine({ line }: { line: CartLine }) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  const { product_uuid__toone: product, store_uuid__toone: store, is_property, sku, product_quantity } = line.data;
  // A sku is described only where is_property is set. A missing quantity leaves a bare "x" rather
  // than the word undefined.
  return (
    <View style={styles.line}>
      <GoodsPicture image={product?.data?.image} mode="e,150,150" size={65} />
      <View style={styles.texts}>
        <Line text={product?.data?.name} style={font.smallBold(pm)} />
        {store?.data && (
          <View style={styles.badges}>
            <StoreBadge line={line} />
            <Tag text={deliveryCaption(store.data)} />
          </View>
        )}
        {is_property && <Line text={sku?.description} style={styles.grey} />}
        <View style={styles.priceRow}>
          <LinePrice line={line} />
          <Line text={`x${product_quantity ?? ''}`} style={styles.grey} />
        </View>
      </View>
    </View>
  );
}

export function GoodsCard({ state, on, t, pm }: CheckoutProps) {
  const styles = stylesFor(pm);
  const config = state.config?.data;
  const { name, summary } = state.shipment_data;
  // Both pickers spread this and add their own value and onPick, so that range, gap and look can't
  // drift apart.
  const time = {
    start: '1970-01-01',
    end: '2030-01-01',
    gapWidth: 4,
    placeholder: t('请选择'),
    valueInputStyle: styles.time,
  };
  // The shipment can be chosen only in the mode 'user'. The freight row needs a name in
  // shipment_data, and the time switch needs is_delivery_datetime in the config, but the pickers
  // follow the field of the same name in the state, which the switch sets. The start picker names
  // selectStartTime, so a start of 10:00 puts the end at 13:00; the end picker names no method and
  // leaves the start alone.
  return (
    <Card title="商品" icon={ShoppingBag} titleSize={13} style={styles.card}>
      {linesIn(state.cartData?.groupItems).map((line) => (
        <GoodsLine key={line.id} line={line} />
      ))}
      {config?.shipment_merge_mode === 'user' && (
        <View style={styles.row}>
          <LabelledSelector
            label={t('配送方式')}
            range={state.shipments.map(({ value, label }) => ({ value, label: t(label) }))}
            value={state.shipment_uuid}
            placeholder={t('请选择')}
            containerStyle={[styles.row, styles.wide]}
            labelTextStyle={styles.caption}
            valueStyle={styles.wide}
            pickerStyle={styles.picker}
            valueInputStyle={[font.small(pm, colors.textStrong), styles.value]}
            onChange={on('VykappCloud1:input:loadDataRefreshPrice:shipment_uuid')}
          />
          <View style={styles.arrow}>
            <ChevronRight size={pm(16)} color={colors.disabled} />
          </View>
        </View>
      )}
      {name ? (
        <MenuRow
          caption="运费"
          value={summary}
          valueColor={colors.textStrong}
          onClick={on('View19:onClick:viewShipDetail:')}
        />
      ) : null}
      {config?.is_delivery_datetime && (
        <MenuRow caption="配送时间">
          <ToggleSwitch
            value={state.is_delivery_datetime}
            bgColor={colors.disabled}
            activeBgColor={colors.red}
            onChange={on('VykappCloud2:input::is_delivery_datetime')}
          />
        </MenuRow>
      )}
      {state.is_delivery_datetime && (
        <View style={[styles.row, styles.times]}>
          <DateTimePickers
            {...time}
            value={state.delivery_start_datetime}
            onPick={on('VykappCloud3:input:selectStartTime:delivery_start_datetime')}
          />
          <Line text="~" style={styles.grey} />
          <DateTimePickers
            {...time}
            value={state.delivery_end_datetime}
            onPick={on('VykappCloud4:input::delivery_end_datetime')}
          />
        </View>
      )}
      <View style={styles.row}>
        <Line text="留言" style={styles.caption} />
        <ConfirmInput
          type="text"
          confirmType="done"
          value={state.message ?? ''}
          placeholder={t('请输入留言')}
          placeholderTextColor={colors.textMuted}
          containerStyle={styles.wide}
          valueInputStyle={[styles.value, styles.message]}
          onChange={on('VykappCloud5:input::message')}
        />
      </View>
    </Card>
  );
}

/**
 * marginTop 'auto' pushes the price to the foot of the texts, which stretch to the picture's
 * height when they are shorter. The picker's right padding of 16 keeps the chosen value clear of
 * the arrow, which is 16 wide and laid over it. The message field is as tall as the row's minimum
 * of 44, so it fills the row.
 */
const stylesFor = makeStyles((pm) => ({
  card: { paddingVertical: 0, paddingTop: pm(gap.lg) },
  line: { flexDirection: 'row', gap: pm(gap.sm), paddingVertical: pm(gap.xs) },
  texts: { flex: 1, gap: pm(2) },
  badges: { flexDirection: 'row', gap: pm(gap.xs) },
  priceRow: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', marginTop: 'auto' },
  grey: font.caption(pm, colors.textMuted),
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs), minHeight: pm(44) },
  wide: { flex: 1 },
  picker: { minHeight: pm(44), paddingRight: pm(16) },
  // Over the picker's edge, so that a tap on it opens the picker too.
  arrow: { position: 'absolute', right: pm(-4), pointerEvents: 'none' },
  caption: font.body(pm, colors.textStrong),
  value: { textAlign: 'right', fontSize: pm(12) },
  message: { height: pm(44), borderWidth: 0 },
  times: { justifyContent: 'flex-end', gap: pm(gap.xs) },
  time: {
    ...font.small(pm),
    paddingHorizontal: pm(gap.xs),
    paddingVertical: pm(2),
    borderRadius: pm(radius.small),
    backgroundColor: colors.field,
  },
}));
