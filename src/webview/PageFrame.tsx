import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { originOf } from '../net/webAddress';
import { encodeForScript } from './buildPage';

export interface PageFrameHandle {
  /** Hands a text to the page that was loaded; answers false when there is none. */
  push(text: string): boolean;
}

export interface PageFrameProps {
  ref?: Ref<PageFrameHandle>;
  html: string;
  /** The address under which the page runs. */
  baseUrl: string;
  /** What the page proves itself with. */
  bridgeKey: string;
  onMessage(text: string): void;
}

const FOCUS_AGAIN_DELAY = 100;

/** Newer web views name the sender's origin, older ones its whole address. */
const isSentBy = (baseUrl: string, sender: string) =>
  sender.startsWith(baseUrl) || sender.replace(/\/$/, '') === originOf(baseUrl);

/** Shows a page whose text the app has built. */
export function PageFrame({ ref, html, baseUrl, onMessage }: PageFrameProps) {
  const webView = useRef<WebView<object>>(null);
  const [crashes, setCrashes] = useState(0);

  useImperativeHandle(ref, () => ({
    push(text) {
      if (!webView.current) return false;
      webView.current.injectJavaScript(`try {
        if (window.location.href.indexOf(decodeURIComponent('${encodeForScript(baseUrl)}')) === 0) {
          window.DarurBridge.pushMessage(decodeURIComponent('${encodeForScript(text)}'));
        }
      } catch (error) {}
      true;`);
      return true;
    },
  }));

  useEffect(() => {
    webView.current?.requestFocus();
    const timer = setTimeout(() => webView.current?.requestFocus(), FOCUS_AGAIN_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const reload = () => {
    console.warn('Content process terminated, reloading');
    setCrashes((count) => count + 1);
  };

  return (
    <WebView<object>
      key={crashes}
      ref={webView}
      style={styles.page}
      source={{ html, baseUrl }}
      originWhitelist={['*']}
      textZoom={100}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      decelerationRate="normal"
      applicationNameForUserAgent="darur/1.0.0"
      onMessage={({ nativeEvent: { url, data } }) => {
        if (isSentBy(baseUrl, url)) onMessage(data);
      }}
      onError={({ nativeEvent }) => console.warn('renderError', nativeEvent.code, nativeEvent.description)}
      onRenderProcessGone={reload}
      onContentProcessDidTerminate={reload}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
