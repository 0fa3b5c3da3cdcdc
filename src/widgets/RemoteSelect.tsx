import { useRemoteEntries, type RemoteSource } from './base/useRemoteEntries';
import type { WidgetEvents } from './base/widgetEvents';
import { SelectField, type SelectFieldProps } from './SelectField';

interface RemoteSelectProps extends SelectFieldProps, RemoteSource, WidgetEvents<string> {}

/** A labelled choice among the records of a backend list, which is loaded once. */
export function RemoteSelect(props: RemoteSelectProps) {
  const { entries, retryIfFailed } = useRemoteEntries(props);
  return (
    <SelectField
      {...props}
      numberOfLines={1}
      range={entries ?? []}
      onOpen={retryIfFailed}
      onPick={(value) => props.onChange?.(value)}
    />
  );
}
