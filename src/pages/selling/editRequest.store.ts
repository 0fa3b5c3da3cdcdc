/*
 * Loads one stored sale request into the form and sends it back as an update. myCar keeps the
 * record, whose id the update needs, while formData holds what the user changes.
 */
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { existing, newestOnly, onceUploaded, pageLoad, renew, wait } from '../common/behaviours';
import type { Sale, SaleData } from '../common/cars/saleRecords';
import { findRecord } from '../common/records';
import {
  blankRequest,
  handleRemarkChange,
  passesPhotoCheck,
  saleFormState,
  submitRequest,
  type SaleFormState,
} from './saleForm';

declare global {
  interface RouteParams {
    edit_order: { uuid: string };
  }
}

interface EditRequestState extends SaleFormState {
  /** The request as it is stored. */
  myCar: Sale | null;
}

type Context = StoreContext<EditRequestState>;

const initialState: EditRequestState = { ...saleFormState(blankRequest()), myCar: null };

export const editRequestStore = (vyk: PageProxy<'edit_order'>) =>
  defineStore(initialState, {
    ...pageLoad<EditRequestState, '查询我的车辆'>(vyk, {
      flag: 'isReady',
      load: ({ dispatch }) => dispatch('查询我的车辆'),
    }),

    查询我的车辆: newestOnly(async (context: Context) => {
      const { uuid } = vyk.query;
      // With an empty uuid no lookup is made, and `existing` gets that empty value in place of a
      // record.
      const request = existing(uuid && (await findRecord<SaleData>(vyk, 'sale_car_admin.list', { uuid })));
      context.commit('setState', { 'state.myCar': request });
      renew(context, { formData: request.data });
    }),

    handleRemarkChange,

    提交车辆: onceUploaded(vyk, async ({ state, commit }: Context) => {
      // Comes before the commit, so a failed photo check leaves the status as it was.
      if (!passesPhotoCheck(vyk, state.formData)) return;
      // Committed before formData is read for sending, so the update carries 'key_0' whatever
      // status was stored.
      commit('setState', { 'state.formData.sale_car_status': 'key_0' });
      const { myCar, formData } = state;
      // Without a loaded request there is no id to update.
      if (!myCar) return vyk.showToast({ title: '加载错误', duration: 1500 });
      const send = () => vyk.app.run('sale_car_admin.update', { id: myCar.id, formData });
      await submitRequest(vyk, send, () => wait(1000));
    }),
  });
