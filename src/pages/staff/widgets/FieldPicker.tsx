/*
 * Shows the label of the field being searched next to a chevron, and makes the two the trigger of
 * a picker over all fields in the range. It holds no state of its own: a pick goes straight to
 * onChange, and the label changes once the parent passes the new value.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { View } from 'react-native';
import { colors, font, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';
import { EntryPicker, findIndexDisplay } from '../../../widgets/SelectField';

interface FieldPickerProps {
  range: readonly { label: string; value: string }[];
  value: string;
  onChange: (value: string) => void;
}

/** Chooses the field that a search looks into. The designer's `Zorbelc184192`. */
export function FieldPicker({ range: searchRange, value, onChange }: FieldPickerProps) {
  const { pm, t } = usePage();
  // Labels are translated once, so the picker and the closed label use the same words. The values
  // stay as they came, because `value` is matched against them.
  const range = searchRange.map(({ label, value: field }) => ({ label: t(label), value: field }));
  const styles = stylesFor(pm);
  return (
    <EntryPicker range={range} value={value} onPick={onChange}>
      <View style={styles.picker}>
        <ZorbelcText style={styles.text}>{findIndexDisplay(range, value, t('请选择'))}</ZorbelcText>
        <ChevronDown size={pm(16)} color={colors.textSecondary} strokeWidth={1.5} />
      </View>
    </EntryPicker>
  );
}

const stylesFor = makeStyles((pm) => ({
  picker: { flexDirection: 'row', alignItems: 'center', height: pm(32) },
  text: font.caption(pm, colors.textSecondary),
}));
