/*
 * Edits one date-time text through two pickers. Each of them puts its own part into the current
 * text, by withDate or withTime, and hands the result to onPick, so the page deals with a single
 * value. DateTimeField sets the pair in a labelled row and passes a pick on to onChange with its
 * own props, or shows both parts as one line in preview mode.
 */
import { useState } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import { ZorbelcPicker } from '../runtime/views';
import { getDatePart, getTimePart, localDate, withDate, withTime } from './base/dateTimeText';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';
import { FieldPreview, FieldRow, type FieldMode, type FieldRowProps } from './FieldRow';
import { PickerText, type PickerStyles } from './PickerText';

interface DateTimePickersProps extends PickerStyles {
  /** Local time as YYYY-MM-DDTHH:MM:SS, perhaps with a fraction. */
  value?: string | null;
  /** The first and the last date, as YYYY-MM-DD. */
  start?: string;
  end?: string;
  /** Between date and time, in design pixels. */
  gapWidth?: number;
  placeholder?: string;
}

/** A date and a time side by side; the time shows once there is a value. */
export function DateTimePickers(props: DateTimePickersProps & { onPick: (value: string) => void }) {
  // What remains in looks goes to both texts, while the placeholder goes to the date alone.
  // Without a value the gap falls to 0, as no time stands beside the date, and the time picker
  // opens at 00:00.
  const { value, start, end, gapWidth, placeholder, onPick, ...looks } = props;
  const { styles, pm } = useStyles();
  const [defaultDate] = useState(localDate);
  return (
    <View style={[styles.row, { gap: value ? pm(gapWidth) : 0 }]}>
      <ZorbelcPicker
        mode="date"
        {...{ start, end }}
        value={getDatePart(value) || defaultDate}
        onChange={({ detail }) => onPick(withDate(value, detail.value))}
      >
        <PickerText text={getDatePart(value)} placeholder={placeholder} {...looks} />
      </ZorbelcPicker>
      <ZorbelcPicker
        mode="time"
        value={getTimePart(value) || '00:00'}
        onChange={({ detail }) => onPick(withTime(value, detail.value))}
      >
        <PickerText text={getTimePart(value)} {...looks} />
      </ZorbelcPicker>
    </View>
  );
}

interface DateTimeFieldProps extends FieldRowProps, DateTimePickersProps, WidgetEvents<string, DateTimeFieldProps> {
  /**
   * There is no default: when it is left out, the row has its label and an empty value box.
   */
  mode?: FieldMode;
  /**
   * Takes the place of the date and time in preview mode while the value is empty or null.
   */
  previewPlaceholder?: string;
  previewTextStyle?: StyleProp<TextStyle>;
}

/** A labelled date with a time. */
export function DateTimeField(props: DateTimeFieldProps) {
  const { mode, value, start, end, gapWidth, placeholder, pickerStyle, valueInputStyle } = props;
  return (
    <FieldRow {...props}>
      {mode === 'input' && (
        <DateTimePickers
          {...{ value, start, end, gapWidth, placeholder, pickerStyle, valueInputStyle }}
          onPick={(picked) => props.onChange?.(picked, props)}
        />
      )}
      {mode === 'preview' && (
        <FieldPreview
          text={value ? `${getDatePart(value)} ${getTimePart(value)}` : props.previewPlaceholder}
          style={props.previewTextStyle}
        />
      )}
    </FieldRow>
  );
}

/**
 * Stands below the components that call it, which works because they run only after the whole
 * module has been evaluated.
 */
const useStyles = widgetStyles(() => ({ row: { flexDirection: 'row' } }));
