/*
 * Places a yes or no value in a labelled form row: as a switch in input mode, as a text in preview
 * mode, and as neither in other modes. The switch reports the wanted value through onChange, and
 * the host's next value moves it.
 */
import type { StyleProp, TextStyle } from 'react-native';
import type { WidgetEvents } from './base/widgetEvents';
import { FieldPreview, FieldRow, type FieldMode, type FieldRowProps } from './FieldRow';
import { SwitchTrack } from './ToggleSwitch';

interface SwitchFieldProps extends FieldRowProps, WidgetEvents<boolean, SwitchFieldProps> {
  mode?: FieldMode;
  value?: unknown;
  trueText?: string;
  falseText?: string;
  previewPlaceholder?: string;
  previewTextStyle?: StyleProp<TextStyle>;
  bgColor?: string;
  activeBgColor?: string;
}

/** A labelled yes or no. */
export function SwitchField(props: SwitchFieldProps) {
  const { mode, value, trueText, falseText, previewPlaceholder, bgColor, activeBgColor } = props;
  // Looked up by the exact value, so 1, 'true' or null gives the placeholder, while the switch
  // goes by truthiness. Testing with has keeps the placeholder away from a true or false whose
  // text was not passed.
  const preview = new Map<unknown, string | undefined>([
    [true, trueText],
    [false, falseText],
  ]);
  return (
    <FieldRow {...props}>
      {mode === 'input' && (
        <SwitchTrack
          {...{ bgColor, activeBgColor }}
          isOn={Boolean(value)}
          knob={{ size: 18, top: 1 }}
          onToggle={(isOn) => props.onChange?.(isOn, props)}
        />
      )}
      {mode === 'preview' && (
        <FieldPreview
          text={preview.has(value) ? preview.get(value) : previewPlaceholder}
          style={props.previewTextStyle}
        />
      )}
    </FieldRow>
  );
}
