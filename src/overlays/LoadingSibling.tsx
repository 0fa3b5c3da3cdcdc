/*
 * Covers the page with a mask and a spinner while loading is enabled. The enabling event sets
 * visibility and text, and the toast store is observed as well, because a centred toast and the
 * box would lie on the same spot. The layer from the overlay state decides what the mask lies
 * above.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useCtrans } from '../net/translations';
import { colors } from '../runtime/looks';
import { useObserved } from '../runtime/observable';
import { toastStore } from '../runtime/toasts';
import { createOverlayState } from './overlayState';

/**
 * A missing text becomes an empty one, for which the spinner is drawn alone.
 */
const loading = createOverlayState('useLoadingSibling.enable', { text: '' }, (isVisible: boolean, text?: string) => ({
  isVisible,
  text: text ?? '',
}));

export function LoadingSibling() {
  const { isVisible, text, layer } = loading.useOverlay();
  const toast = useObserved(toastStore);
  const { t } = useCtrans();
  // Stands after the hooks, since React needs them called in the same order at each render.
  if (!isVisible) return null;
  return (
    <View style={[styles.mask, { zIndex: layer }]}>
      {/* A toast in the middle takes the box's place; the page stays covered. */}
      {toast?.position !== 'center' && (
        <View style={styles.box} accessibilityLiveRegion="polite">
          <ActivityIndicator size="large" color={colors.white} />
          {text ? (
            <Text numberOfLines={2} style={styles.text}>
              {t(text)}
            </Text>
          ) : null}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 120,
    height: 120,
    borderRadius: 8,
    padding: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { marginTop: 8, fontSize: 14, lineHeight: 20, color: colors.white, textAlign: 'center' },
});
