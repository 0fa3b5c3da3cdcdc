import ImagePlus from 'lucide-react-native/icons/image-plus';
import X from 'lucide-react-native/icons/x';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Image, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import type { UploadData } from '../../../widgets/upload/sendFiles';
import { ZorbelUploadContainer } from '../../../widgets/upload/ZorbelUploadContainer';
import type { Picture } from './pictureActions';

interface PictureTilesProps {
  images: readonly Picture[];
  /** Told the key of a tapped picture. */
  onOpen?: (key: string) => void;
  /** Gives each picture a badge that removes it. */
  onDelete?: (position: number) => void;
  /** Adds the upload tile, and is told of each file that has arrived. */
  onUpload?: (data: UploadData) => void;
  /** Says what the pictures are for, before the system asks for the camera or the album. */
  question?: string;
  camera?: 'front' | 'back';
  style?: StyleProp<ViewStyle>;
}

const TILE = 65;

/** Thumbnails, four to a card's row. A form adds their badges and the upload tile by its callbacks. */
export function PictureTiles({ images, onOpen, onDelete, onUpload, question, camera, style }: PictureTilesProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  if (images.length === 0 && !onUpload) return null;
  return (
    <View style={[styles.tiles, style]}>
      {images.map(({ value = '' }, index) => (
        <View key={`${value} ${index}`} style={styles.tile}>
          <ZorbelcView
            accessibilityLabel={onOpen && `${t('查看大图')} ${index + 1}/${images.length}`}
            catchClick={onOpen && (() => onOpen(value))}
          >
            <Image src={qiniu(value, 'e,200,200')} mode="aspectFill" style={styles.picture} />
          </ZorbelcView>
          {onDelete && (
            <ZorbelcView
              viewStyle={styles.corner}
              accessibilityLabel={`${t('删除图片')} ${index + 1}`}
              catchClick={() => onDelete(index)}
            >
              <View style={styles.badge}>
                <X size={pm(12)} color={colors.white} />
              </View>
            </ZorbelcView>
          )}
        </View>
      ))}
      {onUpload && (
        <ZorbelUploadContainer
          provider="default"
          multiple
          vykappCount={9}
          darurAccept="ActionSheet:Images"
          darurCameraType={camera}
          beforeModalTitle="权限使用说明"
          beforeModalBody={question ?? '是否允许使用相机拍照上传图片？'}
          containerStyle={[styles.tile, styles.upload]}
          onResponse={onUpload}
        >
          <ImagePlus size={pm(20)} color={colors.textMuted} strokeWidth={1.7} />
          <ZorbelcText numberOfLines={1} style={styles.caption}>
            {t('上传图片')}
          </ZorbelcText>
        </ZorbelUploadContainer>
      )}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.xs), marginTop: pm(gap.md) },
  tile: {
    width: pm(TILE),
    height: pm(TILE),
    borderRadius: pm(radius.small),
    overflow: 'hidden',
    backgroundColor: colors.pageGrey,
  },
  picture: { width: pm(TILE), height: pm(TILE) },
  // Larger than its badge, for thumbs.
  corner: { position: 'absolute', top: 0, right: 0, width: pm(28), height: pm(28), alignItems: 'flex-end' },
  badge: { padding: pm(2), borderBottomLeftRadius: pm(radius.small), backgroundColor: colors.maskDark },
  upload: { alignItems: 'center', justifyContent: 'center', gap: pm(3) },
  caption: font.tiny(pm, colors.textMuted),
}));
