import Check from 'lucide-react-native/icons/check';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { use, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, font, gap, makeStyles, useAccent, type Icon } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { FieldLabel } from '../../../widgets/FieldRow';
import { CardPadding } from './Card';
import { IsInMenu } from './Menu';

export interface MenuRowProps {
  caption: string;
  /** Is seen in place of the caption, which is still read out: for letters that many devices lack. */
  drawnCaption?: ReactNode;
  /** A smaller grey text under the caption. */
  note?: string | null;
  icon?: Icon;
  /** What is set now, in grey before the arrow. */
  value?: string | number | null;
  /** Stands before the arrow: a badge, an avatar, an `Amount`, or a switch, which the caption then names. */
  children?: ReactNode;
  onClick?: () => void;
  /** Unless said, a row that can be touched has one. */
  hasArrow?: boolean;
  /** Makes the row one of a choice, ticked while it is true. */
  isChosen?: boolean;
  /** A caption alone in the middle, as for logging out. */
  isCentered?: boolean;
  color?: string;
  iconColor?: string;
  valueColor?: string;
  /** This and the next are in design pixels. */
  height?: number;
  fontSize?: number;
}

/** A row that leads somewhere or sets something. It reaches the edges of the `Menu` or `Card` that it stands in. */
export function MenuRow(props: MenuRowProps) {
  const accent = useAccent();
  const { caption, drawnCaption, note, icon: Picture, value, children, onClick, isChosen, isCentered } = props;
  const { color = colors.textStrong, iconColor = accent, valueColor = colors.textMuted } = props;
  const { height = 44, fontSize = 13 } = props;
  const isChoice = isChosen !== undefined;
  const hasArrow = props.hasArrow ?? (Boolean(onClick) && !isChoice && !isCentered);
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const cardPadding = use(CardPadding);
  const isInMenu = use(IsInMenu);

  const padding = pm(cardPadding || gap.lg);
  const shownValue = t(String(value ?? ''));
  return (
    <ZorbelcView
      viewStyle={[
        styles.row,
        { minHeight: pm(height), marginHorizontal: -pm(cardPadding), paddingHorizontal: padding },
      ]}
      hoverStyle={styles.pressed}
      catchClick={onClick}
      accessibilityRole={isChoice ? 'radio' : undefined}
      aria-checked={isChosen}
      accessibilityLabel={drawnCaption ? t(caption) : undefined}
    >
      {isInMenu && <View style={[styles.line, { left: padding, right: padding }]} />}
      {Picture && (
        <View>
          <Picture size={pm(fontSize + 4)} color={iconColor} strokeWidth={1.8} />
        </View>
      )}
      <View style={[styles.texts, shownValue !== '' && styles.textsBesideValue, isCentered && styles.centered]}>
        {drawnCaption ?? (
          <ZorbelcText numberOfLines={1} style={{ fontSize: pm(fontSize), lineHeight: pm(fontSize + 7), color }}>
            {t(caption)}
          </ZorbelcText>
        )}
        {note ? <ZorbelcText style={styles.note}>{t(note)}</ZorbelcText> : null}
      </View>
      {shownValue !== '' && (
        <ZorbelcText numberOfLines={1} style={[styles.value, { color: valueColor }]}>
          {shownValue}
        </ZorbelcText>
      )}
      <FieldLabel value={t(caption)}>{children}</FieldLabel>
      {isChosen && (
        <View>
          <Check size={pm(16)} color={accent} strokeWidth={2.4} />
        </View>
      )}
      {hasArrow && (
        <View style={styles.arrow}>
          <ChevronRight size={pm(16)} color={colors.disabled} />
        </View>
      )}
    </ZorbelcView>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), paddingVertical: pm(gap.xs) },
  pressed: { backgroundColor: colors.pageGrey },
  // Just above its row, so that the card cuts off the first one, whichever row that is.
  line: {
    position: 'absolute',
    top: -StyleSheet.hairlineWidth,
    height: StyleSheet.hairlineWidth,
    backgroundColor: colors.divider,
  },
  texts: { flexGrow: 1, flexShrink: 1, paddingVertical: pm(3) },
  textsBesideValue: { flexGrow: 0, flexShrink: 0, maxWidth: '60%' },
  centered: { alignItems: 'center' },
  note: font.tiny(pm, colors.textMuted),
  value: { ...font.small(pm), flex: 1, textAlign: 'right' },
  // The drawing has empty room at its sides.
  arrow: { marginHorizontal: pm(-4) },
}));
