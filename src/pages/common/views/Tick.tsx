import Circle from 'lucide-react-native/icons/circle';
import CircleCheck from 'lucide-react-native/icons/circle-check';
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
    <CircleCheck size={pm(size)} color={colors.white} fill={accent} />
  ) : (
    <Circle size={pm(size)} color={colors.disabled} strokeWidth={1.5} />
  );
}
