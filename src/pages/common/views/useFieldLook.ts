import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import type { Pm } from '../../../runtime/scale';

/** To be spread on a field widget: its label at the left, its value at the right, and a hairline below. */
export function useFieldLook() {
  return { ...stylesFor(usePage().pm), mode: 'input', placeholderTextColor: colors.textMuted } as const;
}

// No colour: it would also cover a picker's grey hint.
const valueText = (pm: Pm) => ({ textAlign: 'right', fontSize: pm(13) }) as const;

const stylesFor = makeStyles((pm) => ({
  containerStyle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.md),
    minHeight: pm(44),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  labelTextStyle: font.body(pm),
  valueStyle: { flex: 1 },
  valueInputStyle: valueText(pm),
  valueTextStyle: valueText(pm),
}));
