import type { MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { Success } from '../../runtime/refusal';
import type { BoundEvent, StoreContext } from '../../runtime/store';
import { isGranted, whileLoading } from '../common/behaviours';
import { publicUrlOf } from '../common/records/publicUrlOf';
import { handleChange, type FormState, type Typed } from './handleChange';

type Fields = Record<string, unknown>;

export type Recognised = Success & { resData?: Fields | null };

interface Reading {
  method: MethodName;
  /** The uploaded picture's key. */
  picture: string;
  /** Sent beside the picture's address. */
  side?: Record<string, string>;
  fallback: string;
  /** A picture that was replaced meanwhile is neither taken nor told of. */
  isShown: () => boolean;
  /** Makes the form's fields of what was found. */
  toFields: (found: Fields) => Fields;
}

const isTold = ([, value]: [string, unknown]) => value !== null && value !== undefined && value !== '';

/**
 * Fills a form with what the backend reads in its pictures, each by itself. What a picture does not tell stays, and so
 * does what the user has typed since it was picked, however long it was on its way.
 */
export function createPictureReader(vyk: DarurVykProxy) {
  let moment = 0;
  const typedAt: Record<string, number> = {};
  const pickedAt: Record<string, number> = {};

  return {
    handleChange(context: StoreContext<FormState>, typed: Typed) {
      typedAt[typed.context.eventData] = ++moment;
      handleChange(context, typed);
    },

    handlePick(_context: unknown, { context: { eventData: place } }: BoundEvent<{ eventData: string }>) {
      pickedAt[place] = ++moment;
    },

    async read({ state, commit }: StoreContext<FormState>, place: string, reading: Reading): Promise<void> {
      const { method, picture, side, fallback, isShown, toFields } = reading;
      const since = pickedAt[place];
      const kwargs = { url: publicUrlOf(picture), ...side };
      const reply = await whileLoading(vyk, () => vyk.app.run<Recognised>(method, kwargs).catch(() => null));
      if (!isShown() || !isGranted(vyk, reply, fallback)) return;
      const found = reply?.resData ?? {};
      // The values are personal, and stay out of the log.
      console.log('[uploadImage] 识别字段', Object.keys(found));
      const fields = Object.entries(toFields(found)).filter(([name]) => !(typedAt[name] > since));
      commit('setState', { 'state.formData': { ...state.formData, ...Object.fromEntries(fields.filter(isTold)) } });
    },
  };
}
