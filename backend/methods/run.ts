import { types } from 'node:util';
import { Generic } from '../records/generic.ts';
import { InputError } from '../records/inputError.ts';
import { present } from '../records/present.ts';
import { isRefusal, loginFirst, notAllowed, Refused } from '../records/refused.ts';
import type { Records } from '../records/store.ts';
import type { Answers } from './answers.ts';
import { genericMethods } from './genericMethods.ts';
import type { CallContext, Method, Methods } from './method.ts';

/** A feature's method takes the place of the generic one of the same name. */
export const allMethods = (methods: Methods, records: Records): Methods =>
  Object.assign({}, ...[...records.tables.values()].map(genericMethods), methods);

function readArguments({ args }: Method, kwargs: unknown): object {
  const read = args.safeParse(kwargs ?? {}, { error: ({ path = [] }) => `参数无效：${path.join('.') || 'kwargs'}` });
  if (!read.success) throw new Refused(read.error.issues[0].message, { message_type: 'invalid_argument' });
  return read.data;
}

type Once = (work: () => unknown, show: (answered: unknown) => unknown) => unknown;

/** Undoes the transaction of a method that has returned a refusal. */
class Undo extends Error {
  result: unknown;
}

function toRefusal(error: unknown, { records, caller }: CallContext): unknown {
  if (error instanceof Undo) return error.result;
  if (error instanceof Refused) return present(error.refusal, records, caller);
  throw error;
}

/** All of `work` or nothing, and its result as the caller may see it. `once` may know that result already. */
function atomically(work: () => unknown, context: CallContext, once?: Once): unknown {
  const { records, caller } = context;
  const show = (answered: unknown) => {
    if (answered instanceof Promise) throw new Error('A method that waits must be an `async` function.');
    return present(answered, records, caller);
  };
  try {
    return records.transaction(() => {
      const result = once ? once(work, show) : show(work());
      if (isRefusal(result)) throw Object.assign(new Undo(), { result });
      return result;
    });
  } catch (error) {
    return toRefusal(error, context);
  }
}

/** Runs a method by the name that pages call. The answer is a promise only for an `async` method. */
export function createRunner(featureMethods: Methods, records: Records, answers: Answers) {
  const methods = allMethods(featureMethods, records);
  return (action: string, kwargs: unknown, context: CallContext): unknown => {
    if (!Object.hasOwn(methods, action)) throw new InputError(`没有方法 ${action}`);
    const method = methods[action];
    const { caller } = context;
    const call = () => {
      if (method.audience !== 'all' && !caller.siteuser) throw loginFirst();
      if (method.audience === 'staff' && !caller.isStaff) throw notAllowed();
      return method.run(readArguments(method, kwargs), { ...context, generic: new Generic(records, caller) });
    };
    const { siteuser } = caller;
    const { key } = context;
    const once: Once | undefined =
      method.isDoneOnce && siteuser && key
        ? (work, show) => answers.once([siteuser.id, key, action, kwargs], work, show)
        : undefined;
    if (!types.isAsyncFunction(method.run)) return atomically(call, context, once);

    // No transaction can stay open while other calls run, so the writes follow in the function that it answers.
    return Promise.try(call).then(
      (result) => atomically(() => (typeof result === 'function' ? result() : result), context, once),
      (error) => toRefusal(error, context),
    );
  };
}
