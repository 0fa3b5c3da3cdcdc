/*
 * Holds the state and actions shared by forms that ask for a reason, a description and pictures. A
 * form's store passes in the method that lists its reasons and gets back actions to spread among
 * its own. `loadReasons` fills the choices and suggests the first, and `fieldsOf` later gathers
 * what is sent beside the reason.
 */
import type { MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { StoreContext } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views';
import { renew } from '../common/behaviours';
import { pictureActions, pictureFields, type PicturesState } from '../common/pictures';
import { listKwargs, listRecords, STAFF_ORDER } from '../common/records';
import { hasName, type Named } from './records';

/** A form of a reason, a description and pictures. */
export interface ReasonFormState extends PicturesState {
  reasons: { key: string; name: string }[];
  activeReasonUUID: string | null;
  loaded: { activeReasonUUID: string | null };
  /** `name` is the description. */
  formData: { name: string };
}

type Context = StoreContext<ReasonFormState>;

export const reasonFormState: ReasonFormState = {
  reasons: [],
  activeReasonUUID: null,
  loaded: { activeReasonUUID: null },
  formData: { name: '' },
  images: [],
};

/** How long the form stays after it was taken, in milliseconds. */
export const PAUSE_BEFORE_BACK = 1000;

/** What is sent beside the reason. */
export const fieldsOf = (state: ReasonFormState) => ({ name: state.formData.name, ...pictureFields(state) });

export const reasonFormActions = (vyk: DarurVykProxy, reasonsMethod: MethodName) => ({
  ...pictureActions(vyk),

  async loadReasons(context: Context) {
    const records = await listRecords<Named>(vyk, reasonsMethod, listKwargs({ limit: 100, order_by: STAFF_ORDER }));
    const reasons = records.filter(hasName).map(({ uuid, data }) => ({ key: uuid, name: data.name ?? '' }));
    context.commit('setState', { 'state.reasons': reasons });
    // Goes through `renew` because a plain commit would replace the user's own choice at every
    // load. An empty list suggests null.
    renew(context, { activeReasonUUID: reasons[0]?.key ?? null });
  },

  // A missing value becomes `''`, so the description stays a string; a single space is truthy and
  // is kept.
  onDescriptionChange: ({ commit }: Context, { data }: { data: InputEvent }) =>
    commit('setState', { 'state.formData.name': data.detail.value || '' }),
});
