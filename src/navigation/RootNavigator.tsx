/*
 * Lays out the root stack: the tabs first, then the shell's screens, the design's pages and the
 * development screens. Titles and options set at run time are read here from their stores, so a
 * change renders the navigator again and reaches the pages' headers. Pages are named by their
 * slug, which is also the key for their titles, header styles and stored options.
 */
import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { appConfig } from '../config/appConfig';
import { getHeaderStylesByRouteName, getTitleByRouteName } from '../config/routes';
import { useCtrans } from '../net/translations';
import { screenOf } from '../pages/screenOf';
import { navbarTitleStore, screenOptionsStore } from '../runtime/navigationStores';
import { NotFoundScreen } from '../screens/NotFoundScreen';
import { BottomTabNavigator } from './BottomTabNavigator';
import { developmentScreens } from './developmentScreens';
import { shellScreens } from './shellScreens';
import { UntilLoginEnds } from './UntilLoginEnds';

const Stack = createNativeStackNavigator();

/** A link that opens a page puts the tabs beneath it; they load nothing before they are seen. */
function RootScreen() {
  const isFocused = useIsFocused();
  const [wasSeen, setWasSeen] = useState(isFocused);
  // Setting state during the render makes React render again at once, and `!wasSeen` keeps that
  // from looping. Under a linked page the value starts as false and nothing is mounted; going back
  // turns it true, and it stays true when another page covers the tabs.
  if (isFocused && !wasSeen) setWasSeen(true);
  return wasSeen ? <BottomTabNavigator /> : null;
}

export function RootNavigator() {
  const { t } = useCtrans();
  // Keyed by route name. A stored empty string counts as a title, while null or a missing entry
  // falls back to the page's own.
  const titles = navbarTitleStore.useNavbarTitles();
  // Spread last into a page's options, so a stored `headerShown: false` hides a header that the
  // page's configuration would show.
  const screenOptions = screenOptionsStore.useScreenOptionsMap();
  // `Root` has to stay the first screen: no initial route is named, so the navigator starts there
  // when no link gives it a state.
  return (
    <Stack.Navigator
      screenOptions={{ animation: 'slide_from_right', animationDuration: 150 }}
      // Action sheets are drawn within the screen that opens them, and go with it.
      screenLayout={({ route, children }) => (
        <ActionSheetProvider>
          {/* The tabs' navigator stays, and with it the tab that is open; it renews each of its screens itself. */}
          {route.name === 'Root' ? children : <UntilLoginEnds>{children}</UntilLoginEnds>}
        </ActionSheetProvider>
      )}
    >
      <Stack.Screen name="Root" component={RootScreen} options={{ title: '', headerShown: false }} />
      <Stack.Screen name="NotFound" component={NotFoundScreen} options={{ title: 'Oops!' }} />
      {shellScreens.map(({ options, ...screen }) => (
        <Stack.Screen
          key={screen.name}
          {...screen}
          options={{ ...options, title: options.title && t(options.title) }}
        />
      ))}
      {appConfig.simplePages.map((slug) => (
        <Stack.Screen
          key={slug}
          name={slug}
          getComponent={() => screenOf(slug)}
          options={() => ({
            title: t(getTitleByRouteName(slug, titles)),
            ...getHeaderStylesByRouteName(slug),
            ...screenOptions[slug],
          })}
        />
      ))}
      {Object.entries(developmentScreens).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} options={{ headerShown: false }} />
      ))}
    </Stack.Navigator>
  );
}
