/*
 * Makes screen components for pages that run as HTML in a PageFrame. The page's text is built from
 * the cached HTML plus a script with the address, headers and stored state, and is kept in state
 * so that the frame reloads only on purpose: when the query changes, the token differs on focus or
 * the bridge asks. Messages from the page go through onMessage to the bridge, which answers
 * through the frame's push. One bridgeKey ties the text, the bridge and the frame together.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, View, type Permission } from 'react-native';
import { appConfig, getBaseUrl } from '../config/appConfig';
import { USE_HOME_PERMISSIONS } from '../config/constants';
import { getHeaderStylesByRouteName } from '../config/routes';
import { getAppHeadersSync } from '../net/api';
import { EVENT_PUSH_MESSAGE, globalEvents } from '../net/globals';
import { getZstoreStateSync, getZstoreStateVersion } from '../net/installation';
import { buildParamsString, generateUUID, getUrlParamsAsFarAsPossible } from '../net/query';
import { requestAllPermissions } from '../platform/permissions';
import { setStatusBar } from '../platform/systemBars';
import { ComNavBar } from '../runtime/ComNavBar';
import type { PageScreenProps } from '../runtime/definePage';
import { useInsets } from '../runtime/insets';
import { colors } from '../runtime/looks';
import { WaitingScreen } from '../runtime/lazyScreen';
import { navbarTitleStore } from '../runtime/navigationStores';
import { VykProxyBase } from '../runtime/proxy';
import { getDefaultHeaderHeight } from '../runtime/screenInfo';
import { KeyboardAvoidingView } from '../runtime/views';
import { buildPage, encodeForScript, fillPlaceholder } from './buildPage';
import { getAllGlobalLocals } from './globalLocals';
import type { RuntimeData } from './page/globals';
import { createPageBridge } from './pageBridge';
import { PageFrame, type PageFrameHandle } from './PageFrame';

interface PageScreenOptions {
  groupSlug: string;
  groupSlugs: readonly string[];
  tabbarPaths: readonly string[];
  buildPage: (slug: string) => { html: string };
}

/** Gives the page its address and what the app knows, before the page's own script runs. */
function runtimeScript(hash: string, data: RuntimeData): string {
  // The values travel encoded and are decoded in the page, so quotes or line breaks in them don't
  // end the script's string literals. Z and ZSTORE_STATE are one object, and screen is set last,
  // so 'mobile' replaces a screen value from the stored state.
  return `
      window.location.hash = decodeURIComponent('${encodeForScript(hash)}');
      window.DARUR_RUNTIME_DATA = JSON.parse(decodeURIComponent('${encodeForScript(JSON.stringify(data))}'));
      Object.assign(window.ZSTORE_STATE, window.DARUR_RUNTIME_DATA.zstoreState);
      window.Z = window.ZSTORE_STATE;
      window.ZSTORE_STATE.screen = 'mobile';`;
}

/**
 * The header compared on focus to decide between telling the page and building it anew.
 */
const TOKEN = 'X-App-Token';

