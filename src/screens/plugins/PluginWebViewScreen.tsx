import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWebAddress } from '../../net/webAddress';
import { ComNavBar } from '../../runtime/ComNavBar';
import { colors } from '../../runtime/looks';
import { WebPage } from '../../runtime/WebPage';

interface PluginWebViewScreenProps {
  route: { params?: { url?: string; title?: string } };
}

/** Any page of the web, under the app's own header. */
export function PluginWebViewScreen({ route }: PluginWebViewScreenProps) {
  const { url, title = '预览' } = route.params ?? {};
  const { left, right, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.root, { paddingLeft: left, paddingRight: right, paddingBottom: bottom }]}>
      <ComNavBar title={title} />
      {isWebAddress(url) ? <WebPage url={url} /> : <Text style={styles.text}>请提供 URL</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.white },
  text: { marginTop: 80, fontSize: 15, color: colors.textSecondary, textAlign: 'center' },
});
