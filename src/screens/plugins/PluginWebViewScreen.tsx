/*
 * Shows the address from the route in a web page below the app's header, or a notice in its place
 * when isWebAddress rejects it.
 */
import { StyleSheet, Text } from 'react-native';
import { isWebAddress } from '../../net/webAddress';
import { ComNavBar } from '../../runtime/ComNavBar';
import { useInsets } from '../../runtime/insets';
import { colors } from '../../runtime/looks';
import { KeyboardAvoidingView } from '../../runtime/views';
import { WebPage } from '../../runtime/WebPage';

interface PluginWebViewScreenProps {
  route: { params?: { url?: string; title?: string } };
}

/** Any page of the web, under the app's own header. */
export function PluginWebViewScreen({ route }: PluginWebViewScreenProps) {
  // The default title stands in only for undefined; an empty title stays empty. Missing params
  // leave url undefined, which ends in the notice.
  const { url, title = '预览' } = route.params ?? {};
  // Keeps the page's lower edge above the bottom inset.
  const { bottom } = useInsets();
  return (
    <KeyboardAvoidingView style={styles.root}>
      <ComNavBar title={title} />
      {isWebAddress(url) ? (
        <WebPage url={url} style={{ marginBottom: bottom }} />
      ) : (
        <Text style={styles.text}>请提供 URL</Text>
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  root: { backgroundColor: colors.white },
  text: { marginTop: 80, fontSize: 15, color: colors.textSecondary, textAlign: 'center' },
});
