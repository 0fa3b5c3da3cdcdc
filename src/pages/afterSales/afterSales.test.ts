/*
 * Runs the stores for the request's detail, the application and the return parcel on a simulated
 * page with prepared backend replies. Each test shows the page first, because that triggers the
 * loading, and then checks the state or what was sent, said and opened. An Error as a reply makes
 * the call fail, while status 'error' is an answer that refuses.
 */
import { openPage } from '../common/testing';
import { refundApplyStore } from './refundApply.store';
import { refundDeliveryStore } from './refundDelivery.store';
import { awaitsReturn, refundDetailStore } from './refundDetail.store';

const query = { orderitem_uuid: 'line' };
const DETAIL = 'qororder_refund_web.detail';
/**
 * Fits both kinds of input event: a text field gives its text as value, a picker gives an index.
 */
const withValue = (value: unknown) => ({ detail: { value } });

it.each([
  [{ status: 'error' }, ['qororder_refundapply orderitem_uuid=line replace']],
  [new Error('offline'), []],
])('the detail gives way to the application only on a refusal: %s', async (reply, opened) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const page = openPage(refundDetailStore, { query, replies: { [DETAIL]: reply } });
  await page.show();
  expect(page.opened).toEqual(opened);
});

// The first two rows differ only in the parcel: the request's uuid is 'own', so a parcel for
// 'other' does not count and one for 'own' settles the matter. The last two fail on the state and
// on the type, although no parcel of their own exists.
it.each([
  ['exchange', 'doing', 'other', true],
  ['exchange', 'doing', 'own', false],
  ['refund', 'open', 'other', false],
  ['refund_money', 'doing', 'other', false],
])(
  'a request "%s" in "%s" with a return parcel of the %s request asks for one: %s',
  async (type, state, refund_uuid, asks) => {
    const replies = {
      [DETAIL]: { object: { uuid: 'own', data: { type, state } } },
      'qorexp_express_api.get_delivery_list': { objects: [{ data: { type: 'tocompany', refund_uuid } }] },
    };
    const page = openPage(refundDetailStore, { query, replies });
    await page.show();
    expect(awaitsReturn(page.state)).toBe(asks);
  },
);

// When the parcels can't be loaded, the request counts as having none, so the buyer can still
// reach the parcel form.
it('a request that waits for the goods leads to the return parcel also when the parcels fail to load', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const replies = {
    [DETAIL]: { object: { uuid: 'own', data: { type: 'refund', state: 'doing' } } },
    'qorexp_express_api.get_delivery_list': new Error('offline'),
  };
  const page = openPage(refundDetailStore, { query, replies });
  await page.show();
  expect(awaitsReturn(page.state)).toBe(true);
});

it('an application needs a reason, and goes on to the route’s line even if that did not load', async () => {
  const page = openPage(refundApplyStore, {
    query,
    replies: { 'qororder_refund_web.get_apply_data': { status: 'error' } },
  });
  await page.show();
  // Stopped for lack of a reason: this gives the second message in said and sends nothing.
  await page.fire('submit');
  await page.fire('handleNameChange', undefined, withValue(' 运费 12 元'));
  // Index 3 is the kind 'express', as the sent type below shows.
  await page.fire('handlePickerChange', undefined, withValue(3));
  // Two taps at once must lead to one application, hence the single entry expected below.
  await Promise.all([page.fire('submit'), page.fire('submit')]);
  // The reason is sent as typed, with its leading space, and 'blank.png' fills image when there
  // are no pictures. The uuid is the route's, since the line was refused.
  expect(page.kwargsOf('qororder_refund_web.apply')).toEqual([
    { type: 'express', image: 'blank.png', images: [], orderitem_uuid: 'line', request_description: ' 运费 12 元' },
  ]);
  expect(page.said).toEqual(['操作错误(action94)', '提示: 请先填写申请理由', '申请成功']);
  expect(page.opened).toEqual(['qororder_refunddetail orderitem_uuid=line replace']);
});

it('a return parcel goes with its request and its line, and the page goes back', async () => {
  const replies = {
    [DETAIL]: { object: { uuid: 'request', data: {} } },
    'qorexp_express_api.get_express_list': { objects: [{ uuid: 'x', data: { name: '雪域快运' } }] },
  };
  const page = openPage(refundDeliveryStore, { query, replies });
  await page.show();
  // The only carrier sits at index 1, so position 0 does not stand for a carrier.
  await page.fire('handlePickerChange', undefined, withValue(1));
  await page.fire('handleLogisticsChange', undefined, withValue('7001'));
  await page.fire('submit');
  // The request's uuid comes from the detail reply and the line's from the route; both are added
  // to these fields below.
  const parcel = { express_uuid: 'x', express_no: '7001', remark: '', image: 'blank.png', images: [] };
  expect(page.kwargsOf('qororder_refund_web.submit_delivery')).toEqual([
    { ...parcel, ...query, refund_uuid: 'request' },
  ]);
  expect([page.said, page.opened]).toEqual([['提交成功'], ['back']]);
});

// Each submit gets one check further: first the carrier is missing, then the number, and at last
// the request, whose loading was refused. The order of the messages is thus part of what is
// tested.
it('a return parcel is not sent without its carrier, its number and its request', async () => {
  const replies = {
    [DETAIL]: { status: 'error' },
    'qorexp_express_api.get_express_list': { objects: [{ uuid: 'x', data: { name: '雪域快运' } }] },
  };
  const page = openPage(refundDeliveryStore, { query, replies });
  await page.show();
  await page.fire('submit');
  await page.fire('handlePickerChange', undefined, withValue(1));
  await page.fire('submit');
  await page.fire('handleLogisticsChange', undefined, withValue('7001'));
  await page.fire('submit');
  expect(page.said).toEqual(['提示: 请选择物流公司', '提示: 请填写物流单号', '提示: 售后申请加载失败，请返回后重试']);
  expect(page.kwargsOf('qororder_refund_web.submit_delivery')).toEqual([]);
});
