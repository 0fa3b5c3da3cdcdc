import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { onBackKey } from '../platform/backKey';
import { getScreenInfo } from '../runtime/screenInfo';
import { ImageViewer } from './imageViewer/ImageViewer';
import { createOverlayState } from './overlayState';

const preview = createOverlayState(
  'usePreviewImage.show',
  { urls: [] as string[], current: '' },
  (urls: string[], current: string) => ({ isVisible: true, urls, current }),
);

const safeAreaHeight = getScreenInfo().safeAreaHeight;

function Preview({ urls, current }: { urls: string[]; current: string }) {
  return (
    <ImageViewer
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

export function PreviewImageSibling() {
  const { isVisible, urls, current, layer } = preview.useOverlay();
  useEffect(() => (isVisible ? onBackKey(preview.hide) : undefined), [isVisible]);
  if (!isVisible) return null;
  return (
    <View style={[StyleSheet.absoluteFill, { zIndex: layer }]}>
      <Preview key={[current, ...urls].join()} urls={urls} current={current} />
    </View>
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
  count: { fontSize: 17, color: '#FFF' },
});
