/*
 * Draws a search pill: magnifier, input, then whatever the caller puts at the end. The text
 * belongs to the caller, and the picked input props are handed straight on to `ZorbelcInput`.
 */
import Search from 'lucide-react-native/icons/search';
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcInput } from '../../../runtime/views';
import type { ZorbelcInputProps } from '../../../runtime/views/ZorbelcInput';

interface SearchFieldProps extends Pick<
  ZorbelcInputProps,
  'value' | 'placeholderTextColor' | 'focus' | 'onChange' | 'onConfirm'
> {
  placeholder: string;
  /** In design pixels. */
  height?: number;
  /** For the room around it, or another ground than grey. */
  style?: StyleProp<ViewStyle>;
  /** Stands at its right end: a button. */
  children?: ReactNode;
}

/** A pill with a magnifier, to type a search into. */
export function SearchField({ placeholder, value, height = 30, style, children, ...input }: SearchFieldProps) {
  const { pm, t } = usePage();
  // The radius is half of `height`, so 30 gives 15 and fully round ends. Set another height
  // through that prop: `style` comes last and could change the height, but the radius would not
  // follow.
  const styles = stylesFor(pm);
  return (
    <View style={[styles.pill, { height: pm(height), borderRadius: pm(height / 2) }, style]}>
      <Search size={pm(14)} color={colors.textMuted} />
      <ZorbelcInput
        {...input}
        value={value ?? ''}
        placeholder={t(placeholder)}
        confirmType="search"
        style={styles.input}
      />
      {children}
    </View>
  );
}

/**
 * The input takes the width left over, and `minWidth: 0` lets it shrink below its natural width,
 * so a button beside it stays inside the pill.
 */
const stylesFor = makeStyles((pm) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    paddingLeft: pm(gap.md),
    paddingRight: pm(3),
    backgroundColor: colors.field,
  },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', fontSize: pm(12) },
}));
