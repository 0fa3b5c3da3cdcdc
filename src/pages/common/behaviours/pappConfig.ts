import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import type { Choice } from '../../../widgets/ChoiceSelect';

/** The page template's configuration, with "-" for every "." in its keys. */
export type PappConfig = Record<string, unknown>;

/** One request for each mounted page. */
const requests = new WeakMap<DarurVykProxy, Promise<Record<string, unknown>>>();

async function request(vyk: DarurVykProxy): Promise<Record<string, unknown>> {
  const { data } = await vyk.fetch('get/pagetemplate_web/get_pagetemplate_configs', {
    pagetemplate_id: vyk.app.getMasterPagetemplateId(),
  });
  if (!data?.object) throw new Error(`The page template's configuration was refused: ${data?.message}`);
  return data.object as Record<string, unknown>;
}

function entriesOf(vyk: DarurVykProxy): Promise<Record<string, unknown>> {
  const entries =
    requests.get(vyk) ??
    request(vyk).catch((error) => {
      requests.delete(vyk);
      throw error;
    });
  requests.set(vyk, entries);
  return entries;
}

/** Rejects when it can't be had; the next read asks again. */
export async function readPappConfig(vyk: DarurVykProxy): Promise<PappConfig> {
  const entries = Object.entries(await entriesOf(vyk)).map(([key, value]) => [key.replaceAll('.', '-'), value]);
  return Object.fromEntries(entries.filter(([key]) => key !== 'dataset-tables'));
}

/** One entry by its dotted key, such as "pagetemplate.slug"; `fallback` when there is no such entry. */
export const readPappEntry = async <Value>(vyk: DarurVykProxy, key: string, fallback: Value): Promise<Value> =>
  ((await entriesOf(vyk))[key] as Value | undefined) ?? fallback;

/** The action `loadPappConfig` of a page whose state holds the configuration. */
export const loadPappConfig =
  (vyk: DarurVykProxy) =>
  async ({ commit }: StoreContext<{ pappConfig: PappConfig }>): Promise<void> => {
    commit('setState', { 'state.pappConfig': await readPappConfig(vyk) });
  };

const NO_CHOICES: Choice[] = [];

/** The choices of a table's choice field, in the order in which they are offered. */
export const choicesOf = (config: PappConfig, table: string, field: string): Choice[] =>
  (config[`dataset-table-choices-${table}-${field}`] as Choice[] | undefined) ?? NO_CHOICES;
