/*
 * Shows a date in a labelled row and opens the date picker when it is touched. The date belongs to
 * the page: a pick goes to onChange together with the field's props, and the row shows it once the
 * page passes it back as the value.
 */
import { useState } from 'react';
import { ZorbelcPicker } from '../runtime/views';
import { localDate } from './base/dateTimeText';
import type { WidgetEvents } from './base/widgetEvents';
import { FieldRow, type FieldRowProps } from './FieldRow';
import { PickerText, type PickerStyles } from './PickerText';

interface DateFieldProps extends FieldRowProps, PickerStyles, WidgetEvents<string, DateFieldProps> {
  /** yyyy-mm-dd, as are the first and the last date. */
  value?: string | null;
  start?: string;
  end?: string;
  placeholder?: string;
  hasArrow?: boolean;
}

/** A labelled date; without one the picker opens on today. */
export function DateField(props: DateFieldProps) {
  const { value, start, end, placeholder, hasArrow, pickerStyle, valueInputStyle } = props;
  // Held in state so that it stays the same from render to render. Only the picker gets it; the
  // row still shows the placeholder.
  const [defaultDate] = useState(localDate);
  return (
    <FieldRow {...props}>
      <ZorbelcPicker
        mode="date"
        {...{ start, end }}
        value={value || defaultDate}
        onChange={({ detail }) => props.onChange?.(detail.value, props)}
      >
        <PickerText text={value ?? ''} {...{ placeholder, hasArrow, pickerStyle, valueInputStyle }} />
      </ZorbelcPicker>
    </FieldRow>
  );
}
