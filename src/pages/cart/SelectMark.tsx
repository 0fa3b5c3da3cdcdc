/*
 * Draws a tick, with or without its label beside it, that acts as a checkbox for screen readers.
 * It doesn't remember whether it is ticked: a tap only calls `onClick`, and the mark changes when
 * `isChecked` does.
 */
import { colors, font, gap } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcView } from '../../runtime/views';
import { Line, Tick } from '../common/views';

interface Props {
  isChecked: boolean;
  /** What a screen reader calls it; shown beside the mark when `showsLabel`. */
  label: string;
  showsLabel?: boolean;
  onClick: () => void;
}

/**
 * The label is read out even when it isn't shown. The minimum height of 40 gives the tap area its
 * size, whatever the size of the mark inside.
 */
export function SelectMark({ isChecked, label, showsLabel, onClick }: Props) {
  const { pm, t } = usePage();
  return (
    <ZorbelcView
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={t(label)}
      viewStyle={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: pm(3),
        minHeight: pm(40),
        paddingRight: pm(gap.sm),
      }}
      onClick={onClick}
    >
      <Tick isChecked={isChecked} />
      {showsLabel && <Line text={label} style={font.small(pm, colors.textSecondary)} />}
    </ZorbelcView>
  );
}
