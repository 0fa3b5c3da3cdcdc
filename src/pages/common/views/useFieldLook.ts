import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';

/** To be spread on a field widget: its label at the left, its value at the right, and a hairline below. */
export function useFieldLook() {
  return { ...stylesFor(usePage().pm), mode: 'input', placeholderTextColor: colors.textMuted } as const;
}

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
  valueInputStyle: { textAlign: 'right', fontSize: pm(13), color: colors.text },
}));
