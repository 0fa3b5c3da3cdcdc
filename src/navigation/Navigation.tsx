/*
 * Mounts the navigation container around the root stack and gives it links and a theme. When a
 * login ends, it replaces the container's state with the stack that `stackAfterLoginEnd` leaves of
 * it.
 */
import {
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
  type ParamListBase,
  type Theme,
} from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { appSettings } from '../config/release';
import { onLoginEnd } from '../net/loginEnd';
import { linking } from './linking';
import { RootNavigator } from './RootNavigator';
import { stackAfterLoginEnd } from './stackAfterLoginEnd';
import { useTabbarStyle } from './useTabbar';

/**
 * Read once, when the module loads. The settings' colours are spread last, so they win over these
 * defaults.
 */
const colors = {
  primary: 'rgb(0, 122, 255)',
  background: 'rgb(255, 255, 255)',
  card: 'rgb(255, 255, 255)',
  text: 'rgb(28, 28, 30)',
  border: 'rgb(216, 216, 216)',
  notification: 'rgb(255, 59, 48)',
  ...appSettings.data.themeColors,
};

/** The same theme serves every colour scheme. */
export function Navigation(_props: { colorScheme: 'light' | 'dark' }) {
  const barColor = useTabbarStyle()?.backgroundColor;
  // Only `card` follows the tab bar's colour. The memo keeps the same theme object until that
  // colour changes, so that its readers don't render again for nothing.
  const theme = useMemo<Theme>(
    () => ({ ...DefaultTheme, dark: false, colors: { ...colors, card: barColor || colors.card } }),
    [barColor],
  );
  const container = useNavigationContainerRef<ParamListBase>();
  useEffect(
    () =>
      onLoginEnd(() => {
        // Before the container is ready there is no state to trim, so this is `false` and the
        // reset is skipped.
        const stack = container.isReady() && container.getRootState();
        if (stack) container.resetRoot(stackAfterLoginEnd(stack));
      }),
    [container],
  );
  return (
    <NavigationContainer
      ref={container}
      linking={linking}
      theme={theme}
      // Links come from the backend too, and may name a page that this app doesn't have.
      onUnhandledAction={({ type }) => console.log('navigation:unhandled', type)}
      documentTitle={{ formatter: (options) => options?.title || 'Rovaly' }}
    >
      <RootNavigator />
    </NavigationContainer>
  );
}
