/*
 * Takes a store through application, check, opening and later changes, as the applicant, a guest
 * and staff see it. Each test that needs a store files the application itself, starting from the
 * valid `form` and replacing single fields. `own` fetches the store anew on each call, so it
 * reflects the latest step, with pending changes laid over it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { approveMerchant, refuseMerchant } from './review.ts';
import { merchantCategoryTable, merchantConfigTable, merchantTable, merchantTypeTable } from './tables.ts';

const { records, guest, member, newcomer, staff } = openTestBackend();

const form = {
  name: '新店',
  detail: '北京中路 1 号',
  address: '西藏自治区拉萨市城关区',
  type_uuid: records.find(merchantTypeTable, { is_infoform: true })!.uuid,
  category_uuid: records.find(merchantCategoryTable, {})!.uuid,
  contact_name: '张三',
  contact_mobile: '13800000002',
  delivery_type: 'store',
  image: 'store/store-1.svg',
  license_image: 'licence/sample.svg',
  infoformdata: { brand: '新牌' },
};
const apply = (changes = {}, who = newcomer) =>
  who.attempt('qorstore_web.create', { formData: { ...form, ...changes } });
const own = () => newcomer.run('qorstore_web.get').object;
const switchTo = (state: string) => newcomer.attempt('qorstore_web.change_state', { state }).status;

test('an application is checked again', () => {
  // Each case spoils one field of a valid form, so the message shows which check caught it.
  for (const [changes, message] of [
    [{ name: '名'.repeat(255) }, '请填写商家名称'],
    [{ type_uuid: 'none' }, '请选择店铺类型'],
    [{ category_uuid: 'none' }, '请选择主营类目'],
    [{ delivery_type: 'drone' }, '请选择发货方式'],
    [{ infoformdata: {} }, '品牌名称 必须填写'],
    [{ infoformdata: { brand: { summary: '8.8折' } } }, '参数无效：formData.infoformdata.brand'],
    [{ image: 'specimen/storefront.svg' }, '请上传店铺门脸图'],
    [{ license_image: 'nowhere.png' }, '请上传营业执照'],
  ] as const) {
    assert.equal(apply(changes).message, message);
  }
  // None of the refused attempts may leave a store behind.
  assert.equal(own(), undefined);
  assert.equal(newcomer.run('qorstore_store_admin.get_store_info').object, undefined);
});

test('a store is reviewed, opened, and reviewed again after a change; the applicant decides none of it', () => {
  // The form's schema drops these extra fields, so the store starts with the backend's own values.
  apply({ apply_state: 'success', state: 'open', is_own: true, features: [], siteuser_id: member.siteuserId });
  const { apply_state, state, is_own, features } = own().data;
  assert.deepEqual([apply_state, state, is_own, features], ['tocheck', 'pause', false, ['qorprod']]);
  assert.equal(switchTo('open'), 'error');
  assert.equal(guest.attempt('qorstore_web.detail', { uuid: own().uuid }).status, 'error');

  // A refused application is no longer waiting, so it can't be approved until the owner applies
  // again.
  refuseMerchant(records, own().id, '照片不清晰');
  assert.throws(() => approveMerchant(records, own().id), /不在审核中/);
  apply();
  approveMerchant(records, own().id, { avg_price: 850 });
  // "close" isn't among the states an owner may choose.
  assert.deepEqual(['open', 'close'].map(switchTo), ['success', 'error']);
  // Saved as 850 fen, shown in the panel as 8.5 yuan.
  assert.equal(newcomer.run('qorstore_store_admin.get_store_info').object.data.avg_price, 8.5);
  const shown = guest.run('qorstore_web.detail', { uuid: own().uuid }).object.data;
  assert.deepEqual([shown.state, shown.license_image, shown.infoformdata], ['open', undefined, undefined]);
  staff.run('qorstore_store_admin.update', { id: own().id, data: { state: 'close' } });
  assert.equal(switchTo('open'), 'error');

  // Closing applications stops new stores only: the member is refused, while the newcomer, who has
  // one, can still change it.
  records.update(merchantConfigTable, records.ensure(merchantConfigTable), { is_open_apply: false });
  assert.equal(apply({}, member).message, '暂未开放商家入驻');
  apply({ ...own().data, name: '改名' });
  assert.deepEqual([own().data.name, own().data.apply_state], ['改名', 'tocheck']);
  assert.equal(records.count(merchantTable, { siteuser_id: newcomer.siteuserId }), 1);
});

test('a store that was accepted stays public, as it was, while a change is checked', () => {
  apply();
  approveMerchant(records, own().id);
  switchTo('open');
  const shown = () => guest.run('qorstore_web.detail', { uuid: own().uuid }).object.data;
  const change = () => apply({ contact_mobile: '0891-6300999' });
  change();
  // Guests keep seeing the old number while the new one waits, and the owner can still pause the
  // store.
  assert.deepEqual(
    [shown().contact_mobile, shown().apply_state, switchTo('pause')],
    [form.contact_mobile, undefined, 'success'],
  );
  // The refused number stays in the owner's view, so that the form can be corrected from there.
  refuseMerchant(records, own().id, '号码有误');
  assert.deepEqual([shown().contact_mobile, own().data.contact_mobile], [form.contact_mobile, '0891-6300999']);
  change();
  approveMerchant(records, own().id);
  assert.equal(shown().contact_mobile, '0891-6300999');

  // Unlike a refused change, which leaves an accepted store public, this takes the store itself
  // away from guests.
  staff.run('qorstore_store_admin.update', { id: own().id, formData: { apply_state: 'refuse' } });
  assert.equal(guest.attempt('qorstore_web.detail', { uuid: own().uuid }).status, 'error', 'staff took it off');
});

test('the answers are checked against the questions that they were given to', () => {
  const type = records.get(merchantTypeTable, form.type_uuid)!;
  const infoform = { fields: [{ key: 'area', label: '面积', type: 'text', required: true }] };
  records.update(merchantTypeTable, type, { infoform });
  // The form carries the former questions, which no longer equal those of the type, so it is
  // refused before any answer is looked at.
  assert.match(apply({ infoform: type.data.infoform }).message, /要求已更新/);
  assert.equal(apply({ infoform, infoformdata: { area: '80' } }).status, 'success');
});
