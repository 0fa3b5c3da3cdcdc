import { DefaultTheme, ThemeProvider } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Touchable } from '../runtime/views/Touchable';
import { TabBarButton } from './TabBarButton';

test('the second half of the tap that closes a page opens no tab beneath it', async () => {
  const opened = jest.fn();
  await render(
    <ThemeProvider value={DefaultTheme}>
      <TabBarButton onPress={opened}>
        <Text>我的</Text>
      </TabBarButton>
      <Touchable accessibilityLabel="返回首页" accessibilityRole="button" />
    </ThemeProvider>,
  );
  const tap = (name: string, timestamp: number) =>
    fireEvent.press(screen.getByRole('button', { name }), {
      nativeEvent: { changedTouches: [{ pageX: 100, pageY: 800, timestamp }] },
    });
  await tap('返回首页', 10_000);
  await tap('我的', 10_200);
  expect(opened).not.toHaveBeenCalled();
  await tap('我的', 10_600);
  expect(opened).toHaveBeenCalledTimes(1);
});
