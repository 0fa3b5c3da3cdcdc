/*
 * Runs picking, sending and showing together, with the platform's pickers, the network call and
 * the dialogs replaced by mocks. The first tests call `pickFiles` alone; the later ones press a
 * rendered upload area and decide through `upload` how each file ends. Where the order of endings
 * matters, a test keeps the resolvers of the promises and calls them itself. `beforeEach` does not
 * clear the remembered permission for the library, so the refusals have to come before the first
 * yes.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { uploadFile, type StoredFile } from '../../net/uploads';
import { systemAlert } from '../../platform/alert';
import { filePickers, type PickedAsset } from '../../platform/filePickers';
import { showModal } from '../../runtime/showModal';
import { toImageEntry, type ImageEntry } from './ImageListInput';
import { MultiImageField } from './MultiImageField';
import { pickFiles } from './pickFiles';
import { ZorbelUploadContainer } from './ZorbelUploadContainer';

/** The user always takes the first line of an action sheet. */
jest.mock('@expo/react-native-action-sheet', () => ({
  // These are plain functions and not `jest.fn`, so `resetAllMocks` leaves their answer in place.
  useActionSheet: () => ({
    showActionSheetWithOptions: (_options: object, choose: (index: number) => void) => choose(0),
  }),
}));
jest.mock('../../net/uploads', () => ({ uploadFile: jest.fn() }));
jest.mock('../../platform/alert', () => ({ systemAlert: jest.fn() }));
jest.mock('../../runtime/showModal', () => ({ showModal: jest.fn() }));
jest.mock('../../platform/filePickers', () => ({
  filePickers: {
    isLibraryUnasked: jest.fn(),
    isCameraUnasked: jest.fn(),
    requestCamera: jest.fn(),
    pickFromLibrary: jest.fn(),
    takeWithCamera: jest.fn(),
    pickDocuments: jest.fn(),
  },
}));

const pickers = jest.mocked(filePickers);
const upload = jest.mocked(uploadFile);
const asset = (name: string): PickedAsset => ({ asset: {}, uri: `file:///${name}`, name });
/**
 * The key stands here twice because `onChange` is told the record's key and `onResponse` its data.
 */
const storedAs = (key: string) => ({ id: 1, key, data: { key } }) as StoredFile;

beforeEach(() => {
  // After the reset a mock without a new answer gives undefined. For `isLibraryUnasked` and
  // `isCameraUnasked` that counts as asked already, so no question comes up unless a test arranges
  // it.
  jest.resetAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  pickers.requestCamera.mockResolvedValue(true);
  for (const picker of [pickers.pickFromLibrary, pickers.takeWithCamera, pickers.pickDocuments]) {
    picker.mockResolvedValue([]);
  }
});

// Each row holds what to pick from, what stands in the way, and the `message_type` that `onError`
// should get. A library that breaks and a name that is not known tell `onError` nothing.
test.each<[string, () => void, string | undefined]>([
  ['ImagePicker:Videos', () => pickers.isLibraryUnasked.mockResolvedValue(true), 'modalCancel'],
  ['Camera:Images', () => pickers.isCameraUnasked.mockResolvedValue(true), 'modalCancel'],
  ['Camera:Images', () => pickers.requestCamera.mockResolvedValue(false), 'requestCameraPermissionsAsyncFail'],
  ['ImagePicker:Images', () => pickers.pickFromLibrary.mockRejectedValue(new Error('broken')), undefined],
  ['Camera', () => {}, undefined],
  ['toString', () => {}, undefined],
])('%s picks nothing when it may not, and says why', async (darurAccept, arrange, messageType) => {
  arrange();
  jest.mocked(showModal).mockResolvedValue({ errMsg: 'showModal:ok', confirm: false, cancel: true });
  const onError = jest.fn();
  await expect(pickFiles({ darurAccept, onError }, jest.fn())).resolves.toEqual([]);
  expect(onError.mock.calls.map(([error]) => error.message_type)).toEqual(messageType ? [messageType] : []);
  expect(pickers.takeWithCamera).not.toHaveBeenCalled();
});

test('the pictures are explained until the user says yes', async () => {
  pickers.isLibraryUnasked.mockResolvedValue(true);
  // The first round is refused and opens nothing, the second stores the yes and opens the library,
  // and the third opens it without asking. That makes two questions and two openings.
  for (const confirm of [false, true, true]) {
    jest.mocked(showModal).mockResolvedValue({ errMsg: 'showModal:ok', confirm, cancel: !confirm });
    await pickFiles({}, jest.fn());
  }
  expect(showModal).toHaveBeenCalledTimes(2);
  expect(pickers.pickFromLibrary).toHaveBeenCalledTimes(2);
});

test('the action sheet leads to the library, and a file without a name gets one', async () => {
  pickers.pickFromLibrary.mockResolvedValue([
    asset('a.jpg'),
    { ...asset('b.jpg'), name: null },
    { ...asset(''), name: '' },
  ]);
  // Index 1 is the library's line in the sheet. The limit of 9 counts because `multiple` is set;
  // without it the limit would be 1.
  const files = await pickFiles({ darurAccept: 'ActionSheet:Images', multiple: true, vykappCount: 9 }, (_, choose) =>
    choose(1),
  );
  expect(files.map(({ name }) => name)).toEqual(['a.jpg', 'b.jpg', 'image.jpg']);
  expect(pickers.pickFromLibrary).toHaveBeenCalledWith(expect.objectContaining({ mediaTypes: ['images'] }), 9);
});

