/*
 * Runs the screen together with the real scanCodeFactory, so each answer is checked as the caller
 * of a scan receives it. The camera, its permission and the code reader are replaced; a test sets
 * them first, calls scan, and then acts as the camera or the user.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { prepareCodeReader } from '../platform/codeReader';
import { pageStorage } from '../runtime/functions/pageStorage';
import { scanCodeFactory } from '../runtime/navigate';
import { BarcodeScreen } from './BarcodeScreen';

/**
 * The mocked hook reads this at every render, so a test can set another permission before it calls
 * scan.
 */
let mockPermission: { status: string; granted: boolean; canAskAgain: boolean } | null;
const mockRequestPermission = jest.fn();
jest.mock('expo-camera', () => ({
  CameraView: 'CameraView',
  useCameraPermissions: () => [mockPermission, mockRequestPermission],
}));
jest.mock('../platform/codeReader', () => ({ prepareCodeReader: jest.fn() }));

/** Asks for a scan and shows the screen that this opens; going back takes it away, as the navigator does. */
async function scan(params: object = {}) {
  // A placeholder until the screen is rendered, as goBack has to exist before there is anything to
  // unmount.
  let unmount = async () => {};
  const navigation: any = {
    navigate: jest.fn(),
    isFocused: () => true,
    canGoBack: () => true,
    goBack: jest.fn(() => void unmount()),
  };
  // Not awaited here: the promise settles only after a code was handed over or the screen was
  // left. The navigate call has been made by then, and its second argument holds the params for
  // the screen.
  const answer = scanCodeFactory(() => navigation)();
  const [, opened] = navigation.navigate.mock.calls[0];
  const shown = await render(<BarcodeScreen navigation={navigation} route={{ params: { ...opened, ...params } }} />);
  unmount = shown.unmount;
  // Lets the promise of prepareCodeReader settle, which takes the screen past its empty first
  // view.
  await act(async () => {});
  return { answer, navigation, camera: () => shown.root?.queryAll(({ type }) => type === 'CameraView')[0] };
}

beforeEach(() => {
  mockPermission = { status: 'granted', granted: true, canAskAgain: true };
  mockRequestPermission.mockReset();
  jest.mocked(prepareCodeReader).mockResolvedValue(true);
});

test('of several codes in view the first answers, once', async () => {
  // The text is percent-encoded and the size carries a unit; the screen must show 对准 at 20.
  const { answer, navigation, camera } = await scan({ text: '%E5%AF%B9%E5%87%86', fontSize: '20px' });
  expect(screen.getByText('对准').props.style).toContainEqual({ color: '#ffffff', fontSize: 20 });
  await act(async () => {
    // Both codes arrive in one go, before the screen can go away, so the second must be turned
    // down by the screen itself.
    camera()!.props.onBarcodeScanned({ type: 'qr', data: 'A1' });
    camera()!.props.onBarcodeScanned({ type: 'ean13', data: 'B2' });
  });
  expect(await answer).toEqual({ errMsg: 'scanCode:ok', result: 'A1', scanType: 'qr' });
  expect(await pageStorage.getStorage('darur:plugin-barcode:data')).toMatchObject({ type: 'qr', data: 'A1' });
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('leaving without a code answers the caller', async () => {
  const { answer } = await scan();
  await fireEvent.press(screen.getByText('返回'));
  expect(await answer).toEqual({ errMsg: 'scanCode:fail cancel' });
});

test('without a camera a code can be typed', async () => {
  jest.mocked(prepareCodeReader).mockResolvedValue(false);
  const { answer } = await scan();
  // The spaces around the code must not reach the caller.
  await fireEvent.changeText(screen.getByPlaceholderText('二维码/条形码的内容'), ' C3 ');
  await fireEvent.press(screen.getByText('确定'));
  expect(await answer).toMatchObject({ errMsg: 'scanCode:ok', result: 'C3' });
});

test.each([
  ['never asked for', { status: 'undetermined', granted: false, canAskAgain: true }, 1],
  ['allowed for one time only, which is over', { status: 'denied', granted: false, canAskAgain: true }, 1],
  ['refused for good', { status: 'denied', granted: false, canAskAgain: false }, 0],
])('a camera that was %s', async (_what, permission, requests) => {
  mockPermission = permission;
  const end: (() => void)[] = [];
  // The request stays open until the test ends it, which leaves time to see the text shown while
  // asking. The permission itself never changes, so ending the request amounts to a refusal.
  mockRequestPermission.mockImplementation(() => new Promise<void>((resolve) => end.push(resolve)));
  await scan();
  expect(mockRequestPermission).toHaveBeenCalledTimes(requests);
  if (requests) screen.getByText('正在请求使用摄像头扫码权限');
  await act(async () => end.forEach((refuse) => refuse()));
  screen.getByText('请授予使用摄像头扫码权限');
  expect(mockRequestPermission).toHaveBeenCalledTimes(requests);
});
