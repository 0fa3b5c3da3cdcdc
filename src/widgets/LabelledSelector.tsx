/*
 * Narrows SelectField to a choice that can be edited, with a missing range taken as an empty one
 * and only the picked entry's value passed to onChange.
 */
import type { WidgetEvents } from './base/widgetEvents';
import { SelectField, type Entry, type SelectFieldProps } from './SelectField';

/**
 * The preview props are left out because the mode is fixed to "input".
 */
interface LabelledSelectorProps<Value>
  extends Omit<SelectFieldProps, 'mode' | 'previewPlaceholder' | 'previewTextStyle'>, WidgetEvents<Value> {
  range?: readonly Entry<Value>[] | null;
}

/** A labelled choice among the entries that the page builds. */
export const LabelledSelector = <Value,>({ range, onChange, ...field }: LabelledSelectorProps<Value>) => (
  <SelectField {...field} mode="input" range={range ?? []} onPick={(value) => onChange?.(value)} />
);