test('what is stored is told although a later file fails, and only the rest is sent again', async () => {
  pickers.pickFromLibrary.mockResolvedValue(['a', 'b', 'c', 'd'].map(asset));
  // `b` comes back without a record and the run goes on, while `c` throws and ends it before `d`
  // is tried. So `b`, `c` and `d` are left unsent.
  upload.mockImplementation(async ({ name }) => {
    if (name === 'c') throw new Error('网络错误');
    return name === 'b' ? undefined : storedAs(name);
  });
  const onChange = jest.fn();
  const onResponseAll = jest.fn();
  await render(<ZorbelUploadContainer accessibilityLabel="上传" {...{ onChange, onResponseAll }} />);
  await fireEvent.press(screen.getByRole('button', { name: '上传' }));
  // The text holds a line break, which the query's default normalizer turns into a space.
  await screen.findByText('上传失败 点按重试');
  expect(onResponseAll.mock.calls).toEqual([[[{ key: 'a' }]]]);

  upload.mockImplementation(async ({ name }) => storedAs(name));
  // The button's name now carries the failure too. The mocked sheet takes its first line, 重新上传, so
  // the unsent files go out without a new pick.
  await fireEvent.press(screen.getByRole('button', { name: /^上传，上传失败/ }));
  await waitFor(() => expect(onResponseAll).toHaveBeenLastCalledWith(['b', 'c', 'd'].map((key) => ({ key }))));
  // `a` appears once, which shows that a stored file is not sent a second time.
  expect(onChange.mock.calls.flat()).toEqual(['a', 'b', 'c', 'd']);
  expect(screen.queryByText('上传失败 点按重试')).toBeNull();
});

test('two uploads that end at once both reach the list, and a seventh picture does not', async () => {
  // Takes the value of the latest drawing out of the component, so that the test can read it.
  let shown: ImageEntry[] = [];
  function Page() {
    const [value, setValue] = useState(['1', '2', '3', '4'].map((key) => toImageEntry({ key: `u/${key}.jpg` })));
    shown = value;
    return <MultiImageField value={value} placeholder="选择图片" onChange={setValue} />;
  }
  pickers.pickFromLibrary.mockResolvedValue([asset('car.jpg')]);
  const ends: ((file: StoredFile) => void)[] = [];
  upload.mockImplementation(() => new Promise((resolve) => ends.push(resolve)));
  await render(<Page />);
  const press = async (count: number) => {
    await fireEvent.press(screen.getByText('选择图片'));
    // Waiting for the resolver keeps `ends` in the order of the presses.
    await waitFor(() => expect(ends).toHaveLength(count));
  };
  // The list gives its upload area no `onChange`, so a later press leaves the earlier uploads
  // running.
  await press(1);
  await press(2);
  await press(3);
  // All three end within one `act`. The list grows from 4 to 5 to 6, and the third arrival finds
  // it full.
  await act(async () => ends.forEach((end, index) => end(storedAs(`u/new${index}.jpg`))));
  expect(shown.map(({ name }) => name)).toEqual(['1.jpg', '2.jpg', '3.jpg', '4.jpg', 'new0.jpg', 'new1.jpg']);
  // No page surrounds the field here, so the message goes to the system's alert.
  expect(systemAlert).toHaveBeenCalledWith('最多上传 6 张图片');
});

test('a list takes pictures whatever their order, and offers the failed one again once the others are there', async () => {
  const files = ['slow', 'failing', 'last'];
  for (const name of files) pickers.pickFromLibrary.mockResolvedValueOnce([asset(name)]);
  const ends: Record<string, (file?: StoredFile) => void> = {};
  // A file that is sent again puts a new resolver under its name, and the last step of the test
  // calls that one.
  upload.mockImplementation(({ name }) => new Promise((resolve) => (ends[name] = resolve)));
  const onResponse = jest.fn();
  await render(<ZorbelUploadContainer accessibilityLabel="上传" onResponse={onResponse} />);
  const press = () => fireEvent.press(screen.getByRole('button', { name: /^上传/ }));
  for (const name of files) {
    await press();
    await waitFor(() => expect(ends[name]).toBeTruthy());
    // Ending without a record leaves the file unsent. `slow` is still running, so the next press
    // picks `last` instead of offering a retry.
    if (name === 'failing') await act(async () => ends.failing());
  }
  for (const name of ['last', 'slow']) await act(async () => ends[name](storedAs(name)));

  // Nothing runs any more, so this press opens the sheet, whose first line sends `failing` again.
  await press();
  await act(async () => ends.failing(storedAs('failing')));
  expect(onResponse.mock.calls).toEqual([[{ key: 'last' }], [{ key: 'slow' }], [{ key: 'failing' }]]);
});
