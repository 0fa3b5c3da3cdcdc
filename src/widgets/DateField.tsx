import { useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { ZorbelcPicker, ZorbelcText } from '../runtime/views';
import { localDate } from './base/values';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';
import { FieldRow, type FieldRowProps } from './FieldRow';

export interface DateFieldProps extends FieldRowProps, WidgetEvents<string, DateFieldProps> {
  /** yyyy-mm-dd, as are the first and the last date. */
  value?: string | null;
  start?: string;
  end?: string;
  placeholder?: string;
  pickerStyle?: StyleProp<ViewStyle>;
  valueInputStyle?: StyleProp<TextStyle>;
}

/** A labelled date; without one the picker opens on today. */
export function DateField(props: DateFieldProps) {
  const { value, start, end, placeholder, pickerStyle, valueInputStyle } = props;
  const { styles } = useStyles();
  const [defaultDate] = useState(localDate);
  return (
    <FieldRow {...props}>
      <ZorbelcPicker
        mode="date"
        {...{ start, end }}
        value={value || defaultDate}
        onChange={({ detail }) => props.onChange?.(detail.value, props)}
      >
        <View style={[styles.picker, pickerStyle]}>
          <ZorbelcText style={[styles.text, !value && styles.hint, valueInputStyle]}>
            {value || placeholder}
          </ZorbelcText>
        </View>
      </ZorbelcPicker>
    </FieldRow>
  );
}

const useStyles = widgetStyles((pm) => ({
  picker: { minHeight: pm(32), justifyContent: 'center' },
  text: { fontSize: pm(12), color: '#1c1c1e' },
  hint: { color: '#999' },
}));
