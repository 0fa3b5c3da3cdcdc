import { Image as ExpoImage, type ImageContentFit } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';
import { ZorbelcView, type ZorbelcViewProps } from './ZorbelcView';

export interface ZorbelcImageProps {
  /** An address, or the same as {`uri`}. */
  source?: string | { uri?: string | null } | number | null;
  src?: string | null;
  mode?: 'aspectFill' | 'aspectFit' | 'widthFix' | 'heightFix' | 'scaleToFill';
  contentFit?: ImageContentFit;
  style?: StyleProp<ImageStyle>;
  dataset?: Record<string, any>;
  onClick?: ZorbelcViewProps['onClick'];
  accessibilityLabel?: string;
}

const fits: Record<NonNullable<ZorbelcImageProps['mode']>, ImageContentFit> = {
  aspectFill: 'cover',
  aspectFit: 'contain',
  widthFix: 'contain',
  heightFix: 'contain',
  scaleToFill: 'fill',
};

/** A picture that keeps its place while it loads, and stays empty when it can't be had. */
export function Image({ source, src, mode, contentFit, style, accessibilityLabel }: ZorbelcImageProps) {
  const address = source ?? src;
  const uri = typeof address === 'object' ? address?.uri : address;
  return (
    <ExpoImage
      source={uri || undefined}
      contentFit={contentFit ?? (mode ? fits[mode] : 'cover')}
      style={style as any}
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
