/*
 * Presses two buttons under a mocked clock to check that a tap soon after another one is dropped
 * by the tab button, even though the first landed on a different component.
 */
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
  // Lies a second past the real time, so the mocked clock never falls behind a reading taken
  // earlier.
  const start = performance.now() + 1000;
  const clock = jest.spyOn(performance, 'now');
  // Sets the clock and the touch's own timestamp to the same moment.
  const tap = (name: string, after: number) => {
    clock.mockReturnValue(start + after);
    return fireEvent.press(screen.getByRole('button', { name }), {
      nativeEvent: { changedTouches: [{ pageX: 100, pageY: 800, timestamp: start + after }] },
    });
  };
  await tap('返回首页', 0);
  await tap('我的', 200);
  expect(opened).not.toHaveBeenCalled();
  // 800 ms after the first tap and 600 ms after the dropped one, this press counts again.
  await tap('我的', 800);
  expect(opened).toHaveBeenCalledTimes(1);
});
