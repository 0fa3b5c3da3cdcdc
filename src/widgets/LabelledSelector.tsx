import type { WidgetEvents } from './base/widgetEvents';
import { SelectField, type Entry, type SelectFieldProps } from './SelectField';

interface LabelledSelectorProps
  extends Omit<SelectFieldProps, 'mode' | 'previewPlaceholder' | 'previewTextStyle'>, WidgetEvents<any> {
  range?: readonly Entry[] | null;
}

/** A labelled choice among the entries that the page builds. */
export const LabelledSelector = ({ range, onChange, ...field }: LabelledSelectorProps) => (
  <SelectField {...field} mode="input" range={range ?? []} onPick={(value) => onChange?.(value)} />
);
