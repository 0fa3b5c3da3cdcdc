import { useEffect, useEffectEvent, useState } from 'react';
import type { WidgetEvents } from './base/widgetEvents';
import { useWidgetProxy } from './base/ZorbelcVykProxy';
import { SelectField, type Entry, type SelectFieldProps } from './SelectField';

export interface RemoteSelectProps extends SelectFieldProps, WidgetEvents<any> {
  /** The list method with its app, such as "brand_admin.list?papp_slug=usedcar". */
  ccodeAction?: string;
  maxLimit?: number;
  filters?: object | null;
  orderBy?: string[] | null;
  /** Laid over the request's other arguments. */
  extraParams?: object | null;
  /** The field of a record's `data` that is shown, and the record's own field that is the value. */
  objLabelKey?: string;
  objValueKey?: string;
}

interface ListedRecord {
  data?: Record<string, any>;
  [field: string]: unknown;
}

/** A labelled choice among the records of a backend list, which is loaded once. */
export function RemoteSelect(props: RemoteSelectProps) {
  const { onChange, objLabelKey = 'name', objValueKey = 'uuid' } = props;
  const vyk = useWidgetProxy();
  const [innerChoices, setInnerChoices] = useState<Entry[]>([]);
  const [hasFailed, setHasFailed] = useState(false);

  async function request(): Promise<Entry[]> {
    const { ccodeAction = '', maxLimit, filters, orderBy, extraParams } = props;
    const kwargs = {
      ...(maxLimit != null && { limit: maxLimit }),
      offset: 0,
      filters: filters || {},
      order_by: orderBy || ['-id', 'uuid'],
      aggs: {},
      ...extraParams,
    };
    const { objects } = await vyk.app.run<{ objects: ListedRecord[] }>(ccodeAction, kwargs, { useUnionApi: true });
    return objects.map((record) => ({
      label: String(record.data?.[objLabelKey] ?? ''),
      value: record[objValueKey],
    }));
  }
  const load = () => {
    request().then(setInnerChoices, (error) => {
      console.warn('RemoteSelect:load', error);
      setHasFailed(true);
    });
  };
  const loadFirst = useEffectEvent(() => props.ccodeAction && load());
  useEffect(() => void loadFirst(), []);
  const loadAgain = () => {
    if (!hasFailed) return;
    setHasFailed(false);
    load();
  };

  return (
    <SelectField
      {...props}
      numberOfLines={1}
      range={innerChoices}
      onOpen={loadAgain}
      onPick={(value) => onChange?.(value)}
    />
  );
}
