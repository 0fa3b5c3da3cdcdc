/*
 * Asks for the permissions on mount and shows a notice until they are granted. Then it loads the
 * first address, or the configured one, with an optional second page below it. Both pages send
 * their messages to one handler, which can go back or write to storage.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View, type Permission } from 'react-native';
import { settings } from '../../config/settings';
import { isWebAddress } from '../../net/webAddress';
import { requestAllPermissions } from '../../platform/permissions';
import { useInsets } from '../../runtime/insets';
import { colors } from '../../runtime/looks';
import { navigateBackFactory, type ScreenNavigation } from '../../runtime/navigate';
import { KeyboardAvoidingView } from '../../runtime/views';
import { WebPage } from '../../runtime/WebPage';
import { wx } from '../../webview/darurProxy';

interface WebRTCScreenProps {
  navigation: ScreenNavigation;
  route: { params?: { url?: string; url2?: string } };
}

const permissions: Permission[] = [
  'android.permission.CAMERA',
  'android.permission.RECORD_AUDIO',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
];

/** Links carry these addresses encoded, and the navigation may have decoded them already. */
function readAddress(text?: string): string | undefined {
  // Text that is already an address is left alone: decoding again would turn a %26 inside a query
  // value into a real &.
  if (!text || isWebAddress(text)) return text;
  try {
    return decodeURIComponent(text);
  } catch {
    // decodeURIComponent throws on a malformed escape such as '%zz'; the raw text then goes on to
    // the isWebAddress checks.
    return text;
  }
}

/** One or two pages of the web that need the camera and the microphone. */
export function WebRTCScreen({ navigation, route }: WebRTCScreenProps) {
  const { top, bottom } = useInsets();
  // Also stays false when the request is refused or fails, so the notice remains.
  const [isAllowed, setIsAllowed] = useState(false);
  useEffect(() => {
    requestAllPermissions(permissions).then(setIsAllowed, (error) => console.warn('webrtc:permissions', error));
  }, []);

  const onMessage = async (text: string) => {
    // Covers text that isn't JSON as well as a failed storage call; either is logged and the
    // screen goes on.
    try {
      const { action, params } = JSON.parse(text);
      console.log('webrtc:message', action);
      if (action === 'navigateBack') navigateBackFactory(() => navigation)();
      // Awaited so that a rejection lands in the catch below.
      if (action === 'setStorage') await wx.vykSetStorage(params);
    } catch (error) {
      console.error('webrtc:message', error);
    }
  };

  // With || an empty address falls back to the setting too, which ?? would let through.
  const url = readAddress(route.params?.url) || settings.webrtcUrl;
  const url2 = readAddress(route.params?.url2);
  // Comes before the pages are rendered, so they don't load until the permissions are there.
  if (!isAllowed) return <Notice text="请授权使用" />;
  if (!isWebAddress(url)) return <Notice text="请提供 URL 参数" />;
  return (
    <KeyboardAvoidingView style={styles.root}>
      <View style={[styles.pages, { marginTop: top, marginBottom: bottom }]}>
        <View style={styles.upper}>
          <WebPage url={url} onMessage={onMessage} isBoundToOrigin />
        </View>
        {isWebAddress(url2) && (
          <View style={styles.lower}>
            <WebPage url={url2} onMessage={onMessage} isBoundToOrigin />
          </View>
        )}
      </View>
    </KeyboardAvoidingView>
  );
}

const Notice = ({ text }: { text: string }) => (
  <View style={styles.notice}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * Two pages share the height 6 to 4; a single one fills it, having no sibling to share with.
 */
const styles = StyleSheet.create({
  root: { backgroundColor: colors.white },
  pages: { flex: 1 },
  upper: { flex: 6 },
  lower: { flex: 4 },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
  text: { fontSize: 15, color: colors.textSecondary },
});
