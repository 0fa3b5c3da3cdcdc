import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { originOf } from '../net/webAddress';
import { openBrowser } from '../platform/links';

export interface WebPageProps {
  /** A page of the web; nothing else can be shown. */
  url: string;
  /** What the page finds as `injectedJavaScriptBeforeContentLoadedData` before its own scripts run. */
  data?: object;
  /** Gets the texts that the page posts, and none of a page that the view has moved on to. */
  onMessage?: (text: string) => void;
  /** For a view as high as its page, which has nothing to scroll. */
  isWhole?: boolean;
  /**
   * For a page that may use the camera. Android lets every page of a view have what the app has, so one of another
   * origin opens in the in-app browser instead.
   */
  isBoundToOrigin?: boolean;
  style?: StyleProp<ViewStyle>;
}

const defineData = (data: object) => {
  const text = encodeURIComponent(JSON.stringify(data)).replaceAll("'", '%27');
  return `window.injectedJavaScriptBeforeContentLoadedData = JSON.parse(decodeURIComponent('${text}')); true;`;
};

/** A page of the web inside a screen. */
export function WebPage({ url, data, onMessage, isWhole = false, isBoundToOrigin, style }: WebPageProps) {
  const isOwn = (address: string) => originOf(address) === originOf(url);
  const mayLoad = ({ url: next, isTopFrame }: { url: string; isTopFrame: boolean }) => {
    if (!isTopFrame || isOwn(next)) return true;
    void openBrowser(next);
    return false;
  };
  return (
    <WebView<object>
      style={[styles.page, style]}
      source={{ uri: url }}
      injectedJavaScriptBeforeContentLoaded={data && defineData(data)}
      textZoom={100}
      bounces={false}
      scrollEnabled={!isWhole}
      showsVerticalScrollIndicator={!isWhole}
      overScrollMode="never"
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      decelerationRate="normal"
      hideKeyboardAccessoryView
      keyboardDisplayRequiresUserAction={false}
      applicationNameForUserAgent="zorbel-webview/1.0.0"
      onShouldStartLoadWithRequest={isBoundToOrigin ? mayLoad : undefined}
      onMessage={({ nativeEvent }) => {
        if (isOwn(nativeEvent.url)) onMessage?.(nativeEvent.data);
      }}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
