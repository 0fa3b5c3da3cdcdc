/*
 * Joins a picker that works by position to a page that works by value. findIndex turns the value
 * into the position to open on, and EntryPicker turns the picked position back into an entry,
 * whose value goes to onPick. SelectField puts this into a labelled row, or shows the chosen
 * entry's label in preview mode. The choice itself stays with the page.
 */
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { ZorbelcPicker } from '../runtime/views';
import { FieldPreview, FieldRow, type FieldMode, type FieldRowProps } from './FieldRow';
import { PickerText, type PickerStyles } from './PickerText';

/** What can be picked: the text shown, and the value that the page keeps. */
export interface Entry<Value = unknown> {
  label: string;
  value: Value;
}

/** Where a picker opens: on the value's entry, or on the first. */
export const findIndex = (range: readonly Entry[], value: unknown): number =>
  value
    ? Math.max(
        0,
        range.findIndex((entry) => entry.value === value),
      )
    : 0;

/**
 * A falsy value means no choice, and the range isn't searched for it. A value without an entry, as
 * while the range is still empty, gives the fallback too.
 */
export const findIndexDisplay = (range: readonly Entry[], value: unknown, fallback?: string): string | undefined =>
  (value ? range.find((entry) => entry.value === value)?.label : undefined) ?? fallback;

interface EntryPickerProps<Value> extends PickerStyles {
  range: readonly Entry<Value>[];
  /**
   * Compared by ===, so 1 doesn't match an entry whose value is "1".
   */
  value?: unknown;
  placeholder?: string;
  numberOfLines?: number;
  hasArrow?: boolean;
  onOpen?: () => void;
  onPick: (value: Value) => void;
  /** What opens it, in place of the picked text. */
  children?: ReactNode;
}

/**
 * The remaining props are meant for PickerText, so they have no effect when children are given.
 */
export function EntryPicker<Value>({ range, value, onOpen, onPick, children, ...text }: EntryPickerProps<Value>) {
  return (
    <ZorbelcPicker
      range={range}
      rangeKey="label"
      value={findIndex(range, value)}
      onOpen={onOpen}
      onChange={({ detail }) => {
        // A position outside the range falls back to the first entry: 5 among three entries gives
        // the one at 0. In an empty range there is none, and nothing is reported.
        const entry = range[detail.value] ?? range[0];
        if (entry) onPick(entry.value);
      }}
    >
      {children ?? <PickerText {...text} text={findIndexDisplay(range, value)} />}
    </ZorbelcPicker>
  );
}

export interface SelectFieldProps extends FieldRowProps, PickerStyles {
  /**
   * Without a mode neither the picker nor the preview is drawn, only the row with its label.
   */
  mode?: FieldMode;
  value?: unknown;
  placeholder?: string;
  previewPlaceholder?: string;
  previewTextStyle?: StyleProp<TextStyle>;
}

/** A labelled choice of one entry. */
export function SelectField<Value>(
  props: SelectFieldProps & Pick<EntryPickerProps<Value>, 'range' | 'numberOfLines' | 'hasArrow' | 'onOpen' | 'onPick'>,
) {
  const { mode, range, value, onOpen, onPick } = props;
  const { placeholder, numberOfLines, hasArrow, pickerStyle, valueInputStyle } = props;
  return (
    <FieldRow {...props}>
      {mode === 'input' && (
        <EntryPicker
          {...{ range, value, onOpen, onPick }}
          {...{ placeholder, numberOfLines, hasArrow, pickerStyle, valueInputStyle }}
        />
      )}
      {mode === 'preview' && (
        <FieldPreview text={findIndexDisplay(range, value, props.previewPlaceholder)} style={props.previewTextStyle} />
      )}
    </FieldRow>
  );
}
