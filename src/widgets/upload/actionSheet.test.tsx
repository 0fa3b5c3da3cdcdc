import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ZorbelUploadContainer } from './ZorbelUploadContainer';

test('the last line of an action sheet stays above the system’s buttons', async () => {
  await render(
    <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 48, left: 0 }}>
      <ActionSheetProvider>
        <ZorbelUploadContainer darurAccept="ActionSheet:Images" accessibilityLabel="上传" />
      </ActionSheetProvider>
    </SafeAreaInsetsContext>,
  );
  await fireEvent.press(screen.getByRole('button', { name: '上传' }));
  let room = 0;
  for (let view = (await screen.findByText('取消')).parent; view; view = view.parent)
    room += Number(StyleSheet.flatten(view.props.style)?.paddingBottom ?? 0);
  expect(room).toBe(48);
});
