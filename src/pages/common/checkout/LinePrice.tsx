import { View } from 'react-native';
import { gap } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Amount } from '../views';
import type { CartLine } from './cartRecords';

/** The price of one piece, and beside it or under it the one that a promotion has lowered. */
export function LinePrice({
  line: { data, _maxPromotionResult: best },
  isStacked,
}: {
  line: CartLine;
  isStacked?: boolean;
}) {
  const { pm } = usePage();
  return (
    <View
      style={
        isStacked ? { alignItems: 'flex-start' } : { flexDirection: 'row', alignItems: 'baseline', gap: pm(gap.xs) }
      }
    >
      <Amount value={best ? best.displayAfterPromotionPrice : data.product_price} fontSize={13} />
      {best && best.price !== best.afterPromotionPrice && <Amount value={data.product_price} fontSize={10} isStruck />}
    </View>
  );
}
