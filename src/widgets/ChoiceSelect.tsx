import type { WidgetEvents } from './base/widgetEvents';
import { SelectField, type Entry, type SelectFieldProps } from './SelectField';

/** How records keep the options of a choice field. */
export interface Choice {
  key: string;
  name: string;
}

export const choicesToRange = (choices: readonly Choice[] | null | undefined): Entry<string>[] =>
  (choices ?? []).map(({ key, name }) => ({ label: name, value: key }));

interface ChoiceSelectProps extends SelectFieldProps, WidgetEvents<string> {
  choices?: readonly Choice[] | null;
}

/** A labelled choice field; its value is the choice's key. */
export const ChoiceSelect = ({ choices, onChange, ...field }: ChoiceSelectProps) => (
  <SelectField {...field} range={choicesToRange(choices)} onPick={(key) => onChange?.(key)} />
);
