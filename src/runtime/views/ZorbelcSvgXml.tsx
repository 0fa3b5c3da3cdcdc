/*
 * Draws SVG markup so that it fills a View, which alone decides the size.
 */
import { SvgXml } from 'react-native-svg';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  xml?: string | null;
  style?: StyleProp<ViewStyle>;
  rootStyle?: StyleProp<ViewStyle>;
}

export function ZorbelcSvgXml({ xml, style, rootStyle }: Props) {
  // `style` comes last and wins over `rootStyle`.
  const flat = StyleSheet.flatten([rootStyle, style]);
  return <View style={flat}>{xml ? <SvgXml xml={xml} width="100%" height="100%" /> : null}</View>;
}
