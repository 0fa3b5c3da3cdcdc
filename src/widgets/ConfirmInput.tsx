/*
 * Draws an unlabelled text input that hands each typed text to its owner and separately tells it
 * when the entry is confirmed. The text is not kept here: it goes out through onChange and is
 * drawn from the value prop, with null or undefined drawn as an empty text.
 */
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { ZorbelcInput, type ZorbelcInputProps } from '../runtime/views';
import { useResizeContext } from '../runtime/scale';
import { TOUCH_HEIGHT } from './base/touchHeight';
import type { WidgetEvents } from './base/widgetEvents';

interface ConfirmInputProps
  extends
    WidgetEvents<string>,
    Pick<ZorbelcInputProps, 'type' | 'value' | 'confirmType' | 'placeholder' | 'placeholderTextColor'> {
  containerStyle?: StyleProp<ViewStyle>;
  valueInputStyle?: StyleProp<TextStyle>;
  /** Called for the confirm key, and again when the typing ends. */
  onComfirm?: (nothing: object) => void;
}

export function ConfirmInput(props: ConfirmInputProps) {
  const { containerStyle, valueInputStyle, value, onChange, onComfirm } = props;
  const { type, confirmType, placeholder, placeholderTextColor } = props;
  const { pm } = useResizeContext();
  // Passes an empty object instead of the text, so the handler has to use what it last got through
  // onChange. It must also bear being run twice for one entry.
  const confirm = () => {
    console.log('onComfirm');
    onComfirm?.({});
  };
  return (
    <View style={containerStyle}>
      <ZorbelcInput
        {...{ type, confirmType, placeholder, placeholderTextColor }}
        value={value ?? ''}
        style={[{ minHeight: pm(TOUCH_HEIGHT), fontSize: pm(12) }, valueInputStyle]}
        onChange={({ detail }) => onChange?.(detail.value)}
        onConfirm={confirm}
        onEndEditing={confirm}
      />
    </View>
  );
}
