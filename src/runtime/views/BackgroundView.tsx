/*
 * Draws a picture that fills its container, with the children over it because they come later.
 * imageStyle follows absoluteFill in the style array, so it can override the fill.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Image, type ZorbelcImageProps } from './ZorbelcImage';

interface Props {
  src?: string | null;
  mode?: ZorbelcImageProps['mode'];
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  children?: ReactNode;
}

/** A view with a picture behind what it holds. */
export function BackgroundView({ src, mode, style, imageStyle, children }: Props) {
  return (
    <View style={style}>
      <Image src={src} mode={mode} style={[StyleSheet.absoluteFill, imageStyle]} />
      {children}
    </View>
  );
}
