import { z } from 'zod';
import type { Accounts } from '../accounts.ts';
import type { SmsCodes } from '../login/smsCodes.ts';
import type { Generic } from '../records/generic.ts';
import type { Caller, Member, Records } from '../records/index.ts';
import type { Settings } from '../settings.ts';
import type { FileStore } from '../uploads/fileStore.ts';

/** What the runner is given with a call. */
export interface CallContext {
  records: Records;
  caller: Caller;
  /** Tells this call from all others. A phone without an answer sends the same call with the same key. */
  key?: string;
  /** Tokens and devices, for the features that log people in and out. */
  accounts: Accounts;
  smsCodes: SmsCodes;
  files: FileStore;
  settings: Settings;
  /** The query fields of the request, whatever its method. */
  query: Record<string, string>;
  /** The address at which the caller has reached the backend, for links that must be whole. */
  root: string;
  /** The current time as a UTC+8 text without a zone letter. */
  now(): string;
}

export interface MethodContext extends CallContext {
  generic: Generic;
}

/** The context of a method that no guest gets into. */
export interface MemberContext extends MethodContext {
  caller: Omit<Caller, 'siteuser' | 'member'> & { siteuser: NonNullable<Caller['siteuser']>; member(): Member };
}

export interface Method {
  audience: 'all' | 'member' | 'staff';
  args: z.ZodObject;
  /** See `doneOnce`. */
  isDoneOnce?: boolean;
  run(args: object, context: MethodContext): unknown;
}

/** A feature's methods by the name that pages call, such as "car_complex_query". */
export type Methods = Record<string, Method>;

const methodFor =
  <Context extends MethodContext>(audience: Method['audience']) =>
  <Shape extends z.ZodRawShape>(args: Shape, run: (args: z.output<z.ZodObject<Shape>>, context: Context) => unknown) =>
    ({ audience, args: z.object(args), run }) as Method;

/**
 * A method gets only the arguments that it names, checked. Its writes are all or nothing: a throw or a refusal undoes
 * them. One that must wait is `async`, writes nothing itself, and answers a function that does.
 */
export const forAll = methodFor<MethodContext>('all');
export const forMembers = methodFor<MemberContext>('member');
export const forStaff = methodFor<MemberContext>('staff');

/** For writes that must not happen twice when a phone has no answer and sends the same call again. */
export const doneOnce = (method: Method): Method => ({ ...method, isDoneOnce: true });
