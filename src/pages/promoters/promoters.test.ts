/*
 * Exercises the promoter stores and pure helpers without drawing a page. `openPage` runs a store
 * against prepared replies keyed by backend method, and the tests fire actions by name, then check
 * the state, the messages in `page.said` and the arguments from `page.kwargsOf`. The standing and
 * withdrawal cases start from `common` and override the replies they are about. Some swap a reply
 * halfway to play a backend that recovers.
 */
import { heldReplies, makeRecords, openPage } from '../common/testing';
import { noteOf, payoutOf, payoutTimeOf } from './lists/commission';
import { subUserLevelsStore } from './lists/subUsers.store';
import { applicationStore } from './standing/application.store';
import { centreStore } from './standing/centre.store';
import { invitationStore } from './standing/invitation.store';
import { requestStore } from './withdrawal/request.store';
import { fenOf } from './withdrawal/withdrawal';

const MEMBER = 'qoruser_member_web.get_create_member';
const SETTINGS = 'qorpsp_admin.get_settings';
const SUMMARY = 'qorpsp_user.get_pshop_summary';
const CONFIG = 'get/pagetemplate_web/get_pagetemplate_configs';
const WITHDRAW = 'qorpsp_withdraw_user.apply';

/**
 * The given fields are laid over an account with id 57, the id that the invitation test expects in
 * its share address.
 */
const memberWith = (account: object) => ({
  status: 'success',
  object: { data: { siteuser_id__toone: { id: 57, ...account } } },
});
/**
 * The balance of 10,000 fen less the 3,000 held in `common` leaves 7,000 to withdraw, a sum that
 * the withdrawal cases rely on.
 */
const running = { pshop_open: true, pshop_state: 'open', pshop_money: 10_000 };
const common = { [MEMBER]: memberWith(running), [SETTINGS]: { data: {} }, [SUMMARY]: { hot_money: 3000 } };

// `void` drops the spy, so the hook returns nothing.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

// The first row has the state `open` but lacks `pshop_open`, and so still counts as not applied. A
// state that is not known gives the empty standing.
test.each([
  [{ pshop_state: 'open' }, '未申请'],
  [{ pshop_open: true, pshop_state: 'created' }, '审核中'],
  [{ pshop_open: true, pshop_state: 'deactive' }, '禁用'],
  [{ pshop_open: true, pshop_state: 'other' }, ''],
  [running, '正常运行'],
])('%j stands as "%s", also when a side call fails', async (account, caption) => {
  // The module list fails in each row, so a caption appears only if loading the standing survives
  // that error.
  const replies = { ...common, [MEMBER]: memberWith(account), 'qoruser_base.get_all_qormods': new Error('offline') };
  const page = openPage(centreStore, { replies });
  await page.show();
  expect(page.state.pshopStateDisplay).toBe(caption);
});

test('an application names the last empty field, is sent once at a time, and tells a bare refusal', async () => {
  const fields = ['姓名', '城市'].map((label) => ({ key: label, label, required: true }));
  const settings = { data: { apply_need_pform: true, apply_pform: { fields } } };
  const page = openPage(applicationStore, {
    replies: { ...common, [SETTINGS]: settings, 'qorpsp_user.apply': { status: 'error' } },
  });
  await page.show();
  // Nothing is filled in yet, so both fields are missing and the message names 城市, the later one.
  await page.fire('submitApply');
  page.store.commit('setState', { 'state.formData': { 姓名: '扎西', 城市: '拉萨' } });
  // Two submits at once must give a single failure message, which shows that the second is dropped
  // while the first is running. The refusal carries no text, hence the bare 申请失败.
  await Promise.all([page.fire('submitApply'), page.fire('submitApply')]);
  expect(page.said).toEqual(['提示: 字段 城市 必须填写', '提示: 申请失败']);
});

