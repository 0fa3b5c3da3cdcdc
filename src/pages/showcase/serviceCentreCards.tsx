/*
 * Draws the entries of the service centre's four lists. Deals and parts share `PictureCard` and
 * differ in what they pass as its children, while the finance card reuses the same frame styles
 * without a picture. The prop types are taken from the content arrays with `typeof`, so a field
 * renamed there stops compiling here.
 */
import Plus from 'lucide-react-native/icons/plus';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';
import { Line } from '../common/views';
import { PricePair } from './PricePair';
import type { deals, financeOffers, parts, services } from './serviceCentreContent';
import { PRICE_COLOR } from './showcaseColors';

/**
 * `icon` is renamed to `Picture` because JSX takes a lower-case tag for a built-in element, not
 * for a component held in a variable.
 */
export function ServiceEntry({ label, icon: Picture }: (typeof services)[number]) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.entry}>
      <View style={styles.badge}>
        <Picture size={pm(20)} color={colors.accent} strokeWidth={1.8} />
      </View>
      <Line text={label} style={styles.label} />
    </View>
  );
}

/**
 * The figures 280 and 200 keep close to the proportions of the box the picture is drawn in, 139 by
 * 100 before `pm`; change them together.
 */
function PictureCard({ picture, title, children }: { picture: string; title: string; children: ReactNode }) {
  const styles = stylesFor(usePage().pm);
  return (
    <View style={styles.card}>
      <Image source={qiniu(picture, 'e,280,200')} style={styles.picture} />
      <View style={styles.texts}>
        <Line text={title} style={styles.title} />
        {children}
      </View>
    </View>
  );
}

/**
 * The currency sign is a smaller text of its own, so `amount` must come without one, unlike a
 * part's `price`. The amount has `flex: 1`, which pushes the plus badge to the right edge.
 */
export function DealCard({ title, contents, amount, picture }: (typeof deals)[number]) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <PictureCard picture={picture} title={title}>
      <Line text={contents} style={styles.note} />
      <View style={styles.priceRow}>
        <Line text="¥" style={styles.sign} />
        <Line text={amount} style={styles.amount} />
        <View style={styles.plus}>
          <Plus size={pm(13)} color={colors.white} strokeWidth={3} />
        </View>
      </View>
    </PictureCard>
  );
}

export const PartCard = ({ name, picture, price, former }: (typeof parts)[number]) => (
  <PictureCard picture={picture} title={name}>
    <PricePair price={price} former={former} color={PRICE_COLOR} fontSize={15} />
  </PictureCard>
);

/**
 * Frame and padding, which `PictureCard` puts on two nested views, fall on a single one here. The
 * watermark is rendered first so that the texts after it are painted over it.
 */
export function FinanceCard({ title, subtitle, tag, icon: Picture }: (typeof financeOffers)[number]) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={[styles.card, styles.texts]}>
      <View style={styles.watermark}>
        <Picture size={pm(44)} color={colors.accent} strokeWidth={1.5} />
      </View>
      <Line text={title} style={styles.title} />
      <Line text={subtitle} style={styles.note} />
      <Line text={tag} style={styles.tag} />
    </View>
  );
}

/**
 * The badge's radius of 20 is half its side of 40, which makes it a circle. `overflow: 'hidden'`
 * on `card` clips the picture to the rounded corners, and also the watermark, which hangs 3 over
 * the right and bottom edges.
 */
const stylesFor = makeStyles((pm) => ({
  entry: { width: pm(65), alignItems: 'center', gap: pm(gap.xs) },
  badge: {
    width: pm(40),
    height: pm(40),
    borderRadius: pm(20),
    backgroundColor: colors.accentTint,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: font.caption(pm, colors.textStrong),
  card: { width: pm(139), borderWidth: 1, borderColor: colors.divider, borderRadius: pm(8), overflow: 'hidden' },
  picture: { width: '100%', height: pm(100) },
  texts: { padding: pm(gap.sm), gap: pm(2) },
  title: font.bodyBold(pm),
  note: font.tiny(pm, colors.textMuted),
  priceRow: { flexDirection: 'row', alignItems: 'baseline', gap: pm(1) },
  sign: font.tiny(pm, PRICE_COLOR),
  amount: { ...font.heading(pm, PRICE_COLOR), flex: 1 },
  plus: { alignSelf: 'center', padding: pm(3.5), borderRadius: pm(10), backgroundColor: colors.accent },
  tag: {
    ...font.tiny(pm, PRICE_COLOR),
    alignSelf: 'flex-start',
    marginTop: pm(gap.xs),
    paddingHorizontal: pm(4),
    borderRadius: pm(3),
    backgroundColor: colors.accentTint,
  },
  watermark: { position: 'absolute', right: -pm(3), bottom: -pm(3), opacity: 0.14 },
}));
