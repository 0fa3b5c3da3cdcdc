/*
 * Drives the stores of the identity pages through openPage, with replies set by method name, and
 * checks the state, the messages and the arguments sent. Where replies overlap, heldReplies keeps
 * the requests open, and a test answers them by index in the order it chooses. The cases cover the
 * order of the checks, late or refused replies, repeated shows and the return of a verified
 * member.
 */
import { createBindEvent } from '../../runtime/bindings';
import type { Store } from '../../runtime/store';
import { heldReplies, openPage } from '../common/testing';
import { businessStore } from './business.store';
import { documentFormStore } from './documentForm.store';
import { realNameStore } from './realName.store';

const MEMBER = 'qoruser_member_web.get_create_member';
const CONFIG = 'qorbaidu_qorconf.get';
const READ = 'qorbaidu_ocr.idcard';

const typed = (value: string) => ({ detail: { value } });

test('the checks go in their own order, only the kind is sent, and a page of a gateway is no yes', async () => {
  const page = openPage(realNameStore, {
    replies: {
      [CONFIG]: { data: { pnvs_type: 'mobile_idcard' } },
      'qorbaidu_pnvs.mobile_idcard': () => '<html>',
    },
  });
  await page.show();
  // Each round fills one field and submits. This kind does not check the name, so round one stops
  // at idNum, round two at mobile, and only round three sends, to be answered with a text that
  // counts as a failure.
  for (const [field, value] of [
    ['name', '张三'],
    ['idNum', '11010519491231002x'],
    ['mobile', '13800000002'],
  ]) {
    await page.fire('handleChange', field, typed(value));
    await page.fire('identify');
  }
  expect(page.said).toEqual(['提示: 请输入身份证号', '提示: 请输入手机号', '提示: 操作错误(action25)']);
  // One entry means one request: the two stopped rounds sent nothing, and the name was left out of
  // the third.
  expect(page.kwargsOf('qorbaidu_pnvs.mobile_idcard')).toEqual([
    { idNum: '11010519491231002x', mobile: '13800000002' },
  ]);
});

/** A picture arrives: the place shows it, and it is read. */
const arrive = ({ store }: { store: object }, path: string, key: string) =>
  createBindEvent<any, any>(store as Store)(`Upload:input:uploadImage:${path}`, { eventData: path.split('.').pop() })(
    key,
  );

test('both sides are read side by side, and keep each other’s fields and what was typed since they were picked', async () => {
  const held = heldReplies();
  const store = documentFormStore({ title: '', method: READ, sideKey: 'side', specimen: '', rows: [['name', '']] });
  const page = openPage(store, { replies: { [READ]: held.reply } });
  // The reader numbers these four events 1 to 4: nation typed at 1, front picked at 2, back picked
  // at 3, name typed at 4. Their order decides what the replies may overwrite.
  await page.fire('handleChange', 'nation', typed('汉'));
  await page.fire('handlePick', 'front_image');
  await page.fire('handlePick', 'back_image');
  await page.fire('handleChange', 'name', typed('张三'));
  arrive(page, 'front_image', 'a.png');
  arrive(page, 'back_image', 'b.png');
  // The back answers first, although it was asked second. Its empty name is dropped, its date
  // loses the time, and the number 7 passes unchanged.
  await held.answer(1, { resData: { name: '', end_date: '2029-05-20T00:00:00', start_date: 7 } });
  // The name typed at 4 is later than the front's pick at 2, so 李四 is ignored; nation was typed at
  // 1, so 藏 replaces 汉. The null end_date leaves the back's date in place.
  await held.answer(0, { resData: { name: '李四', nation: '藏', end_date: null } });
  expect(page.kwargsOf(READ)).toEqual([
    { url: expect.stringMatching(/\/a\.png$/), side: 'front' },
    { url: expect.stringMatching(/\/b\.png$/), side: 'back' },
  ]);
  expect(page.state.formData).toEqual({ name: '张三', nation: '藏', end_date: '2029-05-20', start_date: 7 });
});

test.each<[string, object]>([
  ['read', { resData: { unit_name: '旧公司' } }],
  ['refused', { status: 'error' }],
])('the newest licence shows and fills the form, although an older one is %s later', async (_how, older) => {
  const held = heldReplies();
  const page = openPage(businessStore, { replies: { 'qorbaidu_ocr.business_license': held.reply } });
  await page.fire('handleChange', 'legalperson', typed('张三'));
  await page.fire('handlePick', 'business_license_image');
  // Both pictures arrive before any reply, so request 0 belongs to a picture that is no longer
  // shown.
  for (const key of ['first.png', 'second.png']) arrive(page, 'formData.business_license_image', key);
  await held.answer(1, { resData: { unit_name: '公司' } });
  await held.answer(0, older);
  // The late refusal must stay silent too, not just leave the fields alone.
  expect(page.said).toEqual([]);
  expect(page.state.formData).toEqual({
    business_license_image: 'second.png',
    companyname: '公司',
    legalperson: '张三',
    creditno: '',
  });
});

test('a form that shows stays when a later load brings no member', async () => {
  const page = openPage(businessStore, { replies: { [MEMBER]: { status: 'success', object: { id: 1, data: {} } } } });
  await page.show();
  // Changes the reply between two shows: the first brings the member, the second is refused and
  // must not clear it.
  page.replies[MEMBER] = { status: 'error' };
  await page.show();
  expect(page.state.member).toMatchObject({ id: 1 });
});

describe('with the clock', () => {
  // void makes the hook return undefined, as Jest expects a hook to return nothing or a promise.
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  test('a verified member is sent back, also when the configuration fails', async () => {
    const object = { id: 1, data: { qorbaidu_is_identify: true } };
    const page = openPage(realNameStore, {
      replies: { [MEMBER]: { status: 'success', object }, [CONFIG]: new Error('offline') },
    });
    // The step back comes 1000 ms after the message, so the clock has to move while the show is
    // under way.
    await Promise.all([page.show(), jest.advanceTimersByTimeAsync(1000)]);
    // The member stays null because a verified one is never committed, so the form does not appear
    // before the page is left.
    expect([page.said, page.opened, page.state.member]).toEqual([['您已实名认证'], ['back'], null]);
  });
});

test('a refused configuration fails the load, and leaves no form without rows', async () => {
  const page = openPage(realNameStore, { replies: { [CONFIG]: { status: 'error' } } });
  await page.show();
  expect(page.state).toMatchObject({ ready: false, hasFailed: true });
});
