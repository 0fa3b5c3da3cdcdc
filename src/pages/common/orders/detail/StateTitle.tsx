/*
 * Draws the heading of an order's detail page, an icon picked by the order's state beside its
 * translated caption. The icon follows `state` and the text follows `_state_display`, so either
 * can show without the other.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Package from 'lucide-react-native/icons/package';
import Truck from 'lucide-react-native/icons/truck';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, type Icon } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcText } from '../../../../runtime/views';
import type { OrderData, OrderState } from '../orderRecords';

const icons: Record<OrderState, Icon> = {
  topay: Clock,
  tosend: Package,
  send: Truck,
  success: CircleCheck,
  cancel: CircleX,
};

export function StateTitle({ order: { state, _state_display = '' } }: { order: OrderData }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The state arrives from the backend at run time, so it may be absent or lie outside the type.
  // Object.hasOwn keeps an inherited name such as 'constructor' from being rendered as a
  // component; the title then shows its text alone.
  const Picture = state && Object.hasOwn(icons, state) ? icons[state] : undefined;
  return (
    <View style={styles.title}>
      {Picture && (
        <Picture size={pm(20)} color={state === 'cancel' ? colors.textMuted : colors.red} strokeWidth={1.8} />
      )}
      <ZorbelcText accessibilityRole="header" numberOfLines={1} style={font.title(pm)}>
        {t(_state_display)}
      </ZorbelcText>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: pm(gap.xs) },
}));
