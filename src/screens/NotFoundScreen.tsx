/*
 * Tells the user that the screen does not exist and offers a link to the start. The link replaces
 * this screen with Root instead of pushing Root on top, so going back from there does not lead to
 * this message again.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '../runtime/looks';
import { Touchable } from '../runtime/views/Touchable';

export function NotFoundScreen() {
  const navigation = useNavigation();
  return (
    <View style={styles.root}>
      <Text style={styles.title}>This screen not exist.</Text>
      <Touchable
        accessibilityRole="link"
        style={styles.link}
        onPress={() => navigation.dispatch(StackActions.replace('Root'))}
      >
        <Text style={styles.linkText}>Go to home screen!</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20, backgroundColor: colors.white },
  title: { fontSize: 20, fontWeight: 'bold' },
  link: { marginTop: 15, paddingVertical: 15 },
  linkText: { fontSize: 14, color: '#2e78b7' },
});
