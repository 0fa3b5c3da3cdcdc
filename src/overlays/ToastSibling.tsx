/*
 * Shows the current toast in a box above the app, taken from two stores, and draws nothing while
 * both are empty.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useCtrans } from '../net/translations';
import { colors } from '../runtime/looks';
import { useObserved } from '../runtime/observable';
import { noticeStore, toastStore } from '../runtime/toasts';

export function ToastSibling() {
  const ordinary = useObserved(toastStore);
  // A notice covers an ordinary toast without removing it from its store. Both stores are read on
  // every render, as hooks must not be skipped.
  const toast = useObserved(noticeStore) ?? ordinary;
  const { t } = useCtrans();
  if (!toast) return null;
  return (
    <View pointerEvents="none" style={[styles.layer, styles[toast.position]]}>
      <View style={styles.box} accessibilityLiveRegion="polite">
        <Text style={styles.text}>{t(toast.title)}</Text>
      </View>
    </View>
  );
}

/**
 * The toast's position picks center, top or bottom by name, so these keys must match its values.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingHorizontal: 40 },
  center: { justifyContent: 'center' },
  top: { justifyContent: 'flex-start', paddingTop: 100 },
  bottom: { justifyContent: 'flex-end', paddingBottom: 150 },
  box: { backgroundColor: 'rgba(0, 0, 0, 0.8)', borderRadius: 8, paddingHorizontal: 16, paddingVertical: 10 },
  text: { color: colors.white, fontSize: 15, lineHeight: 21, textAlign: 'center' },
});
