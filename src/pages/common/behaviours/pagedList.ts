import type { Filters, MethodName, SortKey } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { failureOf, granted, type Failed, type Refusal } from '../../../runtime/refusal';
import type { StoreContext } from '../../../runtime/store';
import type { PageReply } from '../records/replies';
import { keyOfRow } from './keyOfRow';
import { pullRefresh } from './pullRefresh';
import { reuseRows } from './reuseRows';
import { logFailedLoad, together } from './running';

interface Paging {
  limit: number;
  offset: number;
}

export interface PagedState<Row extends object = object> {
  items: Row[];
  /** The size of a page, and the offset of the last one that has arrived. */
  query: Paging;
  reachBottom: boolean;
  /** Some load has succeeded. It stays true while another tab loads. */
  ready: boolean;
  /** The first rows of this tab or filter have not been answered yet. */
  isWaiting: boolean;
  /** A further page is on its way. */
  isGrowing: boolean;
  /** The first rows could not be had or, under rows, the further page. */
  hasFailed: Failed;
  refresherTriggered: boolean;
  /** Counts the returns to the first page; with each the list goes back to its top. */
  returns: number;
}

export const pagedState = <Row extends object>(limit: number): PagedState<Row> => ({
  items: [],
  query: { limit, offset: 0 },
  reachBottom: false,
  ready: false,
  isWaiting: true,
  isGrowing: false,
  hasFailed: false,
  refresherTriggered: false,
  returns: 0,
});

type RowOf<State extends PagedState> = State['items'][number];

interface ListKwargs {
  filters?: Filters;
  order_by?: SortKey[];
  [name: string]: unknown;
}

export interface PagedListOptions<State extends PagedState, Name extends string, Listed> {
  /** The backend's list method; or a function that answers as one does, where a plain call is not enough. */
  method:
    MethodName | ((kwargs: Paging & Record<string, unknown>, state: State) => Promise<PageReply<Listed> | Refusal>);
  /** What is sent beside `limit` and `offset`. When it changes, the rows go and paging starts again. */
  kwargs?: (state: State) => ListKwargs;
  /** Without it the rows are as the backend lists them. */
  toRow?: (listed: Listed, state: State) => RowOf<State>;
  /** The rows are no records, and have no `data`. */
  isFlat?: boolean;
  /** Every show leads a guest to the login, and loads nothing. */
  needsLogin?: boolean;
  /** What the request depends on, loaded first at every show. Its failure is the list's; `false` ends the show. */
  before?: (context: StoreContext<State, Name>) => unknown;
  /** Loaded beside the rows at every show. It fails alone. */
  beside?: (context: StoreContext<State, Name>) => Promise<unknown>;
  /** Told of each reply that counts, after its rows were stored. */
  onReply?: (context: StoreContext<State, Name>, reply: PageReply<Listed>) => void;
}

type ListContext = StoreContext<PagedState>;

interface Load {
  isFurtherPage: boolean;
  /** The offset of the last page that it asks for. */
  lastOffset: number;
  ended?: Promise<void>;
}

/** Rows that were added at the top meanwhile push known ones into the next page. */
function append<Row extends object>(shown: Row[], rows: Row[]): Row[] {
  const known = new Set(shown.map(keyOfRow));
  return [...shown, ...rows.filter((row) => !known.has(keyOfRow(row)))];
}

/**
 * The actions of a list that is paged by offset, to be spread among a store's own; `PagedList` draws it. Only the
 * newest load counts. None of the actions rejects: a failure is told by `hasFailed`.
 * `Name` lists the actions that the options dispatch; `Listed` is what `toRow` is given, where it is not a row.
 */
