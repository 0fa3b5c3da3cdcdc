import { qiniu } from '../../runtime/filters';
import { colors, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';

/** The picture across the top of the tab and of the sale form. */
export const Banner = ({ picture, mode }: { picture: string; mode: string }) => (
  <Image source={qiniu(picture, mode)} style={stylesFor(usePage().pm).banner} />
);

const stylesFor = makeStyles(() => ({
  banner: { width: '100%', aspectRatio: 2, backgroundColor: colors.accentLight },
}));
