/*
 * Tests the share sheet by rendering it, opening it through openSystemShare and pressing items by
 * their visible names. The modules that would reach outside the app are mocked, so the tests check
 * what is handed to them, which toast follows and what the opener's promise resolves to. Toasts
 * are read from their real store, which is emptied before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openWithSystem } from '../platform/links';
import { systemShare } from '../platform/systemShare';
import { files } from '../runtime/functions/files';
import { openSystemShare, type SystemShareOptions } from '../runtime/overlayRequests';
import { shareToWechat } from '../runtime/shareToWechat';
import { hideAllToast, toastStore } from '../runtime/toasts';
import { SystemShareSibling } from './SystemShareSibling';

// Jest hoists these calls above the imports, so the sheet already receives the mocks when it is
// loaded.
jest.mock('../platform/links', () => ({ openWithSystem: jest.fn() }));
jest.mock('../platform/systemShare', () => ({ systemShare: jest.fn(async () => {}) }));
jest.mock('../runtime/functions/files', () => ({ files: { saveImageToPhotosAlbum: jest.fn() } }));
jest.mock('../runtime/shareToWechat', () => ({ shareToWechat: jest.fn() }));

const car = { message: '一手车', url: 'https://rovaly.example/car', image: 'https://rovaly.example/car.png' };

const open = async (options?: SystemShareOptions) => {
  // The promise is returned inside an object on purpose: an async function that returned it
  // directly would wait for it, and it settles only after the sheet is answered, so the test would
  // hang before its first press.
  let answer!: ReturnType<typeof openSystemShare>;
  await act(async () => {
    answer = openSystemShare(true, options);
  });
  return { answer };
};

beforeEach(async () => {
  // Clears the recorded calls but leaves mock implementations in place, so a test that depends on
  // a reply sets it itself.
  jest.clearAllMocks();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  hideAllToast();
  await render(<SystemShareSibling />);
});

// The three rows cover a success, a reply with an error code and a thrown error. The second one
// joins code and text, so -2 and "cancelled" become "-2:cancelled" in the toast.
test.each([
  ['微信', { errCode: 0 }, '分享成功'],
  ['朋友圈', { errCode: -2, errStr: 'cancelled' }, '分享失败(-2:cancelled)'],
  ['微信收藏', new Error('no SDK'), '分享失败(no SDK)'],
])('%s shares a web page and tells how it went', async (name, reply, toast) => {
  jest.mocked(shareToWechat).mockImplementation(async () => {
    if (reply instanceof Error) throw reply;
    return reply;
  });
  const { answer } = await open(car);
  await fireEvent.press(screen.getByText(name));
  // The answer tells only what was chosen: it is ok and confirmed in all three rows, even where
  // the sharing itself fails.
  expect(await answer).toMatchObject({ errMsg: 'showSystemShare:ok', item: { name }, confirm: true, cancel: false });
  // The scene is the item's place in this list, so the three names are expected to give 0, 1 and
  // 2.
  expect(shareToWechat).toHaveBeenCalledWith('shareWebpage', {
    title: car.message,
    description: '',
    thumbImageUrl: car.image,
    webpageUrl: car.url,
    scene: ['微信', '朋友圈', '微信收藏'].indexOf(name),
  });
  expect(toastStore.get()?.title).toBe(toast);
});

test('the other items hand on what they need, and do nothing without it', async () => {
  const choose = async (name: string, options: SystemShareOptions) => {
    await open(options);
    await fireEvent.press(screen.getByText(name));
    return toastStore.get()?.title;
  };
  await choose('浏览器打开', car);
  expect(openWithSystem).toHaveBeenCalledWith(car.url);
  await choose('更多', car);
  expect(systemShare).toHaveBeenCalledWith({ message: car.message, url: car.url });
  expect(await choose('复制链接', car)).toBe('复制失败，请开启剪贴板插件');

  jest.mocked(files.saveImageToPhotosAlbum).mockResolvedValue({ errMsg: 'saveImageToPhotosAlbum:ok' });
  expect(await choose('保存到相册', car)).toBe('保存成功');
  // Forgets the successful save just above, which would otherwise make the check below fail.
  jest.mocked(files.saveImageToPhotosAlbum).mockClear();
  // An explicit undefined replaces the image spread from car.
  await choose('保存到相册', { ...car, image: undefined });
  await choose('微信', { ...car, image: undefined });
  expect(files.saveImageToPhotosAlbum).not.toHaveBeenCalled();
  expect(shareToWechat).not.toHaveBeenCalled();
});

test('an item of the caller is only reported, and leaving answers as cancelled', async () => {
  // The type is one that would open the link; the custom handler alone keeps that from happening.
  const item = { type: 'browser', name: '生成海报', handler: 'custom' };
  const first = await open({ ...car, list: [item] });
  expect(screen.queryByText('微信')).toBeNull();
  await fireEvent.press(screen.getByText('生成海报'));
  expect(await first.answer).toMatchObject({ item, confirm: true });
  expect(openWithSystem).not.toHaveBeenCalled();

  // An empty list counts as no list, so the default items appear.
  const second = await open({ list: [] });
  screen.getByText('微信');
  // The label belongs to both the area above the sheet and the button in its header; the first
  // match is the area.
  await fireEvent.press(screen.getAllByLabelText('关闭')[0]);
  expect(await second.answer).toEqual({ errMsg: 'showSystemShare:ok', confirm: false, cancel: true });
});
