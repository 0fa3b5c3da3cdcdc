/*
 * Shows a list of images full screen with a counter below. The show event brings the addresses and
 * the current one, and the viewer's close request and the back key both end in `preview.hide`.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { onBackKey } from '../platform/backKey';
import { useInsets } from '../runtime/insets';
import { colors } from '../runtime/looks';
import { lazyView } from '../runtime/lazyView';
import { createOverlayState } from './overlayState';

const preview = createOverlayState(
  'usePreviewImage.show',
  { urls: [] as string[], current: '' },
  (urls: string[], current: string) => ({ isVisible: true, urls, current }),
);

const ImageViewer = lazyView(async () => (await import('./imageViewer/ImageViewer')).ImageViewer);

export function PreviewImageSibling() {
  const { isVisible, urls, current, layer } = preview.useOverlay();
  const { bottom } = useInsets();
  // Listens for the back key only while visible; what `onBackKey` returns serves as the effect's
  // cleanup.
  useEffect(() => (isVisible ? onBackKey(preview.hide) : undefined), [isVisible]);
  // The key joins the current address and the list, so another request mounts a fresh viewer. A
  // `current` missing from the list gives -1, raised to 0 for the first image.
  if (!isVisible) return null;
  return (
    <ImageViewer
      key={[current, ...urls].join()}
      style={{ zIndex: layer }}
      images={urls.map((uri) => ({ uri }))}
      imageIndex={Math.max(0, urls.indexOf(current))}
      onRequestClose={preview.hide}
      renderFooter={(imageIndex) => (
        <View style={[styles.footer, { height: 64 + bottom, paddingBottom: bottom }]}>
          <Text style={styles.count}>{`${Math.min(imageIndex + 1, urls.length)} / ${urls.length}`}</Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  footer: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000077',
  },
  count: { fontSize: 17, color: colors.white },
});
