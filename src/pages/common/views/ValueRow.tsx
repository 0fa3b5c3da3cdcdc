import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

export interface ValueRowProps {
  caption: string;
  value?: string | number | null;
  /** Stands after the value, or in its place: an `Amount`, a tag, a small `Button`. */
  children?: ReactNode;
  /** Makes the captions a column this wide, in design pixels, with the values beside it instead of at the right. */
  captionWidth?: number;
  /** The most lines that the value takes; all it needs unless given. */
  lines?: number;
  /** For a total. */
  isBold?: boolean;
  /** Puts a red star before the caption. */
  isRequired?: boolean;
  captionColor?: string;
  color?: string;
  fontSize?: number;
}

/** A caption and its value, as the details of an order are made of. */
export function ValueRow(props: ValueRowProps) {
  const { caption, value, children, captionWidth, lines, isBold, fontSize = 12 } = props;
  const { color = colors.textStrong, captionColor = isBold ? colors.textStrong : colors.textMuted } = props;
  const { pm, t } = usePage();
  const styles = stylesFor(pm);

  const text = [{ fontSize: pm(fontSize), lineHeight: pm(fontSize + 6) }, isBold && styles.bold];
  const isColumn = captionWidth !== undefined;
  const shownValue = t(String(value ?? ''));
  return (
    <View style={[styles.row, Boolean(children) && styles.levelled]}>
      <ZorbelcText style={[text, { color: captionColor }, isColumn ? { width: pm(captionWidth) } : styles.caption]}>
        {props.isRequired && <ZorbelcText style={[text, styles.star]}>*</ZorbelcText>}
        {t(caption)}
      </ZorbelcText>
      <View style={[styles.values, !isColumn && styles.atRight]}>
        {shownValue !== '' && (
          <ZorbelcText numberOfLines={lines} style={[text, styles.value, { color }, !isColumn && styles.rightText]}>
            {shownValue}
          </ZorbelcText>
        )}
        {children}
      </View>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: pm(gap.lg), paddingVertical: pm(4) },
  levelled: { alignItems: 'center' },
  caption: { maxWidth: '55%' },
  star: { color: colors.red },
  bold: { fontWeight: 'bold' },
  values: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  atRight: { justifyContent: 'flex-end' },
  value: { flexShrink: 1, minWidth: 0 },
  rightText: { textAlign: 'right' },
}));
