import type { VykProxyBase } from './proxy';
import { setStatePath } from './statePath';

export type StatePaths = Record<`state.${string}`, unknown>;

export interface EventData {
  eventData?: any;
  eventData2?: any;
  eventData3?: any;
  eventData4?: any;
}

/** What a binding hands to its action; actions that call each other pass maps of their own. */
export interface ActionPayload {
  context?: EventData;
  data?: any;
  [field: string]: any;
}

export interface StoreContext<State = any> {
  /** One map for the page's life: a commit changes it in place. */
  state: State;
  commit(mutation: 'setState', paths: StatePaths): void;
  dispatch(name: string, payload?: ActionPayload): Promise<any>;
  $store: Store<State>;
}

export type Action<State = any> = (context: StoreContext<State>, payload: ActionPayload) => unknown;
export type Actions<State = any> = Record<string, Action<State>>;

interface Observer {
  enter(action: { type: string; payload: ActionPayload }, state: unknown): void;
}

export interface StoreOptions<State = any> {
  actions: Actions<State>;
  mutations: { setState(state: any, paths: StatePaths): void };
}

export function baseStoreFactory(vyk: Pick<VykProxyBase, 'showState'>): StoreOptions {
  return {
    actions: {},
    mutations: {
      setState(state, paths) {
        for (const [path, value] of Object.entries(paths)) setStatePath(state, path, value);
        vyk.showState(state);
      },
    },
  };
}

export const mergeStore = <State>(base: StoreOptions, page: { actions: Actions<State> }): StoreOptions<State> => ({
  ...base,
  actions: { ...base.actions, ...page.actions },
});

/** A page's data and what can be done with it. */
export class Store<State = any> {
  readonly state = {} as State;
  private readonly observers: Observer[] = [];
  private readonly context: StoreContext<State>;

  constructor(private readonly options: StoreOptions<State>) {
    this.context = { state: this.state, commit: this.commit, dispatch: this.dispatch, $store: this };
    const initial = this.action('onCreateState')?.(this.context, {});
    if (initial && initial !== this.state) Object.assign(this.state as object, initial);
  }

  commit = (_mutation: 'setState', paths: StatePaths): void => this.options.mutations.setState(this.state, paths);

  /** Runs an action by name; one that the page lacks answers nothing. */
  dispatch = async (name: string, payload: ActionPayload = {}): Promise<any> => {
    for (const observer of this.observers) observer.enter({ type: name, payload }, this.state);
    return this.action(name)?.(this.context, payload);
  };

  /** Observes every later dispatch, also of names that the page has no action for. */
  subscribeAction(observer: Observer): void {
    this.observers.push(observer);
  }

  private action(name: string): Action<State> | undefined {
    return Object.hasOwn(this.options.actions, name) ? this.options.actions[name] : undefined;
  }
}
