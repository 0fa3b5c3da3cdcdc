import type { StyleProp, TextStyle } from 'react-native';
import { priceformat, type PriceFormat } from '../../../runtime/filters';
import { colors, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

export interface AmountProps {
  /** What is missing or no number counts as 0. */
  value: number | string | null | undefined;
  /** As `priceformat` has them: "cnyint" takes fen, "cnyfloat" yuan. With "plain" the value stands as it is. */
  format?: PriceFormat | 'plain';
  /** Dark text before it, such as "合计：". */
  caption?: string;
  /** Small before the figures: "-", "+", or the "¥" of a plain value. */
  prefix?: string;
  /** Small after the figures: "万元", "积分". */
  unit?: string;
  /** The page's accent unless given. */
  color?: string;
  /** Of the figures, in design pixels. */
  fontSize?: number;
  isBold?: boolean;
  /** For a price that holds no longer: grey, and struck through. */
  isStruck?: boolean;
  style?: StyleProp<TextStyle>;
}

const SMALLEST_SIGN = 12;

/** A sum of money or points, in one line: large figures between a smaller sign and unit. */
export function Amount(props: AmountProps) {
  const accent = useAccent();
  const { value, format = 'cnyint', caption, prefix = '', unit, isStruck = false, style } = props;
  const { color = isStruck ? colors.textMuted : accent, fontSize = isStruck ? 11 : 14, isBold = !isStruck } = props;
  const { pm, t } = usePage();

  const formatted = String(priceformat(value, format));
  const figures = formatted.replace(/^¥ /, '');
  const sign = prefix + formatted.slice(0, -figures.length);
  const small = { fontSize: pm(Math.min(fontSize, Math.max(SMALLEST_SIGN, fontSize * 0.6))) };
  return (
    <ZorbelcText
      numberOfLines={1}
      style={[
        { flexShrink: 1, fontSize: pm(fontSize), color, fontWeight: isBold ? 'bold' : 'normal' },
        isStruck && { textDecorationLine: 'line-through' },
        style,
      ]}
    >
      {caption ? (
        <ZorbelcText style={[small, { color: colors.textStrong, fontWeight: 'normal' }]}>{t(caption)}</ZorbelcText>
      ) : null}
      {sign ? <ZorbelcText style={small}>{sign}</ZorbelcText> : null}
      {figures}
      {unit ? <ZorbelcText style={small}>{t(unit)}</ZorbelcText> : null}
    </ZorbelcText>
  );
}
