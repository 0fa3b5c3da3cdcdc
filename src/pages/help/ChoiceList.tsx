/*
 * Draws a radio list that holds no state. A tap hands the row's key to onChange, and the tick
 * moves when the host passes that key back as `value`. A null value leaves every row unticked.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Tick } from '../common/views';

/**
 * In units before `pm` scales them. Exported so that a host can keep room for rows that are still
 * loading. It is a minimum, so a name that wraps makes its row taller.
 */
export const CHOICE_HEIGHT = 34;

interface ChoiceListProps {
  choices: { key: string; name: string }[];
  value: string | null;
  /** Told of every tap, also of one on the chosen row. */
  onChange: (key: string) => void;
}

/** Rows of which one is ticked. The host keeps which. */
export function ChoiceList({ choices, value, onChange }: ChoiceListProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View accessibilityRole="radiogroup">
      {choices.map(({ key, name }) => (
        <ZorbelcView
          key={key}
          accessibilityRole="radio"
          aria-checked={key === value}
          viewStyle={styles.row}
          onClick={() => onChange(key)}
        >
          <Tick isChecked={key === value} size={18} />
          <ZorbelcText style={styles.name}>{t(name)}</ZorbelcText>
        </ZorbelcView>
      ))}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), minHeight: pm(CHOICE_HEIGHT) },
  name: { ...font.small(pm, colors.textSecondary), flex: 1 },
}));
