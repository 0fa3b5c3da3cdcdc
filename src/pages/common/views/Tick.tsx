import Circle from 'lucide-react-native/icons/circle';
import { Path } from 'react-native-svg';
import { colors, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';

interface TickProps {
  isChecked: boolean;
  /** In design pixels. */
  size?: number;
}

/** The round mark of something that can be chosen. The touchable around it tells a screen reader its state. */
export function Tick({ isChecked, size = 20 }: TickProps) {
  const { pm } = usePage();
  const accent = useAccent();
  return isChecked ? (
    <Circle size={pm(size)} color={accent} fill={accent} strokeWidth={1.5}>
      <Path d="m7.5 12.5 3 3 6-6.5" fill="none" stroke={colors.white} strokeWidth={2} />
    </Circle>
  ) : (
    <Circle size={pm(size)} color={colors.disabled} strokeWidth={1.5} />
  );
}
