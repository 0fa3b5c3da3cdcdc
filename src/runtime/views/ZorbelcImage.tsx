import { Image as ExpoImage, type ImageContentFit, type ImageProps } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import type { Dataset } from './dataset';
import { ZorbelcView, type ZorbelcViewProps } from './ZorbelcView';

export interface ZorbelcImageProps {
  /** An address, or the same as {`uri`}. */
  source?: string | { uri?: string | null } | number | null;
  src?: string | null;
  /** With "widthFix" the height follows from the width and the picture's proportions, with "heightFix" the reverse. */
  mode?: 'aspectFill' | 'aspectFit' | 'widthFix' | 'heightFix' | 'scaleToFill';
  contentFit?: ImageContentFit;
  style?: StyleProp<ImageStyle>;
  dataset?: Dataset;
  onClick?: ZorbelcViewProps['onClick'];
  /** What it says that no text beside it does. Without one a screen reader passes it by. */
  accessibilityLabel?: string;
}

const fits: Record<NonNullable<ZorbelcImageProps['mode']>, ImageContentFit> = {
  aspectFill: 'cover',
  aspectFit: 'contain',
  widthFix: 'contain',
  heightFix: 'contain',
  scaleToFill: 'fill',
};

const followingSides = { widthFix: 'height', heightFix: 'width' } as const;

/** A picture that keeps its place while it loads, and stays empty when it can't be had. */
export function Image({ source, src, mode, contentFit, style, accessibilityLabel = '' }: ZorbelcImageProps) {
  const address = source ?? src;
  const uri = typeof address === 'object' ? address?.uri : address;
  const followingSide = mode === 'widthFix' || mode === 'heightFix' ? followingSides[mode] : undefined;
  const [aspectRatio, setAspectRatio] = useState<number>();
  const fixed = followingSide && aspectRatio ? { [followingSide]: undefined, aspectRatio } : undefined;
  return (
    <ExpoImage
      source={uri || undefined}
      contentFit={contentFit ?? (mode ? fits[mode] : 'cover')}
      style={(fixed ? { ...StyleSheet.flatten(style), ...fixed } : style) as ImageProps['style']}
      onLoad={followingSide && (({ source: { width, height } }) => height > 0 && setAspectRatio(width / height))}
      recyclingKey={typeof uri === 'string' ? uri : undefined}
      accessibilityLabel={accessibilityLabel}
      accessible={Boolean(accessibilityLabel)}
    />
  );
}

export function ZorbelcImage({ onClick, dataset, ...rest }: ZorbelcImageProps) {
  if (!onClick) return <Image {...rest} />;
  return (
    <ZorbelcView onClick={onClick} dataset={dataset}>
      <Image {...rest} />
    </ZorbelcView>
  );
}
