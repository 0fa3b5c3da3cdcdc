import { useEffect } from 'react';
import { StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { useCtrans } from '../net/translations';
import { originOf } from '../net/webAddress';
import { openBrowser, openWithSystem } from '../platform/links';
import { colors } from './looks';
import { Touchable } from './views/Touchable';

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

/** The system lets no app but a developer's build load what isn't encrypted. A browser may. */
const needsBrowser = (url: string) => !__DEV__ && /^http:/i.test(url);

/** For any other scheme the package first asks whether there is an app, and Android denies that even of its dialler. */
const handledSchemes = ['http://*', 'https://*', 'tel:*', 'mailto:*'];

function PageInBrowser({ url, style }: Pick<WebPageProps, 'url' | 'style'>) {
  const { t } = useCtrans();
  useEffect(() => void openBrowser(url), [url]);
  return (
    <Touchable accessibilityRole="link" style={[styles.inBrowser, style]} onPress={() => void openBrowser(url)}>
      <Text style={styles.link}>{t('在浏览器中打开')}</Text>
    </Touchable>
  );
}

/** A page of the web inside a screen. */
export function WebPage(props: WebPageProps) {
  const { url, data, onMessage, isWhole = false, isBoundToOrigin, style } = props;
  if (needsBrowser(url)) return <PageInBrowser url={url} style={style} />;
  const isOwn = (address: string) => originOf(address) === originOf(url);
  /** Android asks only where links and redirects would take the page itself, never what its frames load. */
  const mayLoad = ({ url: next }: { url: string }) => {
    const isForSystem = /^(tel|mailto):/.test(next);
    if (!isForSystem && !needsBrowser(next) && (!isBoundToOrigin || isOwn(next))) return true;
    void (isForSystem ? openWithSystem : openBrowser)(next);
    return false;
  };
  return (
    <WebView<object>
      style={[styles.page, style]}
      source={{ uri: url }}
      originWhitelist={handledSchemes}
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
      onShouldStartLoadWithRequest={mayLoad}
      onMessage={({ nativeEvent }) => {
        if (isOwn(nativeEvent.url)) onMessage?.(nativeEvent.data);
      }}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'transparent' },
  inBrowser: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  link: { fontSize: 15, color: colors.accent },
});
