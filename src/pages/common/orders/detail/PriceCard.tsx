/*
 * Lists the chosen amounts of an order above the total, which is always shown. `rows` holds the
 * caption and format for each amount, `amounts` picks the rows and their order, and the name
 * itself is the key by which the value is read from the order.
 */
import { colors } from '../../../../runtime/looks';
import { Amount, Card, Divider, ValueRow } from '../../views';
import type { AmountProps } from '../../views/Amount';
import type { OrderData } from '../orderRecords';

interface AmountRow extends Pick<AmountProps, 'prefix' | 'format'> {
  caption: string;
  /** Shows only for an order on which points were spent. */
  isOfPoints?: boolean;
}

/**
 * Each key must also be a field of `OrderData`, which `satisfies` checks.
 */
const rows = {
  product_price: { caption: '商品总价' },
  shipment_price: { caption: '运费', prefix: '+' },
  promotion_price: { caption: '促销优惠', prefix: '-' },
  coupon_price: { caption: '卡券优惠', prefix: '-' },
  credit_price: { caption: '积分抵扣', prefix: '-', isOfPoints: true },
  credit: { caption: '使用积分', format: 'plain', isOfPoints: true },
} satisfies Partial<Record<keyof OrderData, AmountRow>>;

export type AmountName = keyof typeof rows;

export const PriceCard = ({ order, amounts }: { order: OrderData; amounts: AmountName[] }) => (
  <Card>
    {amounts.map((name) => {
      // `look` keeps only the prefix and format for `Amount`. With `credit` at 0 or missing, both
      // points rows are left out.
      const { caption, isOfPoints, ...look }: AmountRow = rows[name];
      return isOfPoints && !order.credit ? null : (
        <ValueRow key={name} caption={caption}>
          <Amount {...look} value={order[name]} color={colors.textStrong} fontSize={12} isBold={false} />
        </ValueRow>
      );
    })}
    {amounts.length > 0 && <Divider room={6} />}
    <ValueRow caption="应付总额" isBold>
      <Amount value={order.price} fontSize={16} />
    </ValueRow>
  </Card>
);
