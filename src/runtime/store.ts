import type { LifecycleReport } from '../net/analytics';
import type { DarurVykProxy, VykProxyBase } from './proxy';
import { setStatePath } from './statePath';
import type { CommitValue, Mistake } from './stateTypes';

const LIFECYCLE_EVENTS = ['onCreateState', 'onLoad', 'onShow', 'onReady', 'onHide', 'onUnload'] as const;

export type LifecycleEvent = (typeof LIFECYCLE_EVENTS)[number];

export interface EventData {
  eventData?: unknown;
  eventData2?: unknown;
  eventData3?: unknown;
  eventData4?: unknown;
}

/** What a binding hands to its action: the data given to `on`, and the value with which the control fired. */
export interface BoundEvent<Data extends EventData = EventData, Value = unknown> {
  context: Data;
  data: Value;
}

/**
 * What an action works with. A function outside the store names the part of the state that it needs and the actions
 * that it dispatches; it then fits every store that has them.
 */
export interface StoreContext<out State, in Name extends string = never> {
  /** One map for the page's life: a commit changes it in place. */
  state: State;
  commit<Paths>(mutation: 'setState', paths: { [Path in keyof Paths]: CommitValue<State, Path> }): void;
  /** Commits one path that is built from data; as a computed key it would lose its type. */
  commitAt<Path extends string>(path: Path, value: CommitValue<State, Path>): void;
  dispatch: (name: Name | LifecycleEvent, payload?: object) => Promise<unknown>;
  $store: Pick<Store, 'subscribeAction'>;
}

export type Action<State, Name extends string = never, Payload = unknown> = (
  context: StoreContext<State, Name>,
  payload: Payload,
) => unknown;

/** What a page's `workflowStoreOptionsFactory` answers. */
export interface StoreDefinition<State, Actions> {
  actions: Actions & { onCreateState(context: { state: object }): State };
}

type ActionsOver<State, Name extends string> = {
  [Key in Name]: Action<State, NoInfer<Name>, Key extends 'onShow' | 'onHide' ? LifecycleReport : never>;
};

/** A payload without a type of its own would be `never`, which fits anything. */
type WithTypedPayloads<Actions> = {
  [Key in keyof Actions]: Actions[Key] extends (context: never, payload: infer Payload) => unknown
    ? [Payload] extends [never]
      ? Mistake<'give the payload a type, such as BoundEvent<{ eventData: string }>'>
      : unknown
    : unknown;
};

/** A store from its first state and its actions, whose names and payloads it keeps for the bindings' types. */
export const defineStore = <State extends object, Name extends string, Actions>(
  initialState: State,
  actions: Actions & ActionsOver<NoInfer<State>, Name> & NoInfer<WithTypedPayloads<Actions>>,
): StoreDefinition<State, Actions> => ({
  actions: { ...actions, onCreateState: ({ state }: { state: object }) => Object.assign(state, initialState) },
});

/** A page's `workflowStoreOptionsFactory`; it runs once for each mounted page. */
export type StoreFactory<State, Actions> = (vyk: DarurVykProxy) => StoreDefinition<State, Actions>;

interface Observer {
  enter(action: { type: string; payload: object }, state: unknown): void;
}

interface StoreOptions<State, Actions> extends StoreDefinition<State, Actions> {
  mutations: { setState(state: object, paths: object): void };
}

type BaseOptions = Pick<StoreOptions<object, object>, 'mutations'>;

export function baseStoreFactory(vyk: Pick<VykProxyBase, 'showState'>): BaseOptions {
  return {
    mutations: {
      setState(state, paths) {
        for (const [path, value] of Object.entries(paths)) setStatePath(state, path, value);
        vyk.showState(state);
      },
    },
  };
}

export const mergeStore = <State, Actions>(
  base: BaseOptions,
  page: StoreDefinition<State, Actions>,
): StoreOptions<State, Actions> => ({ ...base, ...page });

/** A page's data and what can be done with it. */
export class Store<State extends object = object, Name extends string = string> implements StoreContext<State, Name> {
  readonly state = {} as State;
  readonly $store: Pick<Store, 'subscribeAction'> = this;
  private readonly observers: Observer[] = [];
  private readonly actions: Map<string, (context: { state: object }, payload: object) => unknown>;
  private readonly mutations: BaseOptions['mutations'];

  constructor({ actions, mutations }: StoreOptions<State, unknown>) {
    this.actions = new Map(Object.entries(actions));
    this.mutations = mutations;
    Object.assign(this.state, this.actions.get('onCreateState')?.(this, {}));
  }

  commit: StoreContext<State>['commit'] = (_mutation, paths) => this.mutations.setState(this.state, paths);

  commitAt: StoreContext<State>['commitAt'] = (path, value) => this.mutations.setState(this.state, { [path]: value });

  /** Runs an action by name; one that the page lacks answers nothing. */
  dispatch = async (name: Name | LifecycleEvent, payload: object = {}): Promise<unknown> => {
    for (const observer of this.observers) observer.enter({ type: name, payload }, this.state);
    const action = this.actions.get(name);
    if (!action && !LIFECYCLE_EVENTS.some((event) => event === name)) {
      console.error(`Mistake: the page has no action "${name}". It has ${[...this.actions.keys()].join(', ')}.`);
    }
    return action?.(this, payload);
  };

  /** Observes every later dispatch, also of names that the page has no action for. */
  subscribeAction(observer: Observer): void {
    this.observers.push(observer);
  }
}
