/*
 * Wraps the platform's text input so that it works with or without a value from the host. The
 * shown text is the host's value if there is one, otherwise what was typed, and the events carry a
 * text together with the input's dataset. Typing updates the own state first and then tells the
 * host.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import {
  StyleSheet,
  TextInput,
  type KeyboardTypeOptions,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { colors } from '../looks';
import type { Dataset, DatasetEvent } from './dataset';

export interface InputEvent extends DatasetEvent {
  detail: { value: string };
}

export interface ZorbelcInputProps {
  /** "digit" is a number with a point, "number" one without; "phone" may have an area code's dash. */
  type?: 'text' | 'number' | 'digit' | 'phone' | 'nickname' | 'idcard';
  /** Without a value the input keeps what is typed. */
  value?: string | number | null;
  placeholder?: string;
  placeholderTextColor?: string;
  password?: boolean;
  /** What the device may offer to fill in: a saved password, the code from a message. */
  autoComplete?: TextInputProps['autoComplete'];
  confirmType?: 'done' | 'search' | 'send' | 'next' | 'go';
  maxLength?: number;
  /** Takes the keyboard's focus when it becomes true. */
  focus?: boolean;
  disabled?: boolean;
  /** The visible lines of a text with several. */
  rows?: number;
  dataset?: Dataset;
  style?: StyleProp<TextStyle>;
  onChange?: (event: InputEvent) => void;
  onConfirm?: (event: InputEvent) => void;
  onBlur?: (event: InputEvent) => void;
  onEndEditing?: (event: InputEvent) => void;
  accessibilityLabel?: string;
}

/**
 * The types without an entry get no keyboard of their own and so the platform's default one.
 */
const keyboards: Partial<Record<NonNullable<ZorbelcInputProps['type']>, KeyboardTypeOptions>> = {
  number: 'number-pad',
  digit: 'decimal-pad',
  phone: 'phone-pad',
};

/**
 * Serves both as the line height and for the least height of a text with several lines: `rows` of
 * 3 makes it at least 60 high.
 */
const LINE_HEIGHT = 20;

export function ZorbelcInput(props: ZorbelcInputProps) {
  const {
    type = 'text',
    value,
    placeholder,
    placeholderTextColor = colors.textMuted,
    password,
    confirmType = 'done',
  } = props;
  const { maxLength, focus, disabled, rows, dataset = {}, style, accessibilityLabel } = props;
  const { autoComplete, onChange, onConfirm, onBlur, onEndEditing } = props;
  const [typed, setTyped] = useState('');
  const [previousValue, setPreviousValue] = useState(value);
  // When the value changes to null or undefined, the typed text goes too. It is recorded even
  // while the host holds the value, so without this an input the host has emptied would show the
  // last typed text again.
  if (value !== previousValue) {
    setPreviousValue(value);
    if (value == null) setTyped('');
  }
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  // Turning `focus` false doesn't take the keyboard away; it has to become true anew to focus a
  // second time.
  useEffect(() => {
    if (focus) input.current?.focus();
  }, [focus]);
  // Compares with null rather than for truth, so the number 0 shows as "0" and an empty string
  // counts as a value.
  const text = value == null ? typed : String(value);
  const eventOf = (current: string): InputEvent => ({ detail: { value: current }, currentTarget: { dataset } });

  return (
    <TextInput
      ref={input}
      value={text}
      placeholder={placeholder}
      placeholderTextColor={placeholderTextColor}
      keyboardType={keyboards[type]}
      returnKeyType={confirmType}
      secureTextEntry={password}
      autoComplete={autoComplete}
      maxLength={maxLength}
      editable={!disabled}
      multiline={rows !== undefined}
      allowFontScaling={false}
      accessibilityLabel={accessibilityLabel ?? placeholder}
      underlineColorAndroid="transparent"
      style={[styles.input, rows !== undefined && [styles.lines, { minHeight: rows * LINE_HEIGHT }], style]}
      onChangeText={(next) => {
        setTyped(next);
        onChange?.(eventOf(next));
      }}
      onSubmitEditing={onConfirm && (() => onConfirm(eventOf(text)))}
      onBlur={() => {
        // Both events come from leaving the field and carry the shown text, `onEndEditing` first.
        onEndEditing?.(eventOf(text));
        onBlur?.(eventOf(text));
      }}
    />
  );
}

const styles = StyleSheet.create({
  input: { padding: 0, fontSize: 14, color: colors.text, outlineStyle: 'none' } as object,
  lines: { lineHeight: LINE_HEIGHT, textAlignVertical: 'top' },
});
