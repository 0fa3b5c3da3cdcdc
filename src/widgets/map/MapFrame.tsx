import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export interface MapFrameHandle {
  push(message: { type: string; payload: object }): void;
}

export interface MapFrameProps {
  ref?: Ref<MapFrameHandle>;
  html: string;
  onMessage: (text: string) => void;
  /** The system has ended the page, to save memory or after a crash. */
  onEnd: () => void;
}

/** The map's document in a web view that neither scrolls nor takes the focus. */
export function MapFrame({ ref, html, onMessage, onEnd }: MapFrameProps) {
  const webView = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({
    push(message) {
      const text = encodeURIComponent(JSON.stringify(message)).replaceAll("'", '%27');
      webView.current?.injectJavaScript(
        `try { DarurBridge.pushMessage(JSON.parse(decodeURIComponent('${text}'))); } catch (error) {}
        true;`,
      );
    },
  }));
  return (
    <WebView<object>
      ref={webView}
      style={styles.frame}
      source={{ html }}
      originWhitelist={['*']}
      textZoom={100}
      bounces={false}
      scrollEnabled={false}
      // Or a page that scrolls takes what is dragged up or down.
      nestedScrollEnabled
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      decelerationRate="normal"
      applicationNameForUserAgent="zorbel-webview/1.0.0"
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onRenderProcessGone={onEnd}
      onContentProcessDidTerminate={onEnd}
    />
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: 'transparent' } });
