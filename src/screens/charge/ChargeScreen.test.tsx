import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Api, type Reply } from '../../net/api';
import { systemAlert } from '../../platform/alert';
import { alipayModule, wechatPayment } from '../../platform/payments';
import { ChargeScreen } from './ChargeScreen';

jest.mock('../../platform/alert', () => ({ systemAlert: jest.fn() }));
jest.mock('../../platform/payments', () => ({ alipayModule: {}, wechatPayment: {} }));

const charge = { paid: false, amount: 12345, vykapp_return_url: 'app_usedcar-buy_result?uuid=a%20b' };
const params = { partnerid: 'p', prepayid: '7', noncestr: 'n', timestamp: '1', package: 'Sign=WXPay', sign: 's' };

let navigation: any;
const alerts = () => jest.mocked(systemAlert).mock.calls.map((call) => call.slice(0, 2).filter(Boolean));

async function open(object: object, reply: object = { status: 'success', object }) {
  Api.fetch = jest.fn(async () => ({ data: (await reply) as Reply }));
  navigation = {
    navigate: jest.fn(),
    dispatch: jest.fn(),
    goBack: jest.fn(),
    isFocused: () => true,
    canGoBack: () => true,
  };
  const opened = await render(<ChargeScreen navigation={navigation} route={{ params: { id: '7', order_id: '7' } }} />);
  await act(async () => {});
  return opened;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(systemAlert).mockClear();
  alipayModule.pay = jest.fn(async () => ({ resultStatus: '9000' }));
  wechatPayment.isWXAppInstalled = async () => true;
  wechatPayment.pay = jest.fn(async () => ({ type: 'PayReq.Resp', errCode: 0 }));
});
afterEach(() => jest.useRealTimers());

test('pays at once, says so, and leads on to the page that the charge names', async () => {
  await open({ charge, app_pay_url: 'order' });
  expect(Api.fetch).toHaveBeenCalledWith('get/darur/get_darur_charge_data', { charge_id: '7', order_id: '7' });
  expect(alipayModule.pay).toHaveBeenCalledWith('order');
  expect(alerts()).toEqual([['支付成功！']]);
  screen.getByText('支付成功，跳转中...');
  await act(async () => jest.advanceTimersByTime(1000));
  expect(navigation.dispatch.mock.calls[0][0]).toMatchObject({
    type: 'REPLACE',
    payload: { name: 'app_usedcar-buy_result', params: { uuid: 'a b' } },
  });
});

test('a user who has left stays where they went', async () => {
  const { unmount } = await open({ charge: { ...charge, vykapp_return_url: null }, app_pay_params: params });
  expect(alerts()).toEqual([['支付成功', '微信支付成功']]);
  await unmount();
  await act(async () => jest.advanceTimersByTime(1000));
  expect(navigation.goBack).not.toHaveBeenCalled();
});

test.each([{ status: 'error', message: '订单不存在' }, undefined])(
  'an answer that comes after the user has left opens no payment app, and tells nothing: %j',
  async (reply) => {
    const answer = Promise.withResolvers<object>();
    await open({ charge, app_pay_url: 'order' }, answer.promise);
    navigation.isFocused = () => false;
    answer.resolve(reply ?? { status: 'success', object: { charge, app_pay_url: 'order' } });
    await act(async () => {});
    expect([alerts(), jest.mocked(alipayModule.pay).mock.calls]).toEqual([[], []]);
  },
);

test('after a cancelled payment the button tries again', async () => {
  alipayModule.pay = jest.fn(async () => ({ resultStatus: '6001' }));
  await open({ charge, app_pay_url: 'order' });
  expect(alerts()).toEqual([['用户中途取消，请重新支付']]);
  screen.getByText('¥ 123.45');
  await fireEvent.press(screen.getByText('立即支付'));
  expect(alipayModule.pay).toHaveBeenCalledTimes(2);
});

test.each<[what: string, object: object, reply: object | undefined, told: string[]]>([
  ['already paid', { charge: { ...charge, paid: true }, app_pay_url: 'order' }, undefined, ['订单已支付无需重复支付']],
  ['nothing to pay with', { charge }, undefined, ['获取支付链接失败']],
  ['refused', {}, { status: 'error', message: '订单不存在' }, ['支付数据获取错误: 订单不存在']],
  ['offline', {}, { status: 'error', message: '网络错误: http://x' }, ['支付数据获取错误: 请检查网络连接']],
  ['half a reply', {}, { status: 'success' }, ['支付数据获取错误: ']],
])('%s: told, and no payment app is called', async (_what, object, reply, told) => {
  await open(object, reply);
  expect(alerts()).toEqual([told]);
  expect(alipayModule.pay).not.toHaveBeenCalled();
  screen.getByText('加载中...');
});

test.each([
  ['not installed', { isWXAppInstalled: async () => false }, ['支付失败', '请先安装微信 App 后再使用微信支付']],
  [
    'cancelled',
    { pay: async () => ({ type: 'PayReq.Resp', errCode: -2, errStr: '取消' }) },
    ['微信支付失败', '微信支付失败: 取消(-2)'],
  ],
])('WeChat %s', async (_what, change, told) => {
  Object.assign(wechatPayment, change);
  await open({ charge, app_pay_params: params });
  expect(alerts()).toEqual([told]);
  expect(navigation.dispatch).not.toHaveBeenCalled();
});
