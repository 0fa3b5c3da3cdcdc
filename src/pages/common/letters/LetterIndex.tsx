import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import type { Letter } from './letterGroups';

interface LetterIndexProps {
  letters: Letter[];
  active: string;
  /** Fills the marked letter. */
  color: string;
  onLetter: (letter: Letter) => () => void;
}

/** The letters that narrow a picker's list to one group. */
export function LetterIndex({ letters, active, color, onLetter }: LetterIndexProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.letters}>
      {letters.map((letter) => {
        const isActive = letter.code === active;
        return (
          <ZorbelcView
            key={letter.code}
            viewStyle={[styles.tile, isActive && { backgroundColor: color }]}
            hitSlop={pm(3)}
            accessibilityRole="tab"
            aria-selected={isActive}
            onClick={onLetter(letter)}
          >
            <ZorbelcText style={[styles.letter, isActive && styles.active]}>{t(letter.name)}</ZorbelcText>
          </ZorbelcView>
        );
      })}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  letters: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(6), paddingHorizontal: pm(gap.md) },
  tile: {
    width: pm(28),
    height: pm(28),
    borderRadius: pm(6),
    backgroundColor: colors.pageLight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  letter: font.body(pm, colors.textStrong),
  active: { color: colors.white, fontWeight: 'bold' },
}));