export function pagedList<State extends PagedState, Name extends string = never, Listed = RowOf<State>>(
  vyk: DarurVykProxy,
  { method, kwargs, toRow, isFlat, needsLogin, before, beside, onReply }: PagedListOptions<State, Name, Listed>,
) {
  type Context = StoreContext<State, Name>;

  let running: Load | null = null;
  let shownQuestion: string | undefined;
  /** No rows are asked for until `before` has gone through for this user: their filter may be missing. */
  let admitted: { user: unknown } | null = null;
  let admissions = 0;
  /** Whose rows are shown. A guest who logs in keeps their place: the rows are renewed where they stand. */
  let owner: unknown;

  const isAdmitted = () => !(needsLogin || before) || (admitted !== null && admitted.user === vyk.getLoginSiteuserId());

  const isOwnerGone = () => owner !== undefined && owner !== vyk.getLoginSiteuserId();

  const questionOf = (state: State) => JSON.stringify(kwargs?.(state) ?? {});

  function clear({ commit }: ListContext) {
    running = null;
    shownQuestion = undefined;
    commit('setState', {
      'state.items': [],
      'state.query.offset': 0,
      'state.reachBottom': false,
      'state.isWaiting': true,
      'state.isGrowing': false,
      'state.hasFailed': false,
    });
  }

  function fail({ state, commit }: ListContext, error: unknown, isFurtherPage = false) {
    logFailedLoad(error);
    commit('setState', {
      'state.hasFailed': (isFurtherPage || state.items.length === 0) && failureOf(error),
      'state.isWaiting': false,
      'state.isGrowing': false,
    });
  }

  async function request(context: Context, load: Load) {
    const { state } = context;
    const { isFurtherPage, lastOffset } = load;
    const { limit } = state.query;
    const paging = isFurtherPage ? { limit, offset: lastOffset } : { limit: lastOffset + limit, offset: 0 };
    try {
      const sent = { ...kwargs?.(state), ...paging };
      const answer = await (typeof method === 'string'
        ? vyk.app.run<PageReply<Listed>>(method, sent)
        : method(sent, state));
      if (running !== load) return;
      const reply = granted(answer);

      const { objects = [] } = reply;
      const rows = objects
        .filter((listed) => listed && (isFlat || (listed as { data?: unknown }).data))
        .map((listed) => toRow?.(listed, state) ?? (listed as object));
      // A method that does not page answers from the top, whatever it was asked.
      const isAppended = isFurtherPage && reply.meta?.offset !== 0;
      const { commit }: ListContext = context;
      commit('setState', {
        'state.items': isAppended ? append(state.items, rows) : reuseRows(state.items, rows),
        'state.query.offset': lastOffset,
        'state.reachBottom': reply.isLast ?? objects.length < paging.limit,
        'state.ready': true,
        'state.isWaiting': false,
        'state.isGrowing': false,
        'state.hasFailed': false,
      });
      onReply?.(context, reply);
    } catch (error) {
      if (running === load) fail(context, error, isFurtherPage);
    } finally {
      if (running === load) running = null;
    }
  }

  function start(context: Context, load: Load): Promise<void> {
    const { state, commit }: ListContext = context;
    running = load;
    owner = vyk.getLoginSiteuserId();
    commit('setState', {
      'state.isWaiting': state.isWaiting || (state.items.length === 0 && Boolean(state.hasFailed)),
      'state.isGrowing': load.isFurtherPage,
      'state.hasFailed': false,
    });
    load.ended = request(context, load);
    return load.ended;
  }

  /** Loads from the first row to the page at `lastOffset` in one request; for a new question, the first page. */
  async function loadFromTop(context: Context, lastOffset: number): Promise<void> {
    if (!isAdmitted()) return admissions > 0 ? undefined : onShow(context);
    const question = questionOf(context.state);
    const isNew = question !== shownQuestion || isOwnerGone();
    if (isNew) clear(context);
    shownQuestion = question;
    return start(context, { isFurtherPage: false, lastOffset: isNew ? 0 : lastOffset });
  }

  /** Renews all rows where they stand, those of a load that it overtakes too. */
  const loadItems = (context: Context) => loadFromTop(context, running?.lastOffset ?? context.state.query.offset);

  /** Goes back to the first page. */
  function refresh(context: Context): Promise<void> {
    const { state, commit }: ListContext = context;
    commit('setState', { 'state.returns': state.returns + 1 });
    return loadFromTop(context, 0);
  }

  async function admit(context: Context): Promise<boolean> {
    const user = vyk.getLoginSiteuserId();
    const { hasFailed, items } = context.state;
    if (isOwnerGone() || (hasFailed && items.length === 0)) clear(context);
    admissions += 1;
    try {
      const mayLoad = (!needsLogin || (await vyk.app.wxLogin())) && (await before?.(context)) !== false;
      admitted = mayLoad ? { user } : null;
      return mayLoad;
    } catch (error) {
      fail(context, error);
      return false;
    } finally {
      admissions -= 1;
    }
  }

  async function onShow(context: Context): Promise<void> {
    if (await admit(context)) await together(loadItems(context), beside?.(context));
  }

  async function handleScrollToLower(context: Context): Promise<void> {
    const { state } = context;
    // The end is told only once, so it waits for a renewal rather than being dropped.
    while (running && !running.isFurtherPage) await running.ended;
    if (running || state.reachBottom || state.isWaiting) return;
    if (questionOf(state) !== shownQuestion || isOwnerGone()) return refresh(context);
    if (state.hasFailed && state.items.length === 0) return;
    return start(context, { isFurtherPage: true, lastOffset: state.query.offset + state.query.limit });
  }

  return {
    onShow,
    loadItems,
    refresh,
    handleScrollToLower,
    handlePullRefresh: pullRefresh(refresh),
    retry: (context: Context) => (context.state.items.length > 0 ? handleScrollToLower(context) : onShow(context)),
  };
}
