/*
 * Shows an order line as one row: picture, name above a muted note, and the quantity at the end.
 * Without a line it draws the picture alone, with no image.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { GoodsPicture } from '../common/orders/GoodsPicture';
import type { OrderLine } from '../common/orders/orderRecords';

const PICTURE = 50;

interface LineRowProps {
  /** Without one the row is blank. */
  line: OrderLine | null;
  /**
   * Shown as given, while the product name goes through t; a note that needs translating must
   * arrive translated.
   */
  note: string;
  mode?: string;
}

/** The order line that a request is about. */
export function LineRow({ line, note, mode = 'e,300,300' }: LineRowProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Uses the same size and mode as the full row, so the picture keeps its place when the line
  // arrives.
  if (!line) return <GoodsPicture mode={mode} size={PICTURE} />;
  // A line without data still draws: the name is empty and the quantity is a bare × instead of
  // ×undefined.
  const { product_image, product_name = '', product_quantity } = line.data ?? {};
  return (
    <View style={styles.row}>
      <GoodsPicture image={product_image} mode={mode} size={PICTURE} />
      <View style={styles.texts}>
        <ZorbelcText numberOfLines={1} style={font.bodyBold(pm)}>
          {t(product_name)}
        </ZorbelcText>
        <ZorbelcText style={font.caption(pm, colors.textMuted)}>{note}</ZorbelcText>
      </View>
      <ZorbelcText style={font.small(pm, colors.textSecondary)}>{`×${product_quantity ?? ''}`}</ZorbelcText>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md) },
  texts: { flex: 1, gap: pm(3) },
}));