/** Makes the screen of a page that exists only as a web page. */
export function PageScreenFactory({ groupSlug, groupSlugs, tabbarPaths, buildPage }: PageScreenOptions) {
  // The header styles are read once per factory call, so the mounted screens of a slug share them.
  const { headerShown, headerStyle, headerTintColor } = getHeaderStylesByRouteName(groupSlug);
  const theme = headerTintColor === '#000' ? 'default' : 'dark';
  // Filled at the first mount and shared by later ones, so buildPage runs once per factory call;
  // what differs between screens is added by buildText.
  let built: { html: string } | undefined;

  function WebPageScreen({ navigation, route }: PageScreenProps) {
    const frame = useRef<PageFrameHandle>(null);
    // As text, params compare by content: a new object with the same values doesn't redraw the
    // page.
    const query = buildParamsString(route.params as Record<string, unknown> | undefined);
    // Made once per mount. The page's data, the bridge and the frame must hold the same key, so it
    // mustn't change between renders.
    const [bridgeKey] = useState(() => generateUUID(''));

    const buildText = (appHeaders: Record<string, string>) => {
      built ??= buildPage(groupSlug);
      const data = { appHeaders, zstoreState: getZstoreStateSync(), globalLocals: getAllGlobalLocals(), bridgeKey };
      // With the slug 'home' and the query 'id=5' the page's hash is '#/home?id=5'; with an empty
      // query it is '#/home', without a question mark.
      return fillPlaceholder(
        built.html,
        'bridge_runtime_js',
        runtimeScript(`#/${groupSlug}${query && `?${query}`}`, data),
      );
    };
    // The text is kept, since another one would make the frame load the page anew.
    const [shown, setShown] = useState(() => {
      const appHeaders = getAppHeadersSync();
      return { appHeaders, query, html: buildText(appHeaders) };
    });
    // Keeps the headers already shown unless new ones are given; onFocus passes them when the
    // token has changed.
    const redraw = (appHeaders = shown.appHeaders) => setShown({ appHeaders, query, html: buildText(appHeaders) });
    const [hasFailed, setHasFailed] = useState(false);
    // Setting state while rendering makes React render again at once, before the old text reaches
    // the frame. It ends there, because redraw stores the query just compared.
    if (shown.query !== query) redraw();

    // The bridge is made once but calls these much later; as effect events they see the latest
    // query, headers and navigation.
    const redrawNow = useEffectEvent(() => redraw());
    const getNavigation = useEffectEvent(() => navigation);
    const [vyk] = useState(() => new VykProxyBase({}));
    useEffect(() => vyk._followScreen(navigation), [vyk, navigation]);
    // State and not a ref, so that onMessage and the push listener are made again once the bridge
    // exists. Until then a message from the page is dropped.
    const [bridge, setBridge] = useState<ReturnType<typeof createPageBridge>>();
    useEffect(() => {
      const created = createPageBridge({
        groupSlug,
        groupSlugs,
        bridgeKey,
        getNavigation: () => getNavigation(),
        vyk,
        // The ref is read at each call, because the frame is unmounted while the failure is shown;
        // push then answers false.
        push: (text) => frame.current?.push(text) ?? false,
        redraw: () => redrawNow(),
        showFailure: () => setHasFailed(true),
      });
      setBridge(created);
      // Closes the bridge on unmount, or before another is made for a new key.
      return created.close;
    }, [bridgeKey, vyk]);

    const onFocus = useEffectEvent(() => {
      console.log('pageScreen:focus', groupSlug, getZstoreStateVersion());
      const appHeaders = getAppHeadersSync();
      // Brings the frame back in place of the failure, so returning to the screen also counts as a
      // retry.
      if (hasFailed) setHasFailed(false);
      // With the same token the page keeps its state and is merely told of the focus. After a
      // login or logout, say, the token differs and the page is loaded with the new headers.
      if (appHeaders[TOKEN] === shown.appHeaders[TOKEN]) {
        bridge?.pushFocus();
        return;
      }
      console.log('focus:forceUpdate');
      redraw(appHeaders);
    });
    useEffect(() => {
      const stopFocus = navigation.addListener('focus', () => onFocus());
      const stopBlur = navigation.addListener('blur', () => {
        // Drops the title kept under this slug when the screen is left; pages on a tab keep
        // theirs.
        if (!tabbarPaths.includes(groupSlug)) navbarTitleStore.setNavbarTitle({ key: groupSlug, value: null });
      });
      return () => {
        stopFocus();
        stopBlur();
      };
    }, [navigation]);

    useEffect(() => {
      if (!bridge) return undefined;
      const onPush = ({ extras }: AppEvents[typeof EVENT_PUSH_MESSAGE][0]) => {
        // Other kinds of push, and a 'goto' without an address, are ignored here.
        if (extras?.type !== 'goto' || !extras.vyk_href) return;
        const [path, search = ''] = extras.vyk_href.split('?');
        bridge.goToVykHref(path, getUrlParamsAsFarAsPossible(search), {}, getAllGlobalLocals());
      };
      globalEvents.on(EVENT_PUSH_MESSAGE, onPush);
      return () => globalEvents.removeListener(EVENT_PUSH_MESSAGE, onPush);
    }, [bridge]);

    useStatusBarWithKeyboard();
    useEffect(() => {
      // The answer isn't awaited or used; the page is shown whatever the user chooses.
      if (USE_HOME_PERMISSIONS) void requestAllPermissions(homePermissions);
    }, []);

    const { top, bottom } = useInsets();
    // Keeps its identity until the bridge changes, and discards the promise, as the frame expects
    // no answer.
    const onMessage = useCallback((text: string) => void bridge?.onMessage(text), [bridge]);
    return (
      <KeyboardAvoidingView
        keyboardVerticalOffset={headerShown ? getDefaultHeaderHeight(false, top) : 0}
        style={{ backgroundColor: colors.white }}
      >
        <ComNavBar hiddenHeader hiddenStatusBar theme={theme} statusBarBackgroundColor={headerStyle.backgroundColor} />
        {hasFailed ? (
          <WaitingScreen hasFailed failure="加载失败，点击重试" onRetry={() => setHasFailed(false)} />
        ) : (
          <PageFrame ref={frame} html={shown.html} baseUrl={getBaseUrl()} bridgeKey={bridgeKey} onMessage={onMessage} />
        )}
        {/* A page on a tab stands above the tab bar. */}
        {!tabbarPaths.includes(groupSlug) && <View style={{ height: bottom }} />}
      </KeyboardAvoidingView>
    );
  }

  /** A keyboard that comes or goes can leave the status bar with another look. */
  function useStatusBarWithKeyboard() {
    // The empty list is enough: theme and headerStyle belong to the factory call and don't change
    // between renders.
    useEffect(() => {
      // The icons are the reverse of the theme: a 'dark' header gets light icons, so they stand
      // out.
      const restore = () =>
        setStatusBar({ icons: theme === 'dark' ? 'light' : 'dark', backgroundColor: headerStyle.backgroundColor });
      // iOS announces a move with the Will pair, while Android reports it with the Did pair, so
      // both are needed.
      const events = ['keyboardWillShow', 'keyboardWillHide', 'keyboardDidShow', 'keyboardDidHide'] as const;
      const subscriptions = events.map((event) => Keyboard.addListener(event, restore));
      return () => subscriptions.forEach((subscription) => subscription.remove());
    }, []);
  }

  WebPageScreen.slug = groupSlug;
  return WebPageScreen;
}

const homePermissions = [
  'android.permission.CAMERA',
  'android.permission.RECORD_AUDIO',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
] satisfies Permission[];

/**
 * Call it outside of rendering: each call makes a new component type with its own cache, and React
 * would remount the screen for every new type.
 */
export const webPageScreenOf = (groupSlug: string) =>
  PageScreenFactory({ groupSlug, groupSlugs: appConfig.pages, tabbarPaths: appConfig.tabbarPaths, buildPage });
