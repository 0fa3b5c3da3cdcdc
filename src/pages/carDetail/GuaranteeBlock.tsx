/*
 * Shows what a buyer is promised with a car: a row of fixed tiles, then a remark and up to two
 * pictures taken from state.guarantee. The tiles do not depend on that record, so the block can be
 * drawn before it arrives or without it. The remark and the pictures fill in once it is there.
 */
import FileText from 'lucide-react-native/icons/file-text';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Wrench from 'lucide-react-native/icons/wrench';
import { View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, type Icon } from '../../runtime/looks';
import { ZorbelcImage, ZorbelcText } from '../../runtime/views';
import type { CarDetailProps } from './carDetail.store';
import { DETAIL_ACCENT } from './detailAccent';

/**
 * The captions also serve as React keys, so no two entries may share one.
 */
const promises: { icon: Icon; caption: string }[] = [
  { icon: ShieldCheck, caption: '30天保修' },
  { icon: RotateCcw, caption: '7天退车' },
  { icon: FileText, caption: '过户服务' },
  { icon: Wrench, caption: '售后服务' },
];

export function GuaranteeBlock({ state, t, pm }: CarDetailProps) {
  const styles = stylesFor(pm);
  // Undefined while there is no record; the optional chaining below turns that into an empty
  // remark.
  const guarantee = state.guarantee?.data;
  // An address that comes out empty is skipped where the pictures are drawn, so a record with only
  // img2 shows that one without a hole above it.
  const pictures = [qiniu(guarantee?.img1, 'f,320,100'), qiniu(guarantee?.img2, 'f,300,300')];
  // The remark's panel is drawn even without text and then shows as a padded, empty field. The
  // text itself is cut off after 100 lines, a tile's caption after one.
  return (
    <View style={styles.block}>
      <ZorbelcText accessibilityRole="header" style={styles.title}>
        {t('车辆保障')}
      </ZorbelcText>
      <View style={styles.tiles}>
        {promises.map(({ icon: Picture, caption }) => (
          <View key={caption} style={styles.tile}>
            <Picture size={pm(24)} color={DETAIL_ACCENT} strokeWidth={1.7} />
            <ZorbelcText style={styles.caption} numberOfLines={1}>
              {t(caption)}
            </ZorbelcText>
          </View>
        ))}
      </View>
      <View style={styles.remark}>
        <ZorbelcText style={styles.remarkText} numberOfLines={100}>
          {t(guarantee?.remark ?? '')}
        </ZorbelcText>
      </View>
      <View style={styles.pictures}>
        {pictures.map(
          (source) =>
            source && (
              <ZorbelcImage key={source} source={source} mode="widthFix" contentFit="fill" style={styles.picture} />
            ),
        )}
      </View>
    </View>
  );
}

/**
 * Four tiles of 65 units take up 260, and space-between shares out the rest of the row; a fifth
 * would need 325 and has no line to wrap to. The block's gap lies between all its parts, and the
 * margin of -5 takes five units off it above the pictures.
 */
const stylesFor = makeStyles((pm) => ({
  block: { gap: pm(gap.xl), padding: pm(gap.xl), backgroundColor: colors.white },
  title: font.heading(pm),
  tiles: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: {
    width: pm(65),
    height: pm(70),
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(gap.xs),
    borderRadius: pm(6),
    backgroundColor: colors.field,
  },
  caption: font.small(pm, colors.textSecondary),
  remark: { padding: pm(gap.xl), borderRadius: pm(6), backgroundColor: colors.pageLight },
  remarkText: { ...font.small(pm, colors.textSecondary), lineHeight: pm(24) },
  picture: { width: '100%', height: pm(96) },
  pictures: { gap: pm(gap.md), marginTop: pm(-5) },
}));
