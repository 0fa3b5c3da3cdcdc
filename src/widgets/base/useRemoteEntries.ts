import { useEffect, useEffectEvent, useState } from 'react';
import type { Entry } from '../SelectField';
import { useWidgetProxy } from './ZorbelcVykProxy';
import type { AppMethod } from '../../runtime/backendNames';
import { granted } from '../../runtime/refusal';

export interface RemoteSource {
  /** The list method with its app, such as "brand_admin.list?papp_slug=usedcar". */
  ccodeAction?: AppMethod;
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
  data?: Record<string, unknown>;
  [field: string]: unknown;
}

/** The records of a backend list as a picker's entries, null until they are there. They are loaded once. */
export function useRemoteEntries(source: RemoteSource) {
  const { ccodeAction, maxLimit, filters, orderBy, extraParams } = source;
  const { objLabelKey = 'name', objValueKey = 'uuid' } = source;
  const vyk = useWidgetProxy();
  const [entries, setEntries] = useState<Entry<string>[] | null>(null);
  const [hasFailed, setHasFailed] = useState(false);

  async function request(method: AppMethod): Promise<Entry<string>[]> {
    const kwargs = {
      ...(maxLimit != null && { limit: maxLimit }),
      offset: 0,
      filters: filters || {},
      order_by: orderBy || ['-id', 'uuid'],
      aggs: {},
      ...extraParams,
    };
    const reply = await vyk.app.run<{ objects?: ListedRecord[] }>(method, kwargs, { useUnionApi: true });
    const { objects = [] } = granted(reply);
    return objects.map((record) => ({
      label: String(record.data?.[objLabelKey] ?? ''),
      value: record[objValueKey] as string,
    }));
  }
  const load = () => {
    if (!ccodeAction) return;
    request(ccodeAction).then(setEntries, (error) => {
      console.warn('RemoteSelect:load', error);
      setHasFailed(true);
    });
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  const retryIfFailed = () => {
    if (!hasFailed) return;
    setHasFailed(false);
    load();
  };
  return { entries, retryIfFailed };
}
