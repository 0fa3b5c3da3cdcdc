import * as ReactNative from 'react-native';
import { Api } from '../net/api';
import { systemAlert } from '../platform/alert';
import { AsyncStorage } from '../platform/asyncStorage';
import { getSystemInfoSync } from '../platform/device';
import { openBrowser } from '../platform/links';
import { locationService } from '../platform/location';
import { Printer } from '../platform/printer';
import { createSound } from '../platform/sound';
import { positionProvider } from '../runtime/geolocation';

interface Script {
  script: string;
  params?: unknown;
}

/**
 * Runs a script that one of the app's own web pages sends, with the app's services at hand. Ends with what the script
 * returns or hands to `callback`, whichever comes first; a failure ends it with its text.
 */
export function executeScript({ script, params }: Script, wx: object): Promise<unknown> {
  console.log('executeScript', script.length);
  const packages = {
    WebBrowser: { openBrowserAsync: openBrowser },
    Platform: ReactNative.Platform,
    Alert: { alert: systemAlert },
    NativeAsyncStorage: AsyncStorage,
    Location: locationService,
    Geolocation: positionProvider,
    Device: { getSystemInfoSync },
    Api,
    Sound: { createSound },
    Printer,
    ReactNative,
    wx,
  };
  return new Promise((resolve) => {
    try {
      const answer = new Function('context', 'callback', script)({ script, params, packages }, resolve);
      if (typeof answer?.then === 'function') answer.then(resolve, resolve);
      else resolve(answer);
    } catch (error) {
      resolve(String(error));
    }
  });
}
