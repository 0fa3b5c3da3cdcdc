/*
 * Shows coupons as a paged list of `own` cards, passing the list's props through and asking the
 * page's `cardOf` for what varies from one coupon to the next.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { gap } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import type { Coupon } from '../common/coupons/coupon';
import { PagedList } from '../common/views';
import { CARD_HEIGHT, CouponCard } from './CouponCard';

interface OwnCouponListProps extends Omit<ComponentProps<typeof PagedList<Coupon>>, 'renderItem' | 'rowHeight'> {
  /** The look, caption and tap that the page gives to a coupon. */
  cardOf: (coupon: Coupon) => Omit<ComponentProps<typeof CouponCard>, 'kind' | 'terms'>;
}

export function OwnCouponList({ cardOf, ...list }: OwnCouponListProps) {
  const { pm } = usePage();
  // The row height is the card's 86 plus `gap.md`, and the padding above each card is that same
  // gap, so the two must be changed together.
  return (
    <PagedList
      {...list}
      rowHeight={CARD_HEIGHT + gap.md}
      renderItem={({ item }) => (
        <View style={{ paddingTop: pm(gap.md) }}>
          <CouponCard kind="own" terms={item.data} {...cardOf(item)} />
        </View>
      )}
    />
  );
}
