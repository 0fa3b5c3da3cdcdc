/*
 * Runs the form for a new sale request. A load finds the member, copies their contact data into
 * the form and then looks for the car on offer. Sending writes the uuids of both into the form,
 * checks it, creates the request and after that a lead for the same car. The search comes from
 * `ownCarActions`, the photo check and the sending from the helpers that the sale forms share.
 */
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { fillIn, isFilled, onceUploaded, pageLoad, passesChecks, together } from '../common/behaviours';
import { contactOf } from '../common/records';
import { ownCarActions, type OwnCarState } from './ownCar';
import {
  blankRequest,
  handleRemarkChange,
  passesPhotoCheck,
  saleFormState,
  submitRequest,
  type SaleFormState,
} from './saleForm';

interface NewRequestState extends SaleFormState, OwnCarState {}

const initialState: NewRequestState = {
  ...saleFormState(blankRequest({ account_bank: '', account_name: '', account_number: '' })),
  member: null,
  myCar: null,
};

export function newRequestStore(vyk: PageProxy<'page3'>) {
  const ownCar = ownCarActions(vyk);

  return defineStore(initialState, {
    ...pageLoad<NewRequestState, '获取登录用户信息' | '查询我的车辆'>(vyk, {
      flag: 'isReady',
      // The order counts: the lookup of the car reads `state.member` and sets no car while there
      // is no member.
      async load({ dispatch }) {
        await dispatch('获取登录用户信息');
        await dispatch('查询我的车辆');
      },
    }),

    async 获取登录用户信息(context) {
      const isMember = await ownCar.获取登录用户信息(context);
      // The shared action has committed the member by now, so the state can be read for the
      // contact data.
      if (isMember) fillIn(context, contactOf(context.state.member));
      return isMember;
    },

    查询我的车辆: ownCar.查询我的车辆,
    handleRemarkChange,

    提交车辆: onceUploaded(vyk, async ({ state, commit }: StoreContext<NewRequestState>) => {
      const { member, myCar } = state;
      if (!member || !myCar) return vyk.showToast({ title: '请选择车辆', duration: 1500 });
      commit('setState', { 'state.formData.user_vehicle_uuid': myCar.uuid, 'state.formData.member_uuid': member.uuid });
      // Taken only after the commit, so that the form that is checked and sent holds the two
      // uuids.
      const { formData } = state;
      // `&&` skips the other checks when there is no photo, so the user gets one message at a
      // time.
      const isComplete =
        passesPhotoCheck(vyk, formData) &&
        passesChecks(vyk, [
          [isFilled(formData.account_bank), '请填写开户银行'],
          [isFilled(formData.account_name), '请填写银行户名'],
          [isFilled(formData.account_number), '请填写银行卡号'],
        ]);
      if (!isComplete) return;
      // The request stands, whatever becomes of its lead.
      const lead = { customer_uuid: member.uuid, user_vehicle_uuid: myCar.uuid, source: 'key_3' };
      await submitRequest(
        vyk,
        () => vyk.app.run('sale_car_admin.create', { formData }),
        () => together(vyk.app.run('clue_track_admin.create', { formData: lead })),
      );
    }),

    // `pageName` tells the list of cars to hand the chosen one back to this form.
    topage: (_context, { context: { eventData: page } }: BoundEvent<{ eventData: 'my_car' }>) =>
      vyk.app.goToPappUrl(page, { pageName: 'page3' }, { redirectTo: false }),

    gotoHome: () => vyk.goToHref('Root'),
  });
}
