/* What a phone has and the preset lacks. Only the libraries' halves are replaced: all of the app's own code runs. */
import '@shopify/flash-list/jestSetup';
import { Component } from 'react';
import { PermissionsAndroid, UIManager } from 'react-native';
import 'react-native-gesture-handler/jestSetup';
import { installNativeModule } from '../../platform/testing/nativeModules';

class mockWebView extends Component {
  requestFocus() {}
  injectJavaScript() {}
  postMessage() {}
  render = () => null;
}
jest.mock('react-native-webview', () => ({ WebView: mockWebView }));

/** Whether the user allows whatever is asked for. */
export const user = { allows: true };
/** How the phone tells a refusal: the app logs it, and goes on. */
export const REFUSAL = 'Not authorized to use location services';

const answer = async () => ({
  status: user.allows ? 'granted' : 'denied',
  granted: user.allows,
  canAskAgain: user.allows,
});
installNativeModule('LocationModuleNext', {
  getForegroundPermissions: answer,
  requestForegroundPermissions: answer,
  async getPosition() {
    if (!user.allows) throw new Error(REFUSAL);
    return { coordinates: { latitude: 30.27, longitude: 120.16 }, timestamp: Date.now() };
  },
  BackgroundSession: class {
    static stop = async () => {};
    status() {}
  },
});

// The stack's screens look whether their native view is linked.
Object.assign(UIManager, { getViewManagerConfig: () => ({}) });

const permissionAnswer = () => (user.allows ? 'granted' : 'never_ask_again');
Object.assign(PermissionsAndroid, {
  check: async () => user.allows,
  request: async () => permissionAnswer(),
  requestMultiple: async (names: string[]) => Object.fromEntries(names.map((name) => [name, permissionAnswer()])),
});
