import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../runtime/filters';
import { useResizeContext } from '../runtime/scale';
import { Image } from '../runtime/views';

interface ImageBoxProps {
  /** A stored file's key or a full address. */
  image?: string | null;
  fop?: string | null;
  /** In design pixels, also as a text such as "320px". */
  width?: number | string;
  height?: number | string;
  children?: ReactNode;
}

/** A picture of a fixed size with the children over it. */
export function ImageBox({ image, fop, width, height, children }: ImageBoxProps) {
  const { pm } = useResizeContext();
  const size = { width: pm(width), height: pm(height) };
  return (
    <View style={size}>
      <Image src={qiniu(image, fop)} style={[styles.image, size]} />
      <View style={styles.slot}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ image: { position: 'absolute', top: 0, left: 0 }, slot: { zIndex: 10 } });
