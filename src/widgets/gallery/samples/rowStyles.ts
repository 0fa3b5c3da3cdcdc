/** A form's row as most pages lay it out. */
export const row = {
  containerStyle: { flexDirection: 'row' as const, alignItems: 'center' as const },
  labelStyle: { width: 96 },
  valueStyle: { flex: 1 },
};
