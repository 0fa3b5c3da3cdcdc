/* What a phone has and the preset lacks. Only the libraries' halves are replaced: all of the app's own code runs. */
import '@shopify/flash-list/jestSetup';
import { Component } from 'react';
import { PermissionsAndroid, UIManager } from 'react-native';
import 'react-native-gesture-handler/jestSetup';

class mockWebView extends Component {
  requestFocus() {}
  injectJavaScript() {}
  postMessage() {}
  render = () => null;
}
jest.mock('react-native-webview', () => ({ WebView: mockWebView }));

jest.mock('expo-location', () => {
  const allowed = async () => ({ status: 'granted', granted: true });
  const position = async () => ({ coords: { latitude: 30.27, longitude: 120.16 }, timestamp: Date.now() });
  return {
    ...jest.requireActual('expo-location'),
    getForegroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    getCurrentPositionAsync: position,
    getLastKnownPositionAsync: position,
  };
});

// The stack's screens look whether their native view is linked.
Object.assign(UIManager, { getViewManagerConfig: () => ({}) });

// The user allows whatever is asked for.
Object.assign(PermissionsAndroid, {
  check: async () => true,
  request: async () => 'granted',
  requestMultiple: async (names: string[]) => Object.fromEntries(names.map((name) => [name, 'granted'])),
});
