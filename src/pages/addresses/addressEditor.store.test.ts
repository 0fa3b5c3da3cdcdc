/*
 * Exercises the address editor's store against canned replies, starting from one stored address.
 * It covers a page that opens although a side request fails, the order of the checks before a
 * save, a doubled tap on save, and the recognition of pasted text. Those cases use the store's
 * real delays, so the awaited actions take that long.
 */
import { openPage } from '../common/testing';
import { addressEditorStore } from './addressEditor.store';

/**
 * Complete enough to be saved, so each refused case can break just the fields that it is about.
 */
const stored = {
  name: '卓玛',
  detail: '北京中路12号',
  mobile: '13912345678',
  address: '西藏自治区拉萨市城关区',
  sex: 'female',
};
const offline = () => Promise.reject(new Error('offline'));

async function openEditor(changes = {}) {
  const page = openPage(addressEditorStore, {
    query: { addressbook_uuid: 'home' },
    replies: {
      'qoraddress_address_web.list': { objects: [{ id: 7, uuid: 'home', data: { ...stored, ...changes } }] },
      'qoruser_base.get_all_qormods': offline,
      'qoraddress_address_web.update': {},
      'qorbaidu_nlp.address_identify': { object: { city: '北京市', county_code: '110101' } },
    },
  });
  await page.show();
  return page;
}

test('a failed recognition check hides only the paste box', async () => {
  expect((await openEditor()).state).toMatchObject({ ready: true, showPasteText: false, formData: stored });
});

// The first three cases break two fields each, and the message must be that of the earlier check.
// The prefix 142 is not among those accepted, so '14212345678' is refused although it has eleven
// digits.
test.each([
  [{ name: '', detail: '' }, '请填写联系人姓名'],
  [{ detail: '', mobile: '' }, '请填写详细地址'],
  [{ mobile: '14212345678', address: '' }, '请填写正确的手机号'],
  [{ address: '' }, '请选择地区'],
])('%j is not saved', async (changes, message) => {
  const page = await openEditor(changes);
  await page.fire('save');
  expect(page.said).toEqual([`提示: ${message}`]);
  expect(page.kwargsOf('qoraddress_address_web.update')).toEqual([]);
});

test('two taps save once, with the picked region and the fields that the form does not show', async () => {
  const page = await openEditor();
  const region = { address: '上海市松江区', adcode: '310117' };
  await page.fire('selectPosition', undefined, region);
  // Both taps start before the first save has ended, so the second has to be dropped.
  await Promise.all([page.fire('save'), page.fire('save')]);
  expect(page.kwargsOf('qoraddress_address_web.update')).toEqual([{ id: 7, formData: { ...stored, ...region } }]);
  expect(page.opened).toEqual(['back']);
});

test('of quick changes only the last is recognised', async () => {
  const page = await openEditor();
  // The second change comes within the 500 ms that the first one waits, so '北京' is never sent.
  await Promise.all(
    ['北京', '北京东城区'].map((value) => page.fire('handleTextChange', undefined, { detail: { value } })),
  );
  expect(page.kwargsOf('qorbaidu_nlp.address_identify')).toEqual([{ text: '北京东城区' }]);
  expect(page.state).toMatchObject({
    text: '',
    formData: { address: '北京市 市辖区 东城区' },
    adBindValue: { summary: '北京市东城区' },
    showAdcodeEdit: true,
  });
});
