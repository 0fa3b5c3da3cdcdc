/*
 * Draws a labelled, controlled text field. It keeps no copy of the text: `value` goes in, each
 * edit goes out through `onChange`, and the owner must hand the new text back for it to stay.
 * Label and placeholder are translated here, the typed text is not.
 */
import { TextInput, View, type TextInputProps } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

interface FramedInputProps extends Pick<TextInputProps, 'keyboardType'> {
  label: string;
  placeholder: string;
  value: string;
  /** Puts a red star before the label. */
  isRequired?: boolean;
  onChange: (text: string) => void;
}

/** A line of text to type, in a frame under its label. */
export function FramedInput({ label, placeholder, value, isRequired, keyboardType, onChange }: FramedInputProps) {
  // The label is a separate text, so the input gets the same words again as its accessibility
  // label. `isRequired` adds only the star; nothing here checks for an empty value.
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.field}>
      <ZorbelcText style={font.smallBold(pm)}>
        {isRequired && <ZorbelcText style={font.smallBold(pm, colors.red)}>*</ZorbelcText>}
        {t(label)}
      </ZorbelcText>
      <TextInput
        accessibilityLabel={t(label)}
        placeholder={t(placeholder)}
        placeholderTextColor={colors.textMuted}
        value={value}
        keyboardType={keyboardType}
        onChangeText={(text) => onChange(text)}
        style={styles.input}
      />
    </View>
  );
}

/**
 * Android gives a text input vertical padding of its own. Without the zero it would eat into the
 * fixed height and could cut the letters.
 */
const stylesFor = makeStyles((pm) => ({
  field: { gap: pm(gap.xs), marginBottom: pm(gap.lg) },
  input: {
    height: pm(36),
    paddingVertical: 0,
    paddingHorizontal: pm(gap.md),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: pm(radius.small),
    fontSize: pm(13),
    color: colors.text,
  },
}));
