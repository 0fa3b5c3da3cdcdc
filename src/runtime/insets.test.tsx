/*
 * Follows the bottom inset of `useInsets` through an opening and a closing keyboard, with fixed
 * insets from a context in place of a real window.
 */
import { act, renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useInsets } from './insets';

test('an open keyboard leaves no room for the bar that it covers', async () => {
  const insets = { top: 24, right: 0, bottom: 48, left: 0 };
  const { result } = await renderHook(useInsets, {
    wrapper: ({ children }) => <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>,
  });
  const heights = [result.current.bottom];
  for (const event of ['keyboardDidShow', 'keyboardDidHide']) {
    // The keyboard's height of 300 has no part in the result: the bottom becomes 0, then 48 again.
    await act(async () => DeviceEventEmitter.emit(event, { endCoordinates: { height: 300, screenY: 500 } }));
    heights.push(result.current.bottom);
  }
  expect(heights).toEqual([48, 0, 48]);
});
