/*
 * Draws a document's picture as the surface of an upload control. The component keeps nothing
 * itself: it passes the uploaded key to its caller, and the new picture appears only when that
 * caller hands it back as `picture`.
 */
import { qiniu } from '../../runtime/filters';
import { colors, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';
import { ZorbelUploadContainer } from '../../widgets/upload/ZorbelUploadContainer';

/**
 * The numbers in fop keep the frame's proportions: 750 by 471 is three times 250 by 157. Change
 * both together.
 */
const sizes = {
  half: { width: 135, height: 86, fop: 'e,300,191' },
  whole: { width: 250, height: 157, fop: 'e,750,471' },
};

interface Props {
  picture: string;
  size: keyof typeof sizes;
  /** Tells a screen reader which side belongs here. */
  label: string;
  onPick: () => void;
  onUpload: (key: string) => void;
}

/** One side of a document; a tap picks and uploads another picture of it. */
export function DocumentPicture({ picture, size, label, onPick, onUpload }: Props) {
  const { pm, t } = usePage();
  const { width, height, fop } = sizes[size];
  const frame = { borderRadius: pm(radius.card), borderWidth: 1, borderColor: colors.divider };
  return (
    <ZorbelUploadContainer
      provider="default"
      vykappCount={1}
      darurAccept="ImagePicker:Images"
      darurExtension="*/*"
      accessibilityLabel={t(label)}
      onPick={onPick}
      onChange={onUpload}
    >
      <Image source={qiniu(picture, fop)} style={{ width: pm(width), height: pm(height), ...frame }} />
    </ZorbelUploadContainer>
  );
}
