/*
 * Lists what a product offers its buyer, member discounts and coupon activities, in one card. Both
 * kinds of record are mapped to the same row shape, so one piece of markup draws them, and a tap
 * hands the whole record to the store action of its kind.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Tag } from '../../common/products/Tag';
import { Card } from '../../common/views';
import type { ProductDetailProps } from './productDetail.store';

/** The member prices and coupon activities that the product has. Promotions show in the cart only. */
export function BenefitsCard({ state, on, t, pm }: ProductDetailProps) {
  const styles = stylesFor(pm);
  // Until the product is loaded both lists fall back to empty ones, which makes the card
  // disappear.
  const { memberBenefits = [], couponActivitys = [] } = state.item?.extraData ?? {};
  const sections = [
    {
      heading: '会员优惠',
      label: '会员折扣',
      rows: memberBenefits.map((benefit) => ({
        id: benefit.id,
        text: benefit.data?.summary,
        onClick: on('View20:onClick:checkDiscount:', { eventData: benefit }),
      })),
    },
    {
      heading: '优惠券活动',
      label: '优惠券',
      rows: couponActivitys.map((activity) => ({
        id: activity.id,
        text: activity.data?.name,
        onClick: on('View17:onClick:clickCouponActivity:', { eventData: activity }),
      })),
    },
  ].filter(({ rows }) => rows.length > 0);
  // An empty `Card` would still show its padding. With no member benefits and two activities, one
  // section with two rows is left.
  if (sections.length === 0) return null;

  // A record without `data` still gets its row, with empty text. Row ids need to be unique only
  // within their section.
  return (
    <Card style={styles.card}>
      {sections.map(({ heading, label, rows }) => (
        <View key={heading}>
          <ZorbelcText style={styles.heading}>{t(heading)}</ZorbelcText>
          {rows.map(({ id, text = '', onClick }) => (
            <ZorbelcView key={id} viewStyle={styles.row} onClick={onClick}>
              <Tag text={label} />
              <ZorbelcText numberOfLines={1} style={styles.text}>
                {t(text)}
              </ZorbelcText>
              <ChevronRight size={pm(12)} color={colors.textMuted} />
            </ZorbelcView>
          ))}
        </View>
      ))}
    </Card>
  );
}

const stylesFor = makeStyles((pm) => ({
  card: { gap: pm(gap.xs), paddingBottom: pm(gap.xs) },
  heading: font.bodyBold(pm),
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), height: pm(34) },
  text: { ...font.small(pm, colors.textStrong), flex: 1 },
}));
