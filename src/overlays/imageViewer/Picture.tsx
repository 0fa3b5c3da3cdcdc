/*
 * Draws one picture fitted into its page, with a spinner until it is loaded and a message if that
 * fails.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useCtrans } from '../../net/translations';
import { colors } from '../../runtime/looks';
import type { Size } from './zoom';

interface PictureProps {
  uri: string;
  /**
   * Told the picture's own size in its source, not the size at which it is drawn.
   */
  onSize: (size: Size) => void;
}

export function Picture({ uri, onSize }: PictureProps) {
  const { t } = useCtrans();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    // The gestures belong to the viewer: a browser would drag the picture itself away.
    <View style={styles.fill} pointerEvents="none">
      <Image
        source={uri}
        contentFit="contain"
        accessibilityLabel=""
        style={styles.fill}
        onLoad={({ source: { width, height } }) => {
          setState('loaded');
          // A size with a zero in it is held back, because the zoom calculations divide by width
          // and height. Without a report the viewer goes on treating the picture as being as large
          // as the frame.
          if (width && height) onSize({ width, height });
        }}
        onError={() => setState('failed')}
      />
      {state !== 'loaded' && (
        <View style={styles.notice}>
          {state === 'loading' ? (
            <ActivityIndicator color={colors.white} />
          ) : (
            <Text style={styles.text}>{t('图片加载失败')}</Text>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  notice: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, color: '#bbb' },
});
