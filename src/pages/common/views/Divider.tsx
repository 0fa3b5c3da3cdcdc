import { StyleSheet, View } from 'react-native';
import { colors, gap } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';

/** A thin line between the parts of a card, with `room` design pixels above and below it. */
export function Divider({ room = gap.sm, color = colors.divider }: { room?: number; color?: string }) {
  const { pm } = usePage();
  return <View style={{ height: StyleSheet.hairlineWidth, marginVertical: pm(room), backgroundColor: color }} />;
}
