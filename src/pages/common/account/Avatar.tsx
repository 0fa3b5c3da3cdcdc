/*
 * Shows a stored picture cropped to a ringed circle, or a grey figure in its place. The picture's
 * key and `fop` go through `qiniu`, and a falsy address selects the figure.
 */
import UserRound from 'lucide-react-native/icons/user-round';
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Image } from '../../../runtime/views';

interface Props {
  /** A stored file's key. Without one a neutral figure shows. */
  picture?: string | null;
  /** In design pixels. */
  size: number;
  fop?: string;
  ring?: string;
}

/** A person's round picture. */
export function Avatar({ picture, size, fop = 'e,300,300', ring = 'rgba(255, 255, 255, 0.7)' }: Props) {
  const { pm } = usePage();
  const address = qiniu(picture, fop);
  // Half the size as radius makes the square a circle, and the hidden overflow cuts the picture to
  // it. The ring lies within the size, and the figure takes 0.55 of it: 33 of 60 design pixels.
  const circle = {
    width: pm(size),
    height: pm(size),
    borderRadius: pm(size / 2),
    borderWidth: pm(1),
    borderColor: ring,
  };
  return (
    <View style={[styles.avatar, circle]}>
      {address ? (
        <Image source={address} style={StyleSheet.absoluteFill} />
      ) : (
        <UserRound size={pm(size * 0.55)} color={colors.disabled} strokeWidth={1.6} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  avatar: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: colors.pageLight },
});
