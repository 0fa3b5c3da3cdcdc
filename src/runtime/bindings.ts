import type { HasPath, ValueAt } from './stateTypes';
import type { EventData, Store } from './store';

/** Runs a binding; one that fails shows nothing, and the rest of the page is drawn. */
export function sandbox<T>(componentId: string, read: () => T): T | undefined {
  try {
    return read();
  } catch (error) {
    console.warn('表达式执行错误', componentId, error);
    return undefined;
  }
}

/** The key itself where it is right; else the text that the type check prints. */
type CheckedKey<State, Actions, Key> = Key extends `${string}:${string}:${infer Name}:${infer Path}`
  ? Name extends keyof Actions | ''
    ? Path extends ''
      ? Key
      : HasPath<State, Path> extends true
        ? Key
        : `The state has no path ${Path}`
    : `The store has no action ${Name}`
  : 'A key is a literal of the form component:event:action:path';

type PayloadOf<Actions, Key> = Key extends `${string}:${string}:${infer Name extends keyof Actions & string}:${string}`
  ? Actions[Name] extends (context: never, payload: infer Payload) => unknown
    ? Payload
    : unknown
  : unknown;

type DataFor<Payload> = 'context' extends keyof Payload ? NonNullable<Payload['context']> : EventData;
type DataArgument<Data> = Partial<Data> extends Data ? [data?: Data] : [data: Data];

type ValueFor<State, Key, Payload> = (Key extends `${string}:${string}:${string}:${infer Path}`
  ? Path extends ''
    ? unknown
    : ValueAt<State, Path>
  : unknown) &
  ('data' extends keyof Payload ? Payload['data'] : unknown);

type Callback<Value> = unknown extends Value ? (value?: unknown) => void : (value: Value) => void;

export interface BindEvent<State, Actions> {
  /** Never set. It lets the type check tell that a screen was written for another store. */
  readonly actionNames?: Record<keyof Actions, true>;
  <Key extends string>(
    key: CheckedKey<State, Actions, Key>,
    ...data: NoInfer<DataArgument<DataFor<PayloadOf<Actions, Key>>>>
  ): NoInfer<Callback<ValueFor<State, Key, PayloadOf<Actions, Key>>>>;
}

/**
 * Makes a control's callback from "component:event:action:state path": it fills the path with the event's value
 * first, so that the action, which runs next, finds it there. The first two fields run nothing: they are the control's
 * name in the page designer and what it fires, by which a control here is found there, and the other way round.
 */
export function createBindEvent<State, Actions>(store: Store): BindEvent<State, Actions> {
  const bindEvent = (key: string, context: unknown = {}) => {
    const [, , action, path] = key.split(':');
    return (value?: unknown) => {
      if (path) store.commitAt(`state.${path}`, value as never);
      if (action) runUnawaited(store, action, { context, data: value });
    };
  };
  return bindEvent as BindEvent<State, Actions>;
}

/** For dispatches that nobody waits for: a failure is written to the log and ends there. */
export function runUnawaited(store: Store, action: string, payload: object): void {
  store.dispatch(action, payload).catch((error) => console.warn('事件执行错误', action, error));
}
