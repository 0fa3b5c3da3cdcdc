import type { DarurVykProxy } from '../../runtime/proxy';
import type { Success } from '../../runtime/refusal';
import { write } from '../common/behaviours';
import { publicUrlOf } from '../common/records/publicUrlOf';

export type Recognised = Success & { resData?: Record<string, unknown> | null };

interface Recognition {
  method: string;
  /** The uploaded picture's key. */
  picture: string;
  /** Sent beside the picture's address. */
  side?: Record<string, string>;
  fallback: string;
}

/** Has the backend read a picture, and answers what it found; null after a refusal, which is told. */
export async function recognise(vyk: DarurVykProxy, { method, picture, side, fallback }: Recognition) {
  const reply = await write<Recognised>(vyk, {
    loading: {},
    send: () => vyk.app.run(method, { url: publicUrlOf(picture), ...side }),
    fallback,
  });
  if (!reply) return null;
  const found = reply.resData ?? {};
  // The values are personal, and stay out of the log.
  console.log('[uploadImage] 识别字段', Object.keys(found));
  return found;
}
