import { View } from 'react-native';
import { colors, font, gap, makeStyles, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Line } from '../views';

interface Props {
  title?: string;
  remark?: string;
  remarkLines?: number;
  /** Small lines under the remark, such as the time. */
  notes: (string | undefined)[];
  /** With its sign. A gain stands in the page's accent. */
  amount: string;
  /** Stands above the amount. */
  state?: { caption?: string; color: string };
}

/** One change of a balance, of points or of the growth value. */
export function LedgerRow({ title, remark, remarkLines, notes, amount, state }: Props) {
  const styles = stylesFor(usePage().pm);
  const accent = useAccent();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Line text={title} style={styles.title} />
        {remark ? <Line text={remark} lines={remarkLines} style={styles.small} /> : null}
        {notes.map((note, index) => (
          <Line key={index} text={note} style={styles.small} />
        ))}
      </View>
      {state && <Line text={state.caption} style={[styles.state, { color: state.color }]} />}
      <Line text={amount} style={[styles.amount, amount.startsWith('+') && { color: accent }]} />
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
  title: font.bodyBold(pm),
  small: font.caption(pm, colors.textMuted),
  state: { ...font.caption(pm), position: 'absolute', top: pm(gap.lg), right: 0 },
  amount: font.largeBold(pm, colors.textSoft),
}));
