import { View } from 'react-native';
import { colors, gap } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';

/** Parts the member's own card from the levels of its kind. */
export function Band() {
  const { pm } = usePage();
  return <View style={{ height: pm(gap.md), marginTop: pm(gap.xl), backgroundColor: colors.pageLight }} />;
}
