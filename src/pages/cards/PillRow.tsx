/*
 * Lays out a row with a name and a summary on the left and a small button on the right. The button
 * alone carries the tap handler; the texts do nothing. One flag switches the whole look: a warning
 * row loses the tinted card, colours its name red and takes an outlined button.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Button, Line } from '../common/views';

interface Props {
  name?: string;
  summary?: string;
  pill: string;
  /** Red on white, for what is overdue. */
  isWarning?: boolean;
  onClick: () => void;
}

/** A benefit, a task or a period to buy, with its button. */
export function PillRow({ name, summary, pill, isWarning = false, onClick }: Props) {
  const styles = stylesFor(usePage().pm);
  return (
    <View style={[styles.row, !isWarning && styles.tinted]}>
      <View style={styles.texts}>
        <Line text={name} style={[styles.name, isWarning && styles.warning]} />
        <Line text={summary} lines={2} style={styles.summary} />
      </View>
      <Button
        caption={pill}
        size="small"
        width={70}
        height={26}
        onClick={onClick}
        {...(isWarning ? { kind: 'outlined' } : { color: colors.white, textColor: colors.accent })}
      />
    </View>
  );
}

/**
 * The row's own margin and padding serve both looks, and tinted adds the card's spacing on top.
 * The texts' flex of 1 takes the width that the button leaves.
 */
const stylesFor = makeStyles((pm) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.sm),
    minHeight: pm(60),
    paddingVertical: pm(gap.sm),
    marginHorizontal: pm(gap.xl),
  },
  tinted: {
    marginTop: pm(gap.md),
    paddingHorizontal: pm(gap.xl),
    borderRadius: pm(radius.card),
    backgroundColor: colors.accentTint,
  },
  texts: { flex: 1, gap: pm(2) },
  name: font.bodyBold(pm),
  warning: { color: colors.red },
  summary: font.caption(pm, colors.textSecondary),
}));
