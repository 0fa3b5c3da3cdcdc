/*
 * Tests the stores of the contract pages without rendering them. Each test opens a page on canned
 * replies, fires actions by name and then checks the requests sent, the pages opened and the
 * messages shown. The start form has its own helper, because it needs a member, a company and a
 * template before it can submit.
 */
import { makeRecords, openPage, pagesOf } from '../common/testing';
import { contractListStore } from './contractList';
import { startContractStore } from './startContract.store';
import { templateListStore } from './templateList';

const SUBMIT = 'qorsigned_contract_web.submit';
/**
 * The mobile is left untyped so that a test can also pass a number instead of a string.
 */
const company = (mobile: unknown) => ({ 'global_config_admin.creat': { data: { name: '公司', mobile } } });

/**
 * The given replies are spread last and so replace the defaults of the same name. The page has
 * been shown once, with its loading awaited, when this returns.
 */
async function openStartForm(replies: Record<string, object> = {}, isLoggedIn = true) {
  const page = openPage(startContractStore, {
    isLoggedIn,
    query: { uuid: 'template', car_uuid: 'car' },
    replies: {
      ...company('13800000100'),
      'qoruser_member_web.get_create_member': {
        object: { uuid: 'member', data: { siteuser_id__toone: { nickname: '卓玛', mobile: '13900000001' } } },
      },
      'qorsigned_contract_temple_web.detail': { object: { data: { name: '买卖合同', attachment_type: 'user' } } },
      [SUBMIT]: { object: { uuid: 'contract' } },
      ...replies,
    },
  });
  await page.show();
  return page;
}

// The login page opens and no request at all goes out, not even for the company.
test('a guest is asked to log in before anything is loaded', async () => {
  const page = await openStartForm({}, false);
  expect([page.opened, page.calls]).toEqual([['feature-login'], []]);
});

// The second show loads the template again, whose name 买卖合同 would otherwise replace the typed
// title. Both taps are fired before either is awaited; a single set of arguments shows that the
// second was dropped while the first ran.
test('what was typed outlasts a later show, and two taps start one contract', async () => {
  const page = await openStartForm();
  page.store.commit('setState', { 'state.formData.name': '我的合同' });
  await page.show();
  await Promise.all([page.fire('createcontact'), page.fire('createcontact')]);
  expect(page.kwargsOf(SUBMIT)).toEqual([
    {
      uuid: 'template',
      car_info_uuid: 'car',
      title: '我的合同',
      name: '公司',
      mobile: '13800000100',
      initname: '卓玛',
      initmobile: '13900000001',
    },
  ]);
  expect(page.opened).toEqual(['qorsigned_contractwrite uuid=contract']);
});

// The first case differs from the default company only in type: the same digits as a number fail
// the check. In the others the request is sent, but no contract uuid comes back; only a reply with
// a message of its own replaces the general text.
test.each([
  [company(13800000100), '请填写正确的签署方电话！'],
  [{ [SUBMIT]: { status: 'error', message: '车辆不存在' } }, '车辆不存在'],
  [{ [SUBMIT]: { status: 'success' } }, '操作错误！'],
  [{ [SUBMIT]: () => 'ok' }, '操作错误！'],
])('without a new contract nothing opens (%#)', async (replies, message) => {
  const page = await openStartForm(replies);
  await page.fire('createcontact');
  expect([page.said, page.opened]).toEqual([[`提示: ${message}`], []]);
});

// The query's id is passed on as siteuser_id. In the second case both car parameters are left out
// entirely rather than sent empty.
test.each([
  [{ car_uuid: 'car', id: '7' }, 'uuid=template&car_uuid=car&siteuser_id=7'],
  [{}, 'uuid=template'],
])('a template hands on only the parameters that came (%#)', async (query, params) => {
  const page = openPage(templateListStore, { query });
  await page.fire('clickItem', { uuid: 'template', data: {} });
  expect(page.opened).toEqual([`qorsigned_contractsubmit ${params}`]);
});

// The filter is set before the first load, so it would appear in the arguments if it were sent.
test("a car's contracts are asked for without the search text, and open by the contract's uuid", async () => {
  const page = openPage(contractListStore, { query: { car_uuid: 'car' } });
  page.store.commit('setState', { 'state.filters': { data__nickname: '买卖' } });
  await page.show();
  expect(page.kwargsOf('qorsigned_contract_item_web.list')).toEqual([
    { limit: 16, offset: 0, filters: { car_info_uuid: 'car' } },
  ]);
  // These cover the form, the detail page for an entry without a state, and an entry without a
  // contract uuid, which opens nothing. The entry's own uuid must not show up in the result.
  for (const data of [{ state: 'towrite', contract_uuid: 'a' }, { contract_uuid: 'b' }, { state: 'success' }])
    await page.fire('clickItem', { uuid: 'entry', data });
  expect(page.opened).toEqual(['qorsigned_contractwrite uuid=a', 'qorsigned_contractdetail uuid=b']);
});

// The second event carries no text, so the filter stays 企业. All 25 records remain in the state,
// since narrowing is done by the page and not by the store.
test('a search reaches the further pages, and its button keeps the text', async () => {
  const page = openPage(templateListStore, {
    replies: { 'qorsigned_contract_temple_web.list': pagesOf(makeRecords(25)) },
  });
  await page.show();
  await page.fire('handleSearchChange', undefined, '企业');
  await page.fire('handleSearchChange');
  expect([page.state.items.length, page.state.filters, page.calls.length]).toEqual([25, { data__nickname: '企业' }, 3]);
});

// With 16 entries to a page, 20 records need a second one. The pull starts the list afresh, and
// the search text still in the state makes it fetch the rest again.
test('a pull keeps what a search had found on further pages', async () => {
  const page = openPage(contractListStore, {
    replies: { 'qorsigned_contract_item_web.list': pagesOf(makeRecords(20)) },
  });
  await page.show();
  await page.fire('handleSearchChange', undefined, '买卖');
  await page.fire('handlePullRefresh');
  expect(page.state.items).toHaveLength(20);
});
