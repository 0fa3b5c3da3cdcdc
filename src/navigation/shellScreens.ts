/*
 * Describes the shell's screens as data, from which `RootNavigator` makes one stack screen each.
 * The dynamic import sits inside the function given to `lazyScreen`, which keeps the module's code
 * from loading along with this list.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { lazyScreen } from '../runtime/lazyScreen';

interface ShellScreen {
  /**
   * Has to be unique in the root stack, where it also serves as the React key. `shellLinks` refers
   * to some screens by this name in a browser, so a renamed screen must be renamed there too.
   */
  name: string;
  component: ComponentType<any>;
  /**
   * The title stands here untranslated, since `RootNavigator` passes it through `t`. Without one,
   * as for `plugin-webview`, it stays undefined.
   */
  options: NativeStackNavigationOptions;
}

/** The screens that are no pages of the design. Each is loaded when it is first opened. */
export const shellScreens: ShellScreen[] = [
  {
    name: 'debug',
    component: lazyScreen(async () => (await import('../screens/DebugScreen')).DebugScreen, { hiddenHeader: true }),
    options: { title: '调试页面' },
  },
  {
    name: 'charge',
    component: lazyScreen(async () => (await import('../screens/charge/ChargeScreen')).ChargeScreen, {
      hiddenHeader: true,
    }),
    options: { title: '立即支付' },
  },
  {
    name: 'plugin-lexical',
    component: lazyScreen(async () => (await import('../screens/plugins/PluginLexicalScreen')).PluginLexicalScreen, {
      hiddenHeader: true,
    }),
    options: { title: '编辑富文本' },
  },
  {
    name: 'plugin-webview',
    component: lazyScreen(async () => (await import('../screens/plugins/PluginWebViewScreen')).PluginWebViewScreen),
    options: { headerShown: false },
  },
  {
    name: 'plugin-webrtc',
    component: lazyScreen(async () => (await import('../screens/plugins/WebRTCScreen')).WebRTCScreen),
    options: { title: '网页', headerShown: false },
  },
  {
    name: 'plugin-barcode',
    component: lazyScreen(async () => (await import('../screens/BarcodeScreen')).BarcodeScreen, { hiddenHeader: true }),
    options: { title: '扫码', headerShown: false },
  },
];