test('the code is asked for again after a failure', async () => {
  const page = openPage(invitationStore, { replies: { ...common, [CONFIG]: new Error('offline') } });
  await page.show();
  // Without the page configuration there is no picture to save, so the user is asked to wait,
  // although the standing itself has loaded.
  await page.fire('savePhoto');
  expect([page.state.pshopStateDisplay, ...page.said]).toEqual(['正常运行', '提示: 请等待分享图片生成完成']);

  page.replies[CONFIG] = { object: { 'pagetemplate.slug': 'cars' } };
  await page.show();
  // The invitation address is percent-encoded inside the picture's address: decoded, it ends in
  // ?pshop_id=57#/app_cars-pshopsharetarget.
  expect(page.state.shareImage).toMatch(/\.png\?border=10&data=http.*%3Fpshop_id%3D57%23%2Fapp_cars-pshopsharetarget$/);
});

test('a refused other level is told, and counts 0', async () => {
  const replies = {
    'qorpsp_user.get_child_list': { objects: makeRecords(2), meta: { offset: 0, total_count: 2 } },
    'qorpsp_user.get_child_child_list': { status: 'error' },
  };
  // The store starts on the first level, so the two rows come from the granted reply while the
  // second level is refused.
  const page = openPage(subUserLevelsStore, { replies });
  await page.show();
  expect(page.state.tabs.map(({ count }) => count)).toEqual([2, 0]);
  expect([page.state.items.length, ...page.said]).toEqual([2, '提示: 操作错误(action75)']);
});

test('a commission reads sensibly with parts missing', () => {
  // `String` serves as the translator and hands each text back unchanged.
  expect(noteOf({ money_type: 'first' }, String)).toBe('');
  expect(noteOf({ money_type: 'second' }, String)).toBe('下级分销员: 的客户下单：');
  const times = [undefined, null, '1970-01-01T08:00:00', '2024-06-01T10:05:00'];
  expect(times.map((time) => payoutTimeOf({ pshop_confirm_date: time }))).toEqual([
    '',
    '发货后显示',
    '发货后显示',
    '2024-06-01 10:05',
  ]);
  // Joins four answers into one string, which is blank only if each of them is.
  expect(times.map((time) => payoutTimeOf({ state: 'cancel', pshop_confirm_date: time })).join('')).toBe('');
  expect(payoutOf({ pshopwalletitem_id: 1, cancel_pshopwalletitem_id: 2 }).caption).toBe('已取消');
});

