/*
 * Shows two rows of three upload places, one for each view of the car. The photos are kept by the
 * caller: `form` holds them under `img1` to `img6`, and a finished upload is passed to `onPhoto`
 * with the number of its place. An empty place shows a camera and its caption, a filled one the
 * photo.
 */
import Camera from 'lucide-react-native/icons/camera';
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image, ZorbelcText } from '../../runtime/views';
import { ZorbelUploadContainer } from '../../widgets/upload/ZorbelUploadContainer';
import type { SaleData } from '../common/cars/saleRecords';

/**
 * The numbers tie each place to its field in the form, so they must not be changed along with the
 * order or the captions. `as const` keeps them as literal types, which lets `img${number}` be
 * checked as a key of `SaleData` and the number be passed to `onPhoto`.
 */
const rows = [
  [
    { number: 1, caption: '车辆正前方' },
    { number: 2, caption: '车辆正后方' },
    { number: 3, caption: '左前45度' },
  ],
  [
    { number: 4, caption: '右前45度' },
    { number: 5, caption: '中控台' },
    { number: 6, caption: '驾驶位' },
  ],
] as const;

interface PhotoSlotsProps {
  form: SaleData;
  /** Why the app asks for the photo library. */
  reason: string;
  /**
   * Called with the number while drawing; the function it returns receives the key of the uploaded
   * picture.
   */
  onPhoto: (number: 1 | 2 | 3 | 4 | 5 | 6) => (key: string) => void;
}

/** A place for each of the six views of a car. A later pick replaces a photo; none can be taken away. */
export function PhotoSlots({ form, reason, onPhoto }: PhotoSlotsProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return rows.map((row, index) => (
    <View key={index} style={styles.row}>
      {row.map(({ number, caption }) => {
        // Place 4, for example, reads `img4`. A missing or empty value leaves the place with its
        // camera and caption.
        const photo = form[`img${number}`];
        return (
          <ZorbelUploadContainer
            key={number}
            provider="default"
            multiple={false}
            vykappCount={1}
            darurAccept="ImagePicker:Images"
            beforeModalTitle="权限使用说明"
            beforeModalBody={reason}
            beforeModalStyleType="wechat"
            containerStyle={styles.slot}
            accessibilityLabel={t(caption)}
            onChange={onPhoto(number)}
          >
            {photo ? (
              <Image source={qiniu(photo, 'e,80,80')} style={StyleSheet.absoluteFill} />
            ) : (
              <>
                <Camera size={pm(22)} color={colors.textMuted} strokeWidth={1.5} />
                <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
              </>
            )}
          </ZorbelUploadContainer>
        );
      })}
    </View>
  ));
}

/**
 * `flex: 1` shares a row's width equally among its three places. The photo fills its place
 * absolutely, so `overflow: 'hidden'` is needed to cut it to the round corners.
 */
const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', gap: pm(gap.sm), marginTop: pm(gap.sm) },
  slot: {
    flex: 1,
    height: pm(80),
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(4),
    borderRadius: pm(radius.small),
    backgroundColor: colors.page,
    overflow: 'hidden',
  },
  caption: font.caption(pm, colors.textMuted),
}));
