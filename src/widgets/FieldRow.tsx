import { createContext, type ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '../runtime/looks';
import { ZorbelcText } from '../runtime/views';
import { TOUCH_HEIGHT } from './base/touchHeight';
import { widgetStyles } from './base/widgetStyles';

export interface FieldRowProps {
  label?: string;
  /** Marks the label. */
  isRequired?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<ViewStyle>;
}

/** "preview" shows the value as a line of text. */
export type FieldMode = 'input' | 'preview';

/** What a screen reader calls the field that stands in a row. */
export const FieldLabel = createContext<string | undefined>(undefined);

/** A form's row, laid out by the page's styles: the label, then the value's box. */
export function FieldRow(props: FieldRowProps & { children?: ReactNode }) {
  const { label, isRequired, containerStyle, labelStyle, labelTextStyle, valueStyle, children } = props;
  const { styles } = useStyles();
  return (
    <View style={containerStyle}>
      <View style={labelStyle}>
        <ZorbelcText style={[styles.label, labelTextStyle]}>
          {label}
          {isRequired && <ZorbelcText style={styles.mark}> *</ZorbelcText>}
        </ZorbelcText>
      </View>
      <View style={[styles.value, valueStyle]}>
        <FieldLabel value={label}>{children}</FieldLabel>
      </View>
    </View>
  );
}

export function FieldPreview({ text, style }: { text?: string | number; style?: StyleProp<TextStyle> }) {
  const { styles } = useStyles();
  return (
    <ZorbelcText numberOfLines={1} style={[styles.preview, style]}>
      {text}
    </ZorbelcText>
  );
}

const useStyles = widgetStyles((pm) => ({
  label: { fontSize: pm(12), color: colors.textSecondary },
  mark: { color: colors.red },
  value: { minHeight: pm(TOUCH_HEIGHT), justifyContent: 'center' },
  preview: { fontSize: pm(12), color: colors.text },
}));
