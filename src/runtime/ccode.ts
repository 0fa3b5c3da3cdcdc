import { appConfigBase } from '../config/appConfig';
import { Api, type Reply } from '../net/api';
import { getUrlParamsAsFarAsPossible } from '../net/query';
import { shareRelated } from './shareRelated';

/** Whose methods are called: a page's own template and dataset. */
export interface CcodeIdentity {
  pappSlug: string | undefined;
  pagetemplateId: number;
  datasetId: number | string;
}

export interface RunOptions {
  /** Extra fields of the request's query. */
  params?: Record<string, unknown>;
  /** Lets a name that ends in "?papp_slug=..." call another app's method. */
  useUnionApi?: boolean;
}

function settle<Answer>(action: string, data: Reply): Answer {
  if (data.status === 'success') return shareRelated(data.result) as Answer;
  console.error(`Ccode ${action} error: ${data.message}`);
  throw new Error();
}

function printLogs(action: string, logs: unknown) {
  if (!Array.isArray(logs) || logs.length === 0) return;
  console.log(`Ccode ${action}`);
  for (const entry of logs) console.log(`Ccode ${action} log: ${entry}`);
  console.log(`Ccode ${action}`);
}

/** Calls a backend method by name and answers its result; any other reply rejects, after a line in the log. */
export async function runCcode<Answer>(
  getIdentity: () => CcodeIdentity,
  name: string,
  kwargs: Record<string, unknown> = {},
  { params = {}, useUnionApi = false }: RunOptions = {},
): Promise<Answer> {
  const [action, query] = name.split('?');
  const unionSlug = useUnionApi && query ? getUrlParamsAsFarAsPossible(query).papp_slug : undefined;
  if (unionSlug) {
    const { data } = await Api.fetch(
      'post/ccode/run_ccode_union',
      { papp_slug: unionSlug, action, kwargs },
      { params: { papp_slug: unionSlug, action, ...params } },
    );
    return settle(action, data);
  }

  const { pappSlug, pagetemplateId, datasetId } = getIdentity();
  const { data } = await Api.fetch(
    'post/ccode/run_ccode',
    { is_admin: false, pagetemplate_id: pagetemplateId, dataset_id: datasetId, action, kwargs },
    { params: { papp_slug: pappSlug, action, pagetemplate_id: pagetemplateId, dataset_id: datasetId, ...params } },
  );
  if (appConfigBase.vykappQnodeType === 'qnode') return data as Answer;
  printLogs(action, data.logs);
  return settle(action, data);
}
