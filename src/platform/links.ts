import { Linking } from 'react-native';

/** Opens a page in the app's own browser tab; a failure is logged, since nobody waits for it. */
export async function openBrowser(url: string): Promise<void> {
  try {
    const WebBrowser = await import('expo-web-browser');
    await WebBrowser.openBrowserAsync(url);
  } catch (error) {
    console.warn('openBrowser:error', url, error);
  }
}

/** Hands an address to the system: a browser, the dialler, a map. */
export async function openWithSystem(url: string): Promise<void> {
  try {
    await Linking.openURL(url);
  } catch (error) {
    console.warn('openURL:error', url, error);
  }
}
