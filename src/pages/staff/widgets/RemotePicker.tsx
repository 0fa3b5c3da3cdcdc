/*
 * Puts an entry for "no restriction" in front of the records of a backend list and shows them all
 * in a select field.
 */
import { usePage } from '../../../runtime/pageContext';
import { useRemoteEntries, type RemoteSource } from '../../../widgets/base/useRemoteEntries';
import { SelectField, type SelectFieldProps } from '../../../widgets/SelectField';

interface RemotePickerProps extends SelectFieldProps, RemoteSource {
  /** "全部" is told as no value. */
  onChange: (value: string | undefined) => void;
}

/**
 * Marks that entry inside the list only; onPick turns it back into undefined, so a real record
 * must not have this value.
 */
const ALL = '_all';

/** One record of a backend list, or any. The designer's `Zorbelc184392`. */
export function RemotePicker(props: RemotePickerProps) {
  // While there are no entries the range is empty, without even the "all" entry.
  const { entries, retryIfFailed } = useRemoteEntries(props);
  const all = { value: ALL, label: usePage().t('全部') };
  return (
    <SelectField
      {...props}
      mode="input"
      placeholder={all.label}
      numberOfLines={1}
      hasArrow
      range={entries ? [all, ...entries] : []}
      onOpen={retryIfFailed}
      onPick={(value) => props.onChange(value === ALL ? undefined : value)}
    />
  );
}
