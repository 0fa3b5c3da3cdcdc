import type { MethodName } from '../../runtime/methodNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { Success } from '../../runtime/refusal';
import { isGranted, whileLoading } from '../common/behaviours';
import { publicUrlOf } from '../common/records/publicUrlOf';

export type Recognised = Success & { resData?: Record<string, unknown> | null };

interface Recognition {
  method: MethodName;
  /** The uploaded picture's key. */
  picture: string;
  /** Sent beside the picture's address. */
  side?: Record<string, string>;
  fallback: string;
}

/** Has the backend read a picture, and answers what it found; null after a refusal or a failure, which is told. */
export async function recognise(vyk: DarurVykProxy, { method, picture, side, fallback }: Recognition) {
  const kwargs = { url: publicUrlOf(picture), ...side };
  const reply = await whileLoading(vyk, () => vyk.app.run<Recognised>(method, kwargs).catch(() => null));
  if (!isGranted(vyk, reply, fallback)) return null;
  const found = reply?.resData ?? {};
  // The values are personal, and stay out of the log.
  console.log('[uploadImage] 识别字段', Object.keys(found));
  return found;
}
