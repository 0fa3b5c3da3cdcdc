/*
 * Draws a page's header and, while the page has focus, sets the status bar and closes modals that
 * other pages left. A count of modals from before the page separates those from the ones that the
 * page opens itself. The closing and the colouring are one step, which two effects run: one on
 * focus events, the other on mounting and whenever the looks change, with a repeat after a delay.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appConfigBase, isTabPath } from '../config/appConfig';
import { useCtrans } from '../net/translations';
import { setNavigationBarColor, setNavigationBarTranslucent, setStatusBar } from '../platform/systemBars';
import { closeCustomModalOpenedWithin, getCustomModalCount } from './customModal';
import { colors } from './looks';
import { navigateBackFactory, type ScreenNavigation } from './navigate';
import { PageContext } from './pageContext';
import { useResizeContext } from './scale';
import { getDefaultHeaderHeight } from './screenInfo';
import { Touchable } from './views/Touchable';

export interface ComNavBarProps {
  title?: string;
  /** "dark" draws light text and icons, for a dark header. */
  theme?: 'dark' | 'default';
  /** Without a value the arrow shows on every page but the tabs. */
  backArrowVisibility?: 'visible' | 'hidden';
  statusBarBackgroundColor?: string;
  headerBackgroundColor?: string;
  hiddenStatusBar?: boolean;
  hiddenHeader?: boolean;
  systemBottomBarStyleType?: 'translucent' | 'color';
  systemBottomBarColor?: string;
  /** Puts the children in the title's place. */
  showChildren?: boolean;
  children?: ReactNode;
}

/**
 * Worked out once, when the module loads. The row's height and the title's line height both use
 * it, which keeps the single line of text centred.
 */
const HEADER_HEIGHT = getDefaultHeaderHeight(false, 0);
const SECOND_LOOK_DELAY = 200;

/** Puts the system's bars in the page's colours, and clears away a modal that another page left open. */
function useFocusStep(theme: ComNavBarProps['theme'], statusBarColor: string) {
  const navigation = useNavigation();
  const { isTablet } = useResizeContext();
  const page = use(PageContext);
  // The initialiser runs on the first render only, so modals opened later don't raise the count.
  // The figure from the page context goes first; the count taken here serves a bar drawn without
  // one.
  const [modalsBeforePage] = useState(() => page?.modalsBefore ?? getCustomModalCount());

  // As an effect event it reads the latest theme, colour and tablet state, so the focus listeners
  // needn't be attached again when the looks change.
  const step = useEffectEvent((modalCount: number) => {
    closeCustomModalOpenedWithin(modalCount);
    // A tablet gets light icons on black whatever the theme; elsewhere the dark theme gets light
    // icons and any other theme dark ones.
    setStatusBar(
      isTablet
        ? { icons: 'light', backgroundColor: colors.black }
        : { icons: theme === 'dark' ? 'light' : 'dark', backgroundColor: statusBarColor },
    );
  });

  useEffect(() => {
    // The focus that comes with mounting must spare what the page asks while it loads.
    let oldModals = navigation.isFocused() ? modalsBeforePage : Infinity;
    // Reads oldModals when the focus arrives, not when the listener is attached, so a blur in
    // between changes what gets closed.
    const stopFocus = navigation.addListener('focus', () => step(oldModals));
    const stopBlur = navigation.addListener('blur', () => {
      // Whatever is open when the page next gets focus was opened while it was away or before
      // that, so no modal is spared then.
      oldModals = Infinity;
    });
    return () => {
      stopFocus();
      stopBlur();
    };
  }, [navigation, modalsBeforePage]);

  useEffect(() => {
    // A page lower in the stack stays mounted and may still change its colours; without this check
    // it would repaint the bar of the page on top.
    if (!navigation.isFocused()) return undefined;
    step(modalsBeforePage);
    // Looks again for older modals that the first step missed. The count is the same, so a
    // question that the page asked in the meantime stays open. New looks or unmounting cancel the
    // timer, and new looks start another.
    const timer = setTimeout(() => step(modalsBeforePage), SECOND_LOOK_DELAY);
    return () => clearTimeout(timer);
  }, [navigation, modalsBeforePage, theme, statusBarColor, isTablet]);
}

function useSystemBottomBar(type: ComNavBarProps['systemBottomBarStyleType'], color?: string) {
  useEffect(() => {
    // Only a build with zorbelOnly touches the system's bottom bar. There, a missing type, or
    // 'color' without a colour, leaves the bar as it was.
    if (!appConfigBase.zorbelOnly) return;
    if (type === 'translucent') setNavigationBarTranslucent();
    if (type === 'color' && color) setNavigationBarColor(color);
  }, [type, color]);
}

/** The header that every page draws itself: a strip under the status bar, then a row with the arrow and the title. */
export function ComNavBar(props: ComNavBarProps) {
  const {
    title = '',
    theme,
    backArrowVisibility,
    statusBarBackgroundColor = colors.white,
    headerBackgroundColor,
  } = props;
  const { hiddenStatusBar, hiddenHeader, showChildren, children } = props;
  const { top } = useSafeAreaInsets();
  const { t } = useCtrans();
  const route = useRoute();
  const navigation = useNavigation<ScreenNavigation>();
  // Gets the same colour as the strip drawn below, so that the status bar and the strip match.
  useFocusStep(theme, statusBarBackgroundColor);
  useSystemBottomBar(props.systemBottomBarStyleType, props.systemBottomBarColor);

  const color = theme === 'dark' ? colors.white : colors.black;
  // An explicit value beats the route: 'visible' shows the arrow even on a tab, and 'hidden'
  // removes it from any page.
  const hasArrow = backArrowVisibility === 'visible' || (backArrowVisibility !== 'hidden' && !isTabPath(route.name));
  return (
    <View style={styles.root}>
      {!hiddenStatusBar && <View style={{ height: top, backgroundColor: statusBarBackgroundColor }} />}
      {!hiddenHeader && (
        <View style={[styles.row, { backgroundColor: headerBackgroundColor }]}>
          {hasArrow && (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel={t('返回')}
              style={styles.arrow}
              onPress={navigateBackFactory(() => navigation)}
            >
              <ChevronLeft size={28} color={color} strokeWidth={1.6} opacity={0.9} />
            </Touchable>
          )}
          {showChildren ? (
            children
          ) : (
            <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, { color }]}>
              {t(title)}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flexShrink: 0 },
  row: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  arrow: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    paddingHorizontal: 7,
    justifyContent: 'center',
    zIndex: 1,
  },
  title: {
    flex: 1,
    marginHorizontal: 62,
    fontSize: 17,
    fontWeight: 'bold',
    lineHeight: HEADER_HEIGHT,
    textAlign: 'center',
  },
});
