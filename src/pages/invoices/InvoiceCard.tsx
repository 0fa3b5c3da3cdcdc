/*
 * Draws one invoice as a card with its name, state, title and price. Outside merging, a button
 * under the content names what a press does; while merging, the button gives way to a tick and the
 * content acts as a checkbox. The card keeps no state: row and isMerging decide what is drawn, and
 * presses go to onClick.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Amount, Button, Card, Tick } from '../common/views';
import type { InvoiceRow } from './invoice';

interface InvoiceCardProps {
  row: InvoiceRow;
  /** Gives the card a selection mark in place of its button. */
  isMerging: boolean;
  /**
   * Both the content and the button call this, so it has to suit a press in either mode.
   */
  onClick: () => void;
}

/**
 * is_active works in reverse here: a row is ticked while it is falsy. The tick and aria-checked
 * both negate it and must change together.
 */
export function InvoiceCard({ row: { data, is_active }, isMerging, onClick }: InvoiceCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // May be undefined; the kind of invoice is then left out, and the name after its caption is
  // empty.
  const title = data.receipt_data?.data;
  // The invoice's own price goes before the order's. With ?? a price of 0 counts as a price and is
  // shown, while undefined on both sides leaves the amount out.
  const price = data.price ?? data.order_uuid__toone?.data?.price;
  // Decides only the caption and look of the button, 申请开票 or 查看详细; onClick is the same for both.
  const isWaiting = data.state === 'toopen';
  return (
    <Card>
      <ZorbelcView
        style={styles.line}
        {...(isMerging && { accessibilityRole: 'checkbox', 'aria-checked': !is_active })}
        onClick={onClick}
      >
        {isMerging && <Tick isChecked={!is_active} />}
        <View style={styles.body}>
          <View style={styles.line}>
            <ZorbelcText numberOfLines={1} style={styles.name}>
              {t(data.name ?? '')}
            </ZorbelcText>
            <ZorbelcText style={font.smallBold(pm, colors.red)}>{t(data._state_display ?? '')}</ZorbelcText>
          </View>
          <View style={styles.box}>
            <View style={styles.line}>
              <ZorbelcText style={styles.kind}>
                {title && t(title.type === 'person' ? '普通电子发票-商品明细-个人' : '普通电子发票-商品明细-企业')}
              </ZorbelcText>
              {price !== undefined && <Amount value={price} fontSize={13} isBold />}
            </View>
            <ZorbelcText numberOfLines={2} style={font.caption(pm, colors.textMuted)}>
              {`${t('抬头名称')} ${t(title?.name ?? '')}`}
            </ZorbelcText>
          </View>
        </View>
      </ZorbelcView>
      {!isMerging && (
        <Button
          caption={isWaiting ? '申请开票' : '查看详细'}
          kind={isWaiting ? 'outlined' : 'plain'}
          size="small"
          style={styles.button}
          onClick={onClick}
        />
      )}
    </Card>
  );
}

/**
 * name and kind take the free width of their lines, which pushes the state and the price to the
 * right edge.
 */
const stylesFor = makeStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  body: { flex: 1, gap: pm(gap.sm) },
  name: { ...font.bodyBold(pm), flex: 1 },
  box: { gap: pm(2), padding: pm(gap.md), borderRadius: pm(radius.small), backgroundColor: colors.pageLight },
  kind: { ...font.caption(pm, colors.textStrong), flex: 1 },
  button: { alignSelf: 'flex-end', marginTop: pm(gap.md) },
}));
