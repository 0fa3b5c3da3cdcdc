import { isDeepStrictEqual } from 'node:util';
import { z } from 'zod';
import { forMembers } from '../../methods/index.ts';
import { formAnswers } from '../../methods/formAnswers.ts';
import { requiredText } from '../../methods/requiredText.ts';
import { Refused } from '../../records/index.ts';
import { isStoredPicture } from '../../uploads/isStoredPicture.ts';
import { merchantCategoryTable, merchantConfigTable, merchantTable, merchantTypeTable } from './tables.ts';

const optional = z.string().max(2000, '内容过长').nullish();

/** What the form edits. Whatever else a page sends along is dropped. */
const formData = z.object({
  name: requiredText('请填写商家名称'),
  detail: requiredText('请填写详细地址'),
  address: requiredText('请选择所在地区'),
  type_uuid: requiredText('请选择店铺类型'),
  contact_name: requiredText('请填写联系人'),
  category_uuid: requiredText('请选择主营类目'),
  delivery_type: z.enum(['platform', 'store'], '请选择发货方式'),
  contact_mobile: requiredText('请填写联系人手机号'),
  image: requiredText('请上传店铺门脸图'),
  license_image: requiredText('请上传营业执照'),
  description: optional,
  adcode: optional,
  province: optional,
  city: optional,
  district: optional,
  /** The questions that the answers are to. */
  infoform: z.looseObject({ fields: z.array(z.unknown()).optional() }).nullish(),
  infoformdata: formAnswers.default({}),
});

/**
 * Makes the caller's one store, or changes it. Either way it is under review afterwards; one that is public already
 * stays as it is until then.
 */
export const apply = forMembers({ formData }, ({ formData: form }, { records, caller }) => {
  const siteuser_id = caller.siteuser.id;
  const store = records.find(merchantTable, { siteuser_id });
  if (!store && !records.ensure(merchantConfigTable).data.is_open_apply) throw new Refused('暂未开放商家入驻');

  const type = records.get(merchantTypeTable, form.type_uuid);
  if (!type) throw new Refused('请选择店铺类型');
  // A store may stay in a category that is no longer offered.
  const keepsCategory = store?.data.category_uuid === form.category_uuid;
  if (!keepsCategory && !records.find(merchantCategoryTable, { uuid: form.category_uuid, is_onsale: true })) {
    throw new Refused('请选择主营类目');
  }
  const infoform = type.data.is_infoform ? type.data.infoform : {};
  if (form.infoform && !isDeepStrictEqual(form.infoform.fields ?? [], infoform.fields ?? []))
    throw new Refused('店铺类型的资料要求已更新，请补充后重新提交');
  const unanswered = infoform.fields?.findLast(({ key, required }) => required && !form.infoformdata[key]);
  if (unanswered) throw new Refused(`${unanswered.label} 必须填写`);

  const isPicture = (key: string) => !key.startsWith('specimen/') && isStoredPicture(records, key);
  if (!isPicture(form.image)) throw new Refused('请上传店铺门脸图');
  if (!isPicture(form.license_image)) throw new Refused('请上传营业执照');

  const data = { ...form, infoform };
  const review = { apply_state: 'tocheck', refuse_reason: '' } as const;
  if (!store) records.create(merchantTable, { ...data, ...review, siteuser_id, features: ['qorprod'] });
  else records.update(merchantTable, store, { ...(store.data.accepted ? { change: data } : data), ...review });
  return { status: 'success' };
});
