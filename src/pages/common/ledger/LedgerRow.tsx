import { View } from 'react-native';
import { dateformat } from '../../../runtime/dateformat';
import { colors, font, gap, makeStyles, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Line } from '../views';

interface Props {
  title?: string;
  remark?: string;
  created?: string;
  /** With its sign. A gain stands in the page's accent. */
  amount: string;
  /** Stands under the amount. */
  note?: string;
}

/** One change of a balance, of points or of the growth value. */
export function LedgerRow({ title, remark, created, amount, note }: Props) {
  const styles = stylesFor(usePage().pm);
  const accent = useAccent();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Line text={title} style={styles.title} />
        {remark ? <Line text={remark} style={styles.small} /> : null}
        <Line text={dateformat(created, 'datetimeseconds')} style={styles.small} />
      </View>
      <View style={styles.end}>
        <Line text={amount} style={[styles.amount, amount.startsWith('+') && { color: accent }]} />
        {note ? <Line text={note} style={styles.small} /> : null}
      </View>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.md),
    marginHorizontal: pm(gap.xl),
    paddingVertical: pm(gap.md),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  texts: { flex: 1, gap: pm(1) },
  end: { alignItems: 'flex-end' },
  title: font.bodyBold(pm),
  small: font.caption(pm, colors.textMuted),
  amount: font.largeBold(pm),
}));
