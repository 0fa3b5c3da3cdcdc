/*
 * Shows the state of a car as a picture: the status decides between the photo and a silhouette
 * with a tilted stamp. The two exclude each other because the on-sale status has no entry among
 * the stamps. A missing car or an unlisted status gives neither, which leaves the plain box.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { own } from '../../../config/own';
import { qiniu } from '../../../runtime/filters';
import { colors, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Image, ZorbelcText } from '../../../runtime/views';
import type { CarData } from '../records/records';

const WITHDRAWN_GREY = '#8a8f99';
const ON_SALE = 'key_1';
/**
 * "key_1" is left out on purpose of the lookup: with an entry here, a car on sale would get
 * silhouette and stamp over its photo. The colour serves both the text and its border.
 */
const stamps: Record<string, { caption: string; color: string } | undefined> = {
  key_0: { caption: '待出售', color: colors.accent },
  key_2: { caption: '已售出', color: '#f44336' },
  key_3: { caption: '已停售', color: WITHDRAWN_GREY },
  key_4: { caption: '已下架', color: WITHDRAWN_GREY },
  key_5: { caption: '已锁单', color: colors.accent },
};

/** Stands where a car has no picture. */
export function CarSilhouette({ width }: { width: number }) {
  // The height is half the width to match the 64 by 32 view box, so 76 wide gives 38 high. The
  // windows and the wheels' outlines use the page colour, which makes them look cut out on
  // CarPicture's ground of the same colour.
  return (
    <Svg width={width} height={width / 2} viewBox="0 0 64 32">
      <Path
        d="M4 24v-6c0-2 1.3-3.5 3.3-4l9.2-2 7-6.5C25 4 27 3.3 29 3.3h9c2.3 0 4.4.9 6 2.5l6 6.2 7 1.5c2 .5 3.4 2.2 3.4 4.2V24c0 1-.8 1.7-1.7 1.7H5.7C4.7 25.7 4 25 4 24Z"
        fill="#dde0e6"
      />
      <Path
        d="M21 12.5 27 7.3c.7-.6 1.5-.9 2.4-.9h3v6.1H21Zm15 0V6.4h2.5c1.5 0 2.8.6 3.8 1.6l4.5 4.5H36Z"
        fill={colors.page}
      />
      {[17, 47].map((x) => (
        <Circle key={x} cx={x} cy={25} r={5} fill="#c5cad3" stroke={colors.page} strokeWidth={2} />
      ))}
    </Svg>
  );
}

interface CarPictureProps {
  car?: CarData | null;
  /** The image mode of the photo. */
  mode: string;
  /**
   * Has to give the box its size, since the photo is positioned absolutely and adds none. It comes
   * after the box's own style and so can override it.
   */
  style: StyleProp<ViewStyle>;
}

/** A car's first photo while it is on sale; after that the stamp that tells what has become of it. */
export function CarPicture({ car, mode, style }: CarPictureProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const stamp = own(stamps, car?.car_status);
  // Stays undefined for a car on sale without photos; the box is then empty, with no silhouette.
  const photo = car?.car_status === ON_SALE ? car.car_imgs?.[0]?.value : null;
  return (
    <View style={[styles.picture, style]}>
      {photo && <Image source={qiniu(photo, mode)} style={StyleSheet.absoluteFill} />}
      {stamp && (
        <>
          <CarSilhouette width={pm(76)} />
          <ZorbelcText style={[styles.stamp, { color: stamp.color, borderColor: stamp.color }]}>
            {t(stamp.caption)}
          </ZorbelcText>
        </>
      )}
    </View>
  );
}

/**
 * The stamp has no offsets, so the box's centring places it over the middle of the silhouette.
 */
const stylesFor = makeStyles((pm) => ({
  picture: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.page, overflow: 'hidden' },
  stamp: {
    position: 'absolute',
    paddingHorizontal: pm(6),
    borderWidth: 1.5,
    borderRadius: pm(4),
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
    fontSize: pm(12),
    lineHeight: pm(19),
    fontWeight: 'bold',
    transform: [{ rotate: '-12deg' }],
  },
}));
