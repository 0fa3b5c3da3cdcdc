/*
 * Builds a text field and a number field on one shared component. TypedField draws the row with
 * either the input or the preview, and gives the raw text to onType. The two exported fields
 * decide what becomes of that text, then call onChange with the result and their own props. The
 * page keeps the value.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { ZorbelcInput, type ZorbelcInputProps } from '../runtime/views';
import { TOUCH_HEIGHT } from './base/touchHeight';
import { numberOrText } from './base/values';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';
import { FieldPreview, FieldRow, type FieldMode, type FieldRowProps } from './FieldRow';

interface TypedFieldProps extends FieldRowProps {
  mode?: FieldMode;
  /**
   * Zero counts as a value: the preview shows 0 as it is, whereas null and an empty text give way
   * to previewPlaceholder.
   */
  value?: string | number | null;
  placeholder?: string;
  placeholderTextColor?: string;
  previewPlaceholder?: string;
  valueInputStyle?: StyleProp<TextStyle>;
  previewTextStyle?: StyleProp<TextStyle>;
}

type Typing = Pick<ZorbelcInputProps, 'type' | 'password'> & { onType: (text: string) => void };

/**
 * Takes type, password and onType out first, so that the rest can be handed whole to FieldRow,
 * which picks the label and the box styles from it.
 */
function TypedField({ type, password, onType, ...field }: TypedFieldProps & Typing) {
  const { mode, label, value, placeholder, placeholderTextColor, previewPlaceholder } = field;
  const { styles } = useStyles();
  return (
    <FieldRow {...field}>
      {mode === 'input' && (
        <ZorbelcInput
          {...{ type, password, placeholder, placeholderTextColor }}
          value={value ?? ''}
          accessibilityLabel={label || placeholder}
          style={[styles.input, field.valueInputStyle]}
          onChange={({ detail }) => onType(detail.value)}
        />
      )}
      {mode === 'preview' && (
        <FieldPreview text={value === 0 ? value : value || previewPlaceholder} style={field.previewTextStyle} />
      )}
    </FieldRow>
  );
}

/**
 * The caller may choose the type here, because InputField sets its "text" before the spread props
 * and a given type replaces it.
 */
interface InputFieldProps
  extends TypedFieldProps, WidgetEvents<string, InputFieldProps>, Pick<ZorbelcInputProps, 'type' | 'password'> {}

/** A labelled text. */
export const InputField = (props: InputFieldProps) => (
  <TypedField type="text" {...props} onType={(text) => props.onChange?.(text, props)} />
);

/**
 * Has no type of its own: "digit" is set after the spread, so it wins. The handler must accept
 * both a number and a text.
 */
interface NumberFieldProps extends TypedFieldProps, WidgetEvents<number | string, NumberFieldProps> {}

/** A labelled number; what isn't one yet, such as "1.", reaches the host as the text that was typed. */
export const NumberField = (props: NumberFieldProps) => (
  <TypedField {...props} type="digit" onType={(text) => props.onChange?.(numberOrText(text), props)} />
);

const useStyles = widgetStyles((pm) => ({ input: { minHeight: pm(TOUCH_HEIGHT), fontSize: pm(12) } }));
