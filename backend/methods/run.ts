import { createGeneric } from '../records/generic.ts';
import { InputError } from '../records/inputError.ts';
import type { RecordStore } from '../records/store.ts';
import type { MethodContext, Methods } from './method.ts';

/** Finds a method by its whole name first, so that a feature can take over what the engine would answer. */
export function createRunner(methods: Methods, store: RecordStore) {
  const findOperation = createGeneric(store);
  return async (action: string, kwargs: unknown, context: MethodContext): Promise<unknown> => {
    const method = Object.hasOwn(methods, action) ? methods[action] : findOperation(action);
    if (!method) throw new InputError(`没有方法 ${action}`);
    return method(kwargs ?? {}, context);
  };
}
