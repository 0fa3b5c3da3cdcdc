/*
 * Sums up one order as a card in the list, with its number, state, goods, price and date.
 * SummaryCard supplies the frame and takes the tap; this component fills its slots from the order.
 * The goods take one of two forms depending on the number of lines, and the total is placed to
 * suit.
 */
import { View } from 'react-native';
import { dateformat } from '../../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcScrollView } from '../../../../runtime/views';
import { TemplateText } from '../../../../widgets/TemplateText';
import { Amount, Line } from '../../views';
import { GoodsPicture } from '../GoodsPicture';
import { linesOf, type Order } from '../orderRecords';
import { StateBadge } from '../StateBadge';
import { SummaryCard } from './SummaryCard';

const THUMBNAIL = 'e,200,200';

export function OrderCard({ order, onClick }: { order: Order; onClick: () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const { data } = order;
  // linesOf leaves out lines without data, so the choice below counts only lines that can be
  // drawn.
  const lines = linesOf(order);
  // Two or more lines become a strip of pictures without names. One line or none shows the picture
  // and name held on the order itself, so a card does not need lines to have content.
  const isStrip = lines.length > 1;
  return (
    <SummaryCard
      heading={`${t('订单编号')} ${data.order_id ?? ''}`}
      badge={<StateBadge caption={data._state_display} isOver={data.state === 'success' || data.state === 'cancel'} />}
      foot={`${t(data._type_display ?? '')}  ${dateformat(order.created) ?? ''}`}
      onClick={onClick}
    >
      {isStrip ? (
        <ZorbelcScrollView
          scrollX
          scrollY={false}
          showScrollbar={false}
          nestedScrollEnabled
          style={styles.strip}
          contentContainerStyle={styles.pictures}
        >
          {lines.map((line) => (
            <GoodsPicture key={line.id} image={line.data.product_image} mode={THUMBNAIL} />
          ))}
        </ZorbelcScrollView>
      ) : (
        <>
          <GoodsPicture image={data.product_image} mode={THUMBNAIL} />
          <Line text={data.product_name} lines={2} style={styles.name} />
        </>
      )}
      <View style={[styles.total, isStrip && styles.overStrip]}>
        <Amount value={data.price} color={colors.text} />
        <TemplateText template={t('共${t1}件')} t1={data.product_quantitys} textStyle={styles.count} />
      </View>
    </SummaryCard>
  );
}

/**
 * The strip's right padding and the least width of `overStrip` are both 84 and belong together: if
 * the total grew wider alone, it would cover part of the last picture even at the end of the
 * scroll. `overStrip` takes the total out of the row and lays it over the pictures on nearly
 * opaque white; beside a single product it stays in the flow.
 */
const stylesFor = makeStyles((pm) => ({
  strip: { flex: 1, height: pm(60) },
  // The last picture can be drawn out from under the total.
  pictures: { flexDirection: 'row', gap: pm(gap.xs), paddingRight: pm(84) },
  name: { ...font.small(pm), flex: 1 },
  total: { alignItems: 'flex-end', justifyContent: 'center' },
  overStrip: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    minWidth: pm(84),
    paddingLeft: pm(gap.sm),
    backgroundColor: '#ffffffe5',
  },
  count: font.tiny(pm, colors.textMuted),
}));
