import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { onBackKey } from '../platform/backKey';
import { colors } from '../runtime/looks';
import { getScreenInfo } from '../runtime/screenInfo';
import { lazyView } from '../runtime/lazyView';
import { createOverlayState } from './overlayState';

const preview = createOverlayState(
  'usePreviewImage.show',
  { urls: [] as string[], current: '' },
  (urls: string[], current: string) => ({ isVisible: true, urls, current }),
);

const safeAreaHeight = getScreenInfo().safeAreaHeight;

const ImageViewer = lazyView(async () => (await import('./imageViewer/ImageViewer')).ImageViewer);

export function PreviewImageSibling() {
  const { isVisible, urls, current, layer } = preview.useOverlay();
  useEffect(() => (isVisible ? onBackKey(preview.hide) : undefined), [isVisible]);
  if (!isVisible) return null;
  return (
    <ImageViewer
      key={[current, ...urls].join()}
      style={{ zIndex: layer }}
      images={urls.map((uri) => ({ uri }))}
      imageIndex={Math.max(0, urls.indexOf(current))}
      onRequestClose={preview.hide}
      renderFooter={(imageIndex) => (
        <View style={styles.footer}>
          <Text style={styles.count}>{`${Math.min(imageIndex + 1, urls.length)} / ${urls.length}`}</Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  footer: {
    height: 64 + safeAreaHeight,
    paddingBottom: safeAreaHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000077',
  },
  count: { fontSize: 17, color: colors.white },
});
