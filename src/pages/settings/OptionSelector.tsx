import type { ReactNode } from 'react';
import { ZorbelcPicker } from '../../runtime/views';

export interface Option<Value> {
  label: string;
  value: Value;
}

interface OptionSelectorProps<Value> {
  /** At least one. */
  range: Option<Value>[];
  value: unknown;
  /** Told of every confirmed choice, also of the one that was chosen before. */
  onChange: (value: Value) => void;
  /** Its face, which opens the picker. */
  children: ReactNode;
}

/** Picks one of a few labelled values. The picker opens on the first when none is the host's. */
export function OptionSelector<Value>({ range, value, onChange, children }: OptionSelectorProps<Value>) {
  const index = value ? range.findIndex((option) => option.value === value) : 0;
  return (
    <ZorbelcPicker
      mode="selector"
      range={range}
      rangeKey="label"
      value={Math.max(index, 0)}
      onChange={({ detail }) => onChange((range[detail.value] ?? range[0]).value)}
    >
      {children}
    </ZorbelcPicker>
  );
}
