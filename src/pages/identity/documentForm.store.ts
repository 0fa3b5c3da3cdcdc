/*
 * Builds the store of a form that is filled from pictures of a document's two sides. The kind
 * fixes the method, the key under which the side is sent and the rows; the proxy comes in a second
 * call, so that each store gets a picture reader with its own record of what was typed and picked.
 * An upload is matched to its side, read by that reader and merged into formData.
 */
import type { PageProps } from '../../runtime/definePage';
import type { MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import type { FormState } from './handleChange';
import { createPictureReader } from './pictureReader';

/** What the forms of the documents differ in. */
export interface DocumentKind {
  title: string;
  method: MethodName;
  sideKey: string;
  /** Begins the keys of its two sample pictures. */
  specimen: string;
  rows: [field: string, label: string, control?: 'date'][];
}

interface DocumentState extends FormState {
  front_image: string;
  back_image: string;
}

const sides = {
  front_image: { side: 'front', fallback: '操作错误(action16)' },
  back_image: { side: 'back', fallback: '操作错误(action24)' },
};

type Upload = BoundEvent<{ eventData: keyof typeof sides }, string>;

/**
 * Cuts the value of a key that contains "_date" to ten characters: "2029-05-20T00:00:00" becomes
 * "2029-05-20", while the number 7 stays 7.
 */
const withoutTimes = (found: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(found).map(([name, value]) => [
      name,
      name.includes('_date') && typeof value === 'string' ? value.slice(0, 10) : value,
    ]),
  );

export const documentFormStore =
  ({ method, sideKey, specimen, rows }: DocumentKind) =>
  (vyk: DarurVykProxy) => {
    const initialState: DocumentState = {
      front_image: `${specimen}-front.svg`,
      back_image: `${specimen}-back.svg`,
      formData: Object.fromEntries(rows.map(([field]) => [field, ''])),
    };
    // Only handleChange and handlePick become actions; read needs more than an event brings, so
    // uploadImage calls it.
    const { read, ...actions } = createPictureReader(vyk);
    return defineStore(initialState, {
      ...actions,
      uploadImage(context: StoreContext<DocumentState>, { context: { eventData: place }, data: picture }: Upload) {
        const { side, fallback } = sides[place];
        return read(context, place, {
          method,
          picture,
          side: { [sideKey]: side },
          fallback,
          // Compared when the reply is in, so it must stay a function; a value taken here would be
          // too early.
          isShown: () => context.state[place] === picture,
          toFields: withoutTimes,
        });
      },
    });
  };

export type DocumentFormProps = PageProps<ReturnType<typeof documentFormStore>>;