describe('a withdrawal', () => {
  // Opens the request page with limits of 150 and 9,000 fen and an earlier request through alipay,
  // whose account details fill the form. The case's own replies are spread last, so they win.
  async function openRequest(replies: object = {}) {
    const data = { withdraw_type: 'wechat', withdraw_types: ['bank', 'alipay'], withdraw_min: 150, withdraw_max: 9000 };
    const last = { object: { data: { withdraw_type: 'alipay', alipay_account: 'old', alipay_name: '扎西' } } };
    const page = openPage(requestStore, {
      replies: {
        ...common,
        [SETTINGS]: { data },
        'qorpsp_withdraw_user.last_record': last,
        [WITHDRAW]: {},
        ...replies,
      },
    });
    await page.show();
    // Fills in fields through the same action an input uses, one `handleChange` per entry.
    const type = (form: Record<string, string>) =>
      Promise.all(
        Object.entries(form).map(([field, value]) => page.fire('handleChange', field, { detail: { value } })),
      );
    return { page, type };
  }

  // Fractions of a fen are cut, not rounded: 1.999 gives 199. The 0.29 row guards against floating
  // point, where 0.29 * 100 falls just short of 29. Text without digits is 0.
  test.each([
    ['0.29', 29],
    ['1.999', 199],
    [' 12.5元', 1250],
    ['.5', 50],
    ['元', 0],
  ])('"%s" is %d fen', (text, fen) => {
    expect(fenOf(text)).toBe(fen);
  });

  // The rows also fix the order of the checks. An empty amount with an empty remark reports the
  // remark, so that comes first. 90.01 is 9,001 fen, over both the maximum of 9,000 and the 7,000
  // available, and reports the maximum. 70.01 is within the maximum but one fen over the balance.
  test.each([
    [{ money: '', remark: '' }, '请填写提现说明'],
    [{ money: '1.49' }, '提现不能小于1.5元'],
    [{ money: '90.01' }, '提现不能超过90元'],
    [{ money: '70.01' }, '提现金额不能大于可提现余额'],
    [{ money: '70', alipay_name: '' }, '请填写支付宝账号和名称'],
  ])('%j is refused', async (form, message) => {
    const { page, type } = await openRequest();
    await type({ remark: '佣金', ...form });
    await page.fire('submit');
    expect([page.said, page.kwargsOf(WITHDRAW)]).toEqual([[`提示: ${message}`], []]);
  });

  // The limits are inclusive. With nothing held, 10,000 fen are available and 90 yuan meets the
  // maximum exactly; with 3,000 held, 70 yuan takes all that is left.
  test.each([
    ['the least', '1.5', 0, 150],
    ['the most', '90', 0, 9000],
    ['all that is not held', '70', 3000, 7000],
  ])('may be %s', async (_name, money, hot_money, fen) => {
    const { page, type } = await openRequest({ [SUMMARY]: { hot_money } });
    await type({ remark: '佣金', money });
    // Submitted twice at once, yet just one request may go out.
    await Promise.all([page.fire('submit'), page.fire('submit')]);
    expect(page.kwargsOf(WITHDRAW)).toMatchObject([{ money: fen }]);
  });

  test('is not sent without the summary, which is asked for again', async () => {
    const { page, type } = await openRequest({ [SUMMARY]: new Error('offline') });
    await type({ remark: '佣金', money: '5' });
    page.replies[SUMMARY] = { hot_money: 0 };
    // This submit finds no summary and sends nothing, but it asks for the summary again, so the
    // next one can go through.
    await page.fire('submit');
    expect(page.kwargsOf(WITHDRAW)).toEqual([]);
    await page.fire('submit');
    expect(page.kwargsOf(WITHDRAW)).toMatchObject([{ money: 500 }]);
  });

  test('keeps what was chosen and typed through a later show, and gives way to the records', async () => {
    const { page, type } = await openRequest();
    expect(page.state.formData).toMatchObject({ withdraw_type: 'alipay', alipay_account: 'old' });
    const form = {
      remark: '佣金',
      alipay_account: 'new',
      account_bank: '雪域银行',
      account_name: '扎西',
      account_number: '62',
    };
    await type({ ...form, money: '70' });
    // The picker reports an index, and 1 comes out as `bank` in the request below.
    await page.fire('handlePickerChange', undefined, { detail: { value: 1 } });
    // Showing the page again must not bring back the old account over the typed one.
    await page.show();
    await page.fire('submit');
    // `alipay_name` was never typed here: it stays from the earlier request, and is sent although
    // the bank was chosen.
    expect(page.kwargsOf(WITHDRAW)).toEqual([{ ...form, money: 7000, withdraw_type: 'bank', alipay_name: '扎西' }]);
    expect(page.opened).toEqual(['qorpsp_withdrawlist replace']);
  });

  test('gives an account that is being typed no holder from an older request', async () => {
    const { page, type } = await openRequest({ 'qorpsp_withdraw_user.last_record': {} });
    // Holds the reply back so that the typing falls between the request and its answer.
    const held = heldReplies();
    page.replies['qorpsp_withdraw_user.last_record'] = held.reply;
    const shown = page.show();
    await type({ alipay_account: 'new' });
    await held.answer(0, { object: { data: { withdraw_type: 'alipay', alipay_account: 'old', alipay_name: '扎西' } } });
    await shown;
    // The old holder's name beside the new account would make a mismatched pair, so the name has
    // to stay empty.
    expect(page.state.formData).toMatchObject({ alipay_account: 'new', alipay_name: '' });
  });
});
