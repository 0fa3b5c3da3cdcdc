/* What a phone has and the preset lacks. Only the native halves are replaced: all of the app's own code runs. */
import 'react-native-gesture-handler/jestSetup';
import '@shopify/flash-list/jestSetup';
import { UIManager } from 'react-native';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// The stack's screens look whether their native view is linked.
Object.assign(UIManager, { getViewManagerConfig: () => ({}) });
