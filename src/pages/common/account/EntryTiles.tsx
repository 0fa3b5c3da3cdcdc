/*
 * Lays entries out as a wrapping grid of tappable tiles, each with an icon, a badge and a one-line
 * caption. The caller decides through `bind` what a tap does, so the grid itself knows nothing of
 * links or navigation. Sizes and text come from the page through `usePage`.
 */
import { View } from 'react-native';
import { inSense } from '../../../runtime/inSense';
import { colors, font, gap, makeStyles, rowTile, tileRow } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Badge } from '../../../widgets/Badge';
import type { Entry } from './entries';

const BADGE_RED = 'rgb(244, 67, 54)';

/**
 * Without the link, entries that lead to no page can be shown too. `bind` still receives the
 * caller's full entry type, link included if it has one.
 */
type Tile = Omit<Entry, 'link'>;

interface Props<Shown extends Tile> {
  entries: Shown[];
  /** Makes the callback of an entry's tap. */
  bind: (entry: Shown) => () => void;
  /**
   * Each tile takes an equal share of the width: 5 columns give 20% each, and a sixth entry starts
   * a new row.
   */
  columns?: number;
  color?: string;
}

/** Icons over captions, packed from the left. An entry with a colour of its own stands in white on a square of it. */
export function EntryTiles<Shown extends Tile>({
  entries,
  bind,
  columns = 5,
  color = colors.textStrong,
}: Props<Shown>) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The caption is the React key, so it must be unique within one list. The badge is placed
  // against the view around the icon, not against the tile, and so keeps to the icon's corner with
  // or without a coloured square.
  return (
    <View style={styles.tiles}>
      {entries.map((entry) => (
        <ZorbelcView
          key={entry.caption}
          viewStyle={[styles.tile, { width: `${100 / columns}%` }]}
          hoverStyle={styles.pressed}
          onClick={bind(entry)}
        >
          <View style={entry.color ? [styles.square, { backgroundColor: entry.color }] : undefined}>
            <entry.icon size={pm(entry.color ? 18 : 20)} color={entry.color ? colors.white : color} strokeWidth={1.7} />
            <View style={styles.badge}>
              <Badge value={entry.badge} backgroundColor={BADGE_RED} fontSize={12} lineHeight={16} />
            </View>
          </View>
          <ZorbelcText numberOfLines={1} style={styles.caption}>
            {inSense('many', entry.caption, t)}
          </ZorbelcText>
        </ZorbelcView>
      ))}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  // The outer tiles reach into the card's padding: five captions need the room.
  tiles: { ...tileRow(), marginHorizontal: pm(-gap.xs), marginBottom: pm(-gap.xs) },
  tile: { ...rowTile, alignItems: 'center', gap: pm(gap.xs), paddingTop: pm(gap.lg), paddingBottom: pm(gap.xs) },
  pressed: { opacity: 0.6 },
  square: { width: pm(32), height: pm(32), borderRadius: pm(10), alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', top: pm(-8), right: pm(-11) },
  caption: font.tiny(pm, colors.textSecondary),
}));
