import { StyleSheet } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';

/** The style props of a labelled row in these forms: its label at the left, its value at the right. */
export const formRowLook = makeStyles((pm) => ({
  containerStyle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.md),
    minHeight: pm(42),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
  },
  labelStyle: { maxWidth: '70%' },
  labelTextStyle: font.small(pm, colors.textStrong),
  valueStyle: { flex: 1 },
  valueInputStyle: { textAlign: 'right' },
}));
