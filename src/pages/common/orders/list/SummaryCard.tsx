/*
 * Frames one list entry as a card of three rows: heading with badge, goods, and foot with a
 * button. The caller supplies the contents, and the tap handler sits on the card as a whole.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcText } from '../../../../runtime/views';
import { Button, Card } from '../../views';

interface SummaryCardProps {
  heading: string;
  /** A `StateBadge`. */
  badge: ReactNode;
  foot: string;
  onClick: () => void;
  /** The goods, in one row. */
  children: ReactNode;
}

/** An order or an after-sales request in its list. */
export function SummaryCard({ heading, badge, foot, onClick, children }: SummaryCardProps) {
  const styles = stylesFor(usePage().pm);
  return (
    <Card top={0} style={styles.card} onClick={onClick}>
      <View style={styles.row}>
        <ZorbelcText numberOfLines={1} style={styles.heading}>
          {heading}
        </ZorbelcText>
        {badge}
      </View>
      <View style={styles.row}>{children}</View>
      <View style={styles.row}>
        <ZorbelcText numberOfLines={1} style={styles.foot}>
          {foot}
        </ZorbelcText>
        <Button caption="查看详情" kind="plain" size="small" height={24} fontSize={11} />
      </View>
    </Card>
  );
}

/**
 * The height is fixed because the order list gives its rows a fixed height. `marginTop` repeats
 * the vertical margin since React Native prefers the more specific one, so a top margin from Card
 * would otherwise win. `flex: 1` lets a long heading or foot be cut short instead of pushing its
 * neighbour out.
 */
const stylesFor = makeStyles((pm) => ({
  card: { height: pm(146), marginVertical: pm(gap.xs), marginTop: pm(gap.xs), justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  heading: { ...font.caption(pm, colors.textStrong), flex: 1 },
  foot: { ...font.caption(pm, colors.textMuted), flex: 1 },
}));
