/*
 * Opens the real action sheet from an upload area and checks where it lies, when it comes and what
 * the back key closes. `showUpload` supplies the insets and the sheet's provider, which the area
 * takes from its surroundings. The waits run on the real clock.
 */
import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { setTimeout } from 'node:timers/promises';
import { StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ZorbelcModal } from '../../runtime/views';
import { ZorbelUploadContainer } from './ZorbelUploadContainer';

const upload = <ZorbelUploadContainer darurAccept="ActionSheet:Images" accessibilityLabel="上传" />;

const showUpload = (content = upload) =>
  render(
    <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 48, left: 0 }}>
      <ActionSheetProvider>{content}</ActionSheetProvider>
    </SafeAreaInsetsContext>,
  );

test('the last line of an action sheet stays above the system’s buttons', async () => {
  await showUpload();
  await fireEvent.press(screen.getByRole('button', { name: '上传' }));
  // Adds up the bottom padding of everything around the sheet's last line. A sum of 48 means that
  // the inset is counted once, neither missing nor doubled.
  let room = 0;
  for (let view = (await screen.findByText('取消')).parent; view; view = view.parent)
    room += Number(StyleSheet.flatten(view.props.style)?.paddingBottom ?? 0);
  expect(room).toBe(48);
});

test('an action sheet waits until no quick tap can follow the one that has called for it', async () => {
  await showUpload();
  await act(() => setTimeout(400));
  await fireEvent.press(screen.getByRole('button', { name: '上传' }), {
    nativeEvent: { changedTouches: [{ pageX: 100, pageY: 300, timestamp: performance.now() }] },
  });
  // The sheet must still be absent 200 ms after the tap; `findByText` then waits for it to come.
  await act(() => setTimeout(200));
  expect(screen.queryByText('取消')).toBeNull();
  expect(await screen.findByText('取消')).toBeTruthy();
});

test('an action sheet that a dialog calls for lies above it, and takes the back key', async () => {
  await showUpload(<ZorbelcModal value>{upload}</ZorbelcModal>);
  await fireEvent.press(screen.getByRole('button', { name: '上传' }));
  const windows: (() => void)[] = [];
  // Walks outwards from the sheet's line and collects the windows that handle the back key. If the
  // sheet lay inside the dialog's window, there would be more than one.
  for (let view = (await screen.findByText('取消')).parent; view; view = view.parent)
    if (view.props.onRequestClose) windows.push(view.props.onRequestClose);
  expect(windows).toHaveLength(1);
  await act(() => setTimeout(300));
  await act(async () => windows[0]());
  await waitFor(() => expect(screen.queryByText('取消')).toBeNull());
  // `getByRole` throws when nothing matches, so this checks that the dialog is still open.
  screen.getByRole('button', { name: '上传' });
});
