/*
 * Paints a diagonal gradient with a faint white landscape over it, and lays the caller's children
 * on top. The drawing fills the banner whatever its height, so only the gradient's tones and the
 * height differ between pages.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { LinearGradientView } from '../../../runtime/views';

interface Props {
  /** From the top left to the bottom right. */
  tones: readonly [from: string, to: string];
  /** In design pixels. */
  height: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The coloured head of a personal page: a sun over hills, behind the children. */
export function Banner({ tones, height, style, children }: Props) {
  const { pm } = usePage();
  const size = { width: pm(320), height: pm(height) };
  // The caller's style comes last and can override the size. The drawing is anchored at the
  // bottom: at height 120 its scale stays 1 and the top 80 of its 200 units are cut, while at 240
  // it grows by 1.2 and loses its sides.
  return (
    <LinearGradientView colors={tones} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[size, style]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%" viewBox="0 0 320 200" preserveAspectRatio="xMidYMax slice">
          <Circle cx="248" cy="122" r="64" fill={colors.white} opacity="0.07" />
          <Circle cx="248" cy="122" r="38" fill={colors.white} opacity="0.07" />
          <Path d="M0 158c46-30 82-34 122-12s70 18 108-6 62-22 90-10v70H0Z" fill={colors.white} opacity="0.08" />
          <Path d="M0 180c60-22 104-18 152 0s104 14 168-14v34H0Z" fill={colors.white} opacity="0.1" />
        </Svg>
      </View>
      {children}
    </LinearGradientView>
  );
}
