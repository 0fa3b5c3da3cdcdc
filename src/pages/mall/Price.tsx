/*
 * Draws a product's price in red. `BundlePrice` picks the text: without a member benefit it hands
 * the regular range to `Price`, otherwise it shows the member range beside a tag, with the regular
 * range struck through above it on request. The amounts are shown as they come, with no arithmetic
 * or formatting.
 */
import { View } from 'react-native';
import { colors, font, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import type { PriceBundle } from '../common/products/product';
import { Tag } from '../common/products/Tag';

const MEMBER_TAG = { color: '#f56c23', background: '#fff1e5' };

/** A price text as the backend wrote it. */
export function Price({ text = '', lines = 2 }: { text?: string; lines?: number }) {
  const { pm, t } = usePage();
  return (
    <ZorbelcText numberOfLines={lines} style={stylesFor(pm).price}>
      {t(text)}
    </ZorbelcText>
  );
}

/** The regular price or, marked as such, the member's. */
export function BundlePrice({ bundle, strikesRegular }: { bundle?: PriceBundle; strikesRegular?: boolean }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // A missing bundle ends here too: its text is undefined, so `Price` uses its default. Below this
  // line the bundle is known to exist.
  if (!bundle?.is_member_benefit_product) return <Price text={bundle?.price_property_range} />;
  return (
    <View>
      {strikesRegular && (
        <ZorbelcText numberOfLines={1} style={styles.regular}>
          {t(bundle.price_property_range ?? '')}
        </ZorbelcText>
      )}
      <View style={styles.member}>
        <Price text={bundle.price_member_range} lines={1} />
        <Tag text="会员" {...MEMBER_TAG} />
      </View>
    </View>
  );
}

/**
 * `flexShrink` lets a long member price give way to the tag beside it, as React Native does not
 * shrink items by default.
 */
const stylesFor = makeStyles((pm) => ({
  price: { ...font.smallBold(pm, colors.red), flexShrink: 1 },
  regular: { ...font.tiny(pm, colors.red), fontWeight: 'bold', textDecorationLine: 'line-through' },
  member: { flexDirection: 'row', alignItems: 'center', gap: pm(2) },
}));
