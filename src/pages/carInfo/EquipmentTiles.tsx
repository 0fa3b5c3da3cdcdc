/*
 * Lays out equipment items as centred tiles, each an icon on a round disc with a caption below. It
 * draws the items it is given in their order and does no filtering, so the caller has to pick them
 * beforehand.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import type { EquipmentItem } from './equipment';

/** A tile for each item, in lines that stand in the middle. Wide tiles have room for captions of two lines. */
export function EquipmentTiles({ items, isWide = false }: { items: EquipmentItem[]; isWide?: boolean }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The flag is the React key and so must be unique within `items`. In the style array later
  // entries win: `wideTile` replaces the width of 70 with 140, and `line` replaces either with the
  // full width, which puts that tile on a line of its own.
  return (
    <View style={styles.tiles}>
      {items.map(({ flag, caption, icon: Picture, isAlone }) => (
        <View key={flag} style={[styles.tile, isWide && styles.wideTile, isAlone && styles.line]}>
          <View style={styles.disc}>
            <Picture size={pm(24)} color={colors.textSecondary} strokeWidth={1.5} />
          </View>
          <ZorbelcText style={styles.caption} numberOfLines={isWide ? 2 : 1}>
            {t(caption)}
          </ZorbelcText>
        </View>
      ))}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  tile: { width: pm(70), height: pm(80), alignItems: 'center', justifyContent: 'center', gap: pm(gap.sm) },
  wideTile: { width: pm(140) },
  line: { width: '100%' },
  disc: {
    width: pm(44),
    height: pm(44),
    borderRadius: pm(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.field,
  },
  caption: { ...font.caption(pm, colors.textStrong), maxWidth: '100%', textAlign: 'center' },
}));
