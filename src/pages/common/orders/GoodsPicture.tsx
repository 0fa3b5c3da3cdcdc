/*
 * Draws a picture over a placeholder box of the same size, so a row keeps its layout when an order
 * line has no image.
 */
import { View } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Image } from '../../../runtime/views';

/** A square picture of what was ordered; `size` is in design pixels. */
export function GoodsPicture({ image, mode, size = 60 }: { image?: string | null; mode: string; size?: number }) {
  const { pm } = usePage();
  // Shared by box and image, which rounds the image's own corners, since the box does not clip.
  const square = { width: pm(size), height: pm(size), borderRadius: pm(radius.small) };
  return (
    <View style={[square, { backgroundColor: colors.placeholder }]}>
      {image ? <Image src={qiniu(image, mode)} mode="aspectFill" style={square} /> : null}
    </View>
  );
}
