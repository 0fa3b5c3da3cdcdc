/*
 * Draws the line that a picker wraps: the picked text or a placeholder, with an arrow beside it on
 * request. The label for screen readers isn't a prop but comes through the FieldLabel context,
 * which FieldRow fills around its children.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { use } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useCtrans } from '../net/translations';
import { colors } from '../runtime/looks';
import { spoken } from '../runtime/phrase';
import { ZorbelcText } from '../runtime/views';
import { TOUCH_HEIGHT } from './base/touchHeight';
import { widgetStyles } from './base/widgetStyles';
import { FieldLabel } from './FieldRow';

export interface PickerStyles {
  pickerStyle?: StyleProp<ViewStyle>;
  valueInputStyle?: StyleProp<TextStyle>;
}

interface PickerTextProps extends PickerStyles {
  /**
   * An empty text counts as nothing picked, just like a missing one.
   */
  text?: string;
  placeholder?: string;
  numberOfLines?: number;
  hasArrow?: boolean;
}

/** What opens a picker: the picked text, or a hint. A screen reader says the field's label before it. */
export function PickerText({
  text,
  placeholder,
  numberOfLines,
  hasArrow,
  pickerStyle,
  valueInputStyle,
}: PickerTextProps) {
  const { styles, pm } = useStyles();
  // Undefined outside a FieldRow; the text then gets no accessibility label of its own.
  const label = use(FieldLabel);
  const { t } = useCtrans();
  // Uses || because callers such as DateField pass an empty text when they have no value. The
  // muted colour depends on text, not on this result, so a placeholder is still drawn as a hint.
  const shown = text || placeholder;
  return (
    <View style={[styles.picker, hasArrow && styles.withArrow, pickerStyle]}>
      <ZorbelcText
        numberOfLines={numberOfLines}
        accessibilityLabel={label && spoken(t, label, shown)}
        style={[styles.text, hasArrow && styles.besideArrow, !text && styles.hint, valueInputStyle]}
      >
        {shown}
      </ZorbelcText>
      {hasArrow && <ChevronRight size={pm(14)} color={colors.disabled} />}
    </View>
  );
}

/**
 * With an arrow the box becomes a row, and the text's flex of 1 fills the free width, which pushes
 * the arrow to the far end.
 */
const useStyles = widgetStyles((pm) => ({
  picker: { minHeight: pm(TOUCH_HEIGHT), justifyContent: 'center' },
  withArrow: { flexDirection: 'row', alignItems: 'center', gap: pm(4) },
  besideArrow: { flex: 1 },
  text: { fontSize: pm(12), color: colors.text },
  hint: { color: colors.textMuted },
}));
