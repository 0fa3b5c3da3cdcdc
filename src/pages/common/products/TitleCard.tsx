/*
 * Draws the head card of a product: the price that the caller passes as children, the share
 * control, the name, and the tags with the summary. The product's configuration decides whether
 * sharing is offered; the rest comes from the product's own data.
 */
import Share2 from 'lucide-react-native/icons/share-2';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Card } from '../views';
import type { Product, ProductConfig } from './product';
import { Tag } from './Tag';

interface TitleCardProps {
  item: Product;
  config: ProductConfig | null;
  onShare: () => void;
  /** The price. */
  children: ReactNode;
}

/** A product's price with the share control, over its name, tags and summary. */
export function TitleCard({ item: { data }, config, onShare, children }: TitleCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The backend may send null or leave the field out; both become an empty list, so the length
  // checks below need no guard.
  const tags = data.tag_uuids__manytomany ?? [];
  // The flag works in reverse of its name: true hides the control. A config that is null or has no
  // data hides it too, so the control does not flash up before the configuration has arrived.
  const showsShare = Boolean(config?.data) && !config?.data?.is_show_app_forward;
  // The share box is rendered even when it is empty, which keeps its place in the row, and
  // aria-hidden then takes it out of the accessibility tree.
  return (
    <Card>
      <View style={styles.top}>
        <View style={styles.price}>{children}</View>
        <ZorbelcView viewStyle={styles.share} hitSlop={8} aria-hidden={!showsShare} onClick={onShare}>
          {showsShare && <Share2 size={pm(13)} color={colors.textSecondary} />}
          {showsShare && <ZorbelcText style={styles.shareText}>{t('分享')}</ZorbelcText>}
        </ZorbelcView>
      </View>
      <ZorbelcText style={styles.name}>{t(data.name ?? '')}</ZorbelcText>
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map((tag) => (
            <Tag key={tag.id} text={tag.data?.name} background={colors.redTint} />
          ))}
        </View>
      )}
      {tags.length > 0 && data.summary ? <ZorbelcText style={styles.summary}>{t(data.summary)}</ZorbelcText> : null}
    </Card>
  );
}

/**
 * The price takes the width that the share box leaves. That box has a minimum width and a fixed
 * height, so the row stays equally high with or without the icon and its caption. Tags that do not
 * fit wrap onto further lines.
 */
const stylesFor = makeStyles((pm) => ({
  top: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md) },
  price: { flex: 1 },
  share: { minWidth: pm(28), height: pm(32), alignItems: 'center', justifyContent: 'center', gap: pm(1) },
  shareText: font.tiny(pm, colors.textSecondary),
  name: { ...font.largeBold(pm), marginTop: pm(gap.xs) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.xs), marginTop: pm(gap.sm) },
  summary: { ...font.caption(pm, colors.textMuted), marginTop: pm(gap.sm) },
}));
