/*
 * Builds the app's tabs from `appConfig.tabbar.list`, one screen for each item, and lays run-time
 * colours, texts and badges over the configured ones. `TabBar` draws the bar and may leave it out
 * or hand it to a custom renderer. A login's end renews the screens one by one through
 * `UntilLoginEnds`, while the navigator keeps its state.
 */
import {
  BottomTabBar,
  createBottomTabNavigator,
  type BottomTabBarProps,
  type BottomTabNavigationOptions,
} from '@react-navigation/bottom-tabs';
import { useColorScheme } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { enableScreens } from 'react-native-screens';
import { appConfig } from '../config/appConfig';
import { appSettings } from '../config/release';
import { getHeaderStylesByRouteName } from '../config/routes';
import { useCtrans } from '../net/translations';
import { screenOf } from '../pages/screenOf';
import { colors } from '../runtime/looks';
import { tabbarBadgeStore } from '../runtime/navigationStores';
import { getCustomTabbarComponent } from './customTabbar';
import { TabBarButton } from './TabBarButton';
import { TabIcon } from './TabIcon';
import { UntilLoginEnds } from './UntilLoginEnds';
import { useTabbar, useTabBarItems, useTabbarStyle } from './useTabbar';

// In a browser too, so that the tabs that are not open are neither painted nor reached by a keyboard.
enableScreens(true);

/**
 * Created once for the module. Made during a render, it would be a new component type each time,
 * and every tab would mount afresh.
 */
const Tab = createBottomTabNavigator();

function TabBar(props: BottomTabBarProps) {
  const [isVisible] = useTabbar();
  if (!isVisible) return null;
  const drawCustomBar = getCustomTabbarComponent();
  // The renderer is called as a function, not mounted as a component, so a hook inside it would
  // count among those of `TabBar` and break their order whenever the bar is hidden.
  return drawCustomBar ? drawCustomBar(props) : <BottomTabBar {...props} />;
}

/**
 * Leaves out the bottom inset, which is added below: an inset of 34 makes the bar 90 high.
 */
const BAR_HEIGHT = 56;
const systemTints = { light: '#2f95dc', dark: colors.white };

export function BottomTabNavigator() {
  const style = useTabbarStyle();
  // These items and the badges are matched to `list` by position, not by path, so both must keep
  // its order. A missing or empty text gives way to the configured one.
  const items = useTabBarItems();
  const badges = tabbarBadgeStore.useTabbarBadges();
  const { t } = useCtrans();
  const { bottom } = useSafeAreaInsets();
  const scheme = useColorScheme() === 'dark' ? 'dark' : 'light';
  // `list` must hold at least one item, because its first path is read as the initial route.
  const { list, selectedColor } = appConfig.tabbar;

  // For the active tint the run-time style comes first, then the configuration, then the system
  // tint; `||` passes over empty strings too.
  const common: BottomTabNavigationOptions = {
    tabBarActiveTintColor: style?.selectedColor || selectedColor || systemTints[scheme],
    tabBarInactiveTintColor: style?.color,
    tabBarActiveBackgroundColor: style?.backgroundColor,
    tabBarInactiveBackgroundColor: style?.backgroundColor,
    // The app's root keeps clear of the sides.
    tabBarStyle: { height: BAR_HEIGHT + bottom, paddingHorizontal: 0 },
    tabBarButton: (props) => <TabBarButton {...props} />,
    // All of the app's texts keep their size.
    tabBarAllowFontScaling: false,
    tabBarLabelStyle: { fontFamily: 'System', fontWeight: 'normal', fontSize: 11, lineHeight: 15 },
  };

  return (
    <Tab.Navigator
      initialRouteName={list[0].pagePath}
      backBehavior={appSettings.data.backBehavior ?? 'firstRoute'}
      screenOptions={common}
      screenLayout={({ children }) => <UntilLoginEnds>{children}</UntilLoginEnds>}
      tabBar={(props) => <TabBar {...props} />}
    >
      {list.map((item, index) => (
        <Tab.Screen
          key={item.pagePath}
          name={item.pagePath}
          getComponent={() => screenOf(item.pagePath)}
          options={{
            title: t(items?.[index]?.text || item.text),
            ...getHeaderStylesByRouteName(item.pagePath),
            tabBarIcon: ({ focused }) => (
              <TabIcon iconKey={focused ? item.selectedIconPathKey : item.iconPathKey} badge={badges[index]} />
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  );
}
