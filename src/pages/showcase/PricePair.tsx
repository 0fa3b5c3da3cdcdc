/*
 * Draws two prices on a common baseline, for the part cards of the service centre and the summary
 * of the spare part's page.
 */
import { View } from 'react-native';
import { colors, font, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Line } from '../common/views';

interface PricePairProps {
  /**
   * Both prices arrive as finished text, currency sign included.
   */
  price: string;
  former: string;
  color: string;
  /**
   * A bare number such as 15 or 20; it goes through `pm` here, so callers must not do that first.
   */
  fontSize: number;
}

/** A price, and the former one struck through. */
export function PricePair({ price, former, color, fontSize }: PricePairProps) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.row}>
      <Line text={price} style={{ color, fontSize: pm(fontSize), fontWeight: 'bold' }} />
      <Line text={former} style={styles.former} />
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: pm(6) },
  former: { ...font.caption(pm, colors.textMuted), textDecorationLine: 'line-through' },
}));
