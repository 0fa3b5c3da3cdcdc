import type { Translate } from '../../net/translations';
import type { BindEvent } from '../../runtime/bindings';
import type { Pm } from '../../runtime/scale';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { Refusal, Success } from '../../runtime/refusal';
import type { StoreContext } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views/ZorbelcInput';
import { loadState, write, type LoadState } from '../common/behaviours';
import { photoFields, type SaleData } from '../common/cars/saleRecords';
import { resourceUriOf } from '../common/records';

// What the form of a new sale request and that of a stored one have in common.

export interface SaleFormState extends LoadState {
  isReady: boolean;
  formData: SaleData;
  loaded: { formData: SaleData };
}

export const blankRequest = (account: SaleData = {}): SaleData => ({
  car_info_uuid: null,
  user_vehicle_uuid: null,
  member_uuid: null,
  sale_car_status: 'key_0',
  quality_service: true,
  company_intervene: true,
  ...Object.fromEntries(photoFields.map((field) => [field, ''])),
  name: '',
  mobile: '',
  remark: '',
  ...account,
  _resource_uri: resourceUriOf('sale_car'),
});

export const saleFormState = (formData: SaleData): SaleFormState => ({
  ...loadState,
  isReady: false,
  formData,
  loaded: { formData },
});

export const handleRemarkChange = (
  { commit }: StoreContext<SaleFormState>,
  { data }: { data: Pick<InputEvent, 'detail'> },
) => commit('setState', { 'state.formData.remark': data.detail.value || '' });

/** Answers whether there is a photo; if not, the user is asked for one. */
export function passesPhotoCheck(vyk: DarurVykProxy, form: SaleData): boolean {
  const hasPhoto = photoFields.some((field) => form[field]);
  if (!hasPhoto) vyk.showToast({ title: '请上传至少一张车辆照片', duration: 1500 });
  return hasPhoto;
}

/** Sends the request, tells of it and, once `next` has ended, opens the garage. */
export const submitRequest = (
  vyk: DarurVykProxy,
  send: () => Promise<Success | Refusal>,
  next: () => Promise<unknown>,
) =>
  write(vyk, {
    send,
    fallback: '操作错误(action36)',
    success: '提交成功',
    async next() {
      await next();
      vyk.app.goToPappUrl('order_list', {}, { redirectTo: false });
    },
  });

type SaleFormActions = Record<'retry' | '提交车辆', () => unknown> & { handleRemarkChange: typeof handleRemarkChange };

/** What the screen needs of either store. */
export interface SaleFormProps {
  state: SaleFormState;
  on: BindEvent<SaleFormState, SaleFormActions>;
  t: Translate;
  pm: Pm;
}
