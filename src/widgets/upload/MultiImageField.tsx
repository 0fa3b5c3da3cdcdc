/*
 * Puts the picture list into a labelled row and hands each new list to the page together with the
 * field's own props, so that a shared handler can tell which field has changed.
 */
import type { WidgetEvents } from '../base/widgetEvents';
import { FieldRow, type FieldRowProps } from '../FieldRow';
import type { PickerStyles } from '../PickerText';
import { ImageListInput, type ImageEntry } from './ImageListInput';

interface MultiImageFieldProps extends FieldRowProps, PickerStyles, WidgetEvents<ImageEntry[], MultiImageFieldProps> {
  value?: ImageEntry[] | null;
  multiple?: boolean;
  placeholder?: string;
}

/** A labelled list of pictures. */
export function MultiImageField(props: MultiImageFieldProps) {
  // `onChange` is not taken out here, because the list's handler has to add the props as a second
  // argument.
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
