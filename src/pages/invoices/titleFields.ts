/*
 * Lists the types and fields of an invoice title and derives the rest from them: the literal
 * types, the empty form and the actions that edit it. A row added to `titleRows` thereby extends
 * `TitleField` and the default form too.
 */
import type { BoundEvent, StoreContext } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views';
import type { TitleData } from '../common/invoices/title';
import { resourceUriOf } from '../common/records';

export const piaochoices = [
  { id: 'person', name: '个人' },
  { id: 'unit', name: '单位' },
] as const;

export const titleRows = [
  { field: 'name', caption: '发票抬头', placeholder: '填写发票抬头', type: 'text' },
  { field: 'code', caption: '单位税号', placeholder: '填写纳税人识别号', type: 'text' },
  { field: 'address', caption: '单位地址', placeholder: '填写单位地址', type: 'text' },
  { field: 'mobile', caption: '电话号码', placeholder: '填写电话号码', type: 'phone' },
  { field: 'bank', caption: '开户银行', placeholder: '填写开户银行', type: 'text' },
  { field: 'account', caption: '银行账户', placeholder: '填写银行账户', type: 'number' },
  { field: 'email', caption: '接收邮箱', placeholder: '填写接收邮箱', type: 'text' },
] as const;

/**
 * These unions rely on `as const` in the lists above; without it both would widen to `string`.
 */
export type TitleField = (typeof titleRows)[number]['field'];
export type TitleType = (typeof piaochoices)[number]['id'];

/**
 * `fromEntries` gives each field of `titleRows` an empty string, so none starts out undefined.
 */
export const defaultFormData: TitleData = {
  type: 'person',
  siteuser_id: null,
  _resource_uri: resourceUriOf('receipt'),
  ...Object.fromEntries(titleRows.map(({ field }) => [field, ''])),
};

type Context = StoreContext<{ formData: TitleData }>;

/** The actions behind `TitleForm`. A change of type hides a unit's fields, and keeps their values. */
export const titleFormActions = {
  handleChange({ commitAt }: Context, { context, data }: BoundEvent<{ eventData: TitleField }, InputEvent>) {
    // The field name completes the path: `code` writes the input to `state.formData.code`, just as
    // it was typed.
    commitAt(`state.formData.${context.eventData}`, data.detail.value);
  },
  toggleHeaderType({ commit }: Context, { context }: BoundEvent<{ eventData: TitleType }>) {
    commit('setState', { 'state.formData.type': context.eventData });
  },
};
