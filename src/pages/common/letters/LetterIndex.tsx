/*
 * Draws one tile per letter and marks the tile whose code equals `active`. It holds no state of
 * its own: a press goes to the handler that `onLetter` made for that letter, and the mark moves
 * only when the caller passes a new `active`. Along a list's side the same tiles get narrower and
 * may shrink.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles, rowTile, tileRow } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import type { Letter } from './letterGroups';

interface LetterIndexProps {
  letters: Letter[];
  active: string;
  /** Fills the marked letter. */
  color: string;
  /** Down the side of a list, sharing its height. */
  isColumn?: boolean;
  /**
   * Called for each tile while rendering, not on the press, so it must only build the handler and
   * leave the work to the function it returns.
   */
  onLetter: (letter: Letter) => () => void;
}

/** The letters by which a picker's list is grouped, one of them marked. */
export function LetterIndex({ letters, active, color, isColumn, onLetter }: LetterIndexProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View accessibilityRole="tablist" style={isColumn ? styles.column : styles.letters}>
      {letters.map((letter) => {
        // An `active` of "" marks no tile, as long as no letter has an empty code.
        const isActive = letter.code === active;
        return (
          <ZorbelcView
            key={letter.code}
            viewStyle={[styles.tile, isColumn && styles.cell, isActive && { backgroundColor: color }]}
            hitSlop={isColumn ? 0 : pm(3)}
            accessibilityRole="tab"
            aria-selected={isActive}
            onClick={onLetter(letter)}
          >
            <ZorbelcText style={[styles.letter, isColumn && styles.small, isActive && styles.active]}>
              {t(letter.name)}
            </ZorbelcText>
          </ZorbelcView>
        );
      })}
    </View>
  );
}

/**
 * `cell` comes after `tile` in the style list and so overrides it: the width goes from 28 to 26,
 * while the height of 28 remains the starting size from which `flexShrink` may reduce it.
 */
const stylesFor = makeStyles((pm) => ({
  letters: { ...tileRow(pm(6)), rowGap: pm(6), paddingHorizontal: pm(gap.md) },
  tile: {
    ...rowTile,
    width: pm(28),
    height: pm(28),
    borderRadius: pm(6),
    backgroundColor: colors.pageLight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  column: { gap: pm(2), paddingVertical: pm(gap.sm), paddingRight: pm(4) },
  cell: { flexShrink: 1, width: pm(26), marginRight: 0, borderRadius: pm(4) },
  small: { fontSize: pm(10), lineHeight: pm(14) },
  letter: font.body(pm, colors.textStrong),
  active: { color: colors.white, fontWeight: 'bold' },
}));
