/*
 * Draws the round picture of one share item. The item's type is looked up in a table that gives
 * the picture, its colour and size, and the colour of the circle behind it. The component then
 * centres that picture in a circle of fixed size. Sizes in the table are plain numbers, which go
 * through `pm` only as they are drawn.
 */
import Aperture from 'lucide-react-native/icons/aperture';
import Box from 'lucide-react-native/icons/box';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import Globe from 'lucide-react-native/icons/globe';
import Image from 'lucide-react-native/icons/image';
import Link from 'lucide-react-native/icons/link';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { own } from '../../config/own';
import { pm } from '../../runtime/filters';
import { colors, gap, type Icon, type IconProps } from '../../runtime/looks';

/** The set has no makers' marks. */
const WechatMark = ({ size, color }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path
      d="M9.2 4C5 4 1.8 6.7 1.8 10.1c0 1.9 1 3.5 2.6 4.6l-.7 2.2 2.6-1.3c.9.2 1.7.4 2.7.4-.2-.6-.2-1.1-.2-1.7 0-3.2 3-5.8 6.8-5.8h.6C15.6 5.8 12.7 4 9.2 4Zm-2.5 3.1a1 1 0 1 1 0 2 1 1 0 0 1 0-2Zm5 0a1 1 0 1 1 0 2 1 1 0 0 1 0-2ZM22.2 14.2c0-2.8-2.7-5-6-5s-6 2.2-6 5 2.7 5 6 5c.7 0 1.4-.1 2.1-.3l2.1 1.1-.6-1.8c1.5-.9 2.4-2.4 2.4-4Zm-8-1.9a.8.8 0 1 1 0 1.6.8.8 0 0 1 0-1.6Zm4 0a.8.8 0 1 1 0 1.6.8.8 0 0 1 0-1.6Z"
      fill={color}
      fillRule="evenodd"
    />
  </Svg>
);

/**
 * The common part of the entries drawn in a soft colour on a white circle.
 */
const onWhite = { background: colors.white, color: colors.textSoft, size: 20 };
/**
 * Has no background, so each entry that spreads it must name its own; the type of `icons` demands
 * one.
 */
const onColor = { color: colors.white, size: 24 };

/**
 * The value type includes undefined because the lookup is by a free string, which makes the
 * compiler ask for a check.
 */
const icons: Record<string, (IconProps & { Picture: Icon; background: string }) | undefined> = {
  wechat: { ...onColor, Picture: WechatMark, background: '#07c160' },
  moments: { ...onColor, Picture: Aperture, background: '#67ce25' },
  favorites: { ...onColor, Picture: Box, background: '#3db2ef' },
  copylink: { ...onWhite, Picture: Link },
  browser: { ...onWhite, Picture: Globe },
  album: { ...onWhite, Picture: Image },
  more: { ...onWhite, Picture: Ellipsis },
};

/** The white circle alone stands for an item that the app knows no picture for. */
export function ShareIcon({ type }: { type: string }) {
  // Both `icon?.` and `icon &&` below rely on an unmatched type coming out as undefined.
  const icon = own(icons, type);
  // `WechatMark` takes only size and colour, so the stroke width has no effect on its filled
  // shape.
  return (
    <View style={[styles.circle, { backgroundColor: icon?.background ?? colors.white }]}>
      {icon && <icon.Picture size={pm(icon.size)} color={icon.color} strokeWidth={1.7} />}
    </View>
  );
}

/**
 * The radius is half of the side, 20 of 40, which makes the square a circle.
 */
const styles = StyleSheet.create({
  circle: {
    width: pm(40),
    height: pm(40),
    borderRadius: pm(20),
    marginBottom: pm(gap.xs),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
