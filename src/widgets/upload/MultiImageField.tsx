import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { WidgetEvents } from '../base/widgetEvents';
import { FieldRow, type FieldRowProps } from '../FieldRow';
import { ImageListInput, type ImageEntry } from './ImageListInput';

export interface MultiImageFieldProps extends FieldRowProps, WidgetEvents<ImageEntry[], MultiImageFieldProps> {
  value?: ImageEntry[] | null;
  multiple?: boolean;
  placeholder?: string;
  pickerStyle?: StyleProp<ViewStyle>;
  valueInputStyle?: StyleProp<TextStyle>;
}

/** A labelled list of pictures. */
export function MultiImageField(props: MultiImageFieldProps) {
  const { value, multiple, placeholder, pickerStyle, valueInputStyle } = props;
  return (
    <FieldRow {...props}>
      <ImageListInput
        {...{ value, multiple, placeholder, pickerStyle, valueInputStyle }}
        onChange={(images) => props.onChange?.(images, props)}
      />
    </FieldRow>
  );
}
