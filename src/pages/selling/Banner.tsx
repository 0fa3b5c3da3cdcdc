import { qiniu } from '../../runtime/filters';
import { colors, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';

interface BannerProps {
  picture: string;
  mode: string;
  /** What is written in the picture. */
  words: string;
}

/** The picture across the top of the tab and of the sale form. */
export function Banner({ picture, mode, words }: BannerProps) {
  const { pm, t } = usePage();
  return <Image source={qiniu(picture, mode)} accessibilityLabel={t(words)} style={stylesFor(pm).banner} />;
}

const stylesFor = makeStyles(() => ({
  banner: { width: '100%', aspectRatio: 2, backgroundColor: colors.accentLight },
}));
