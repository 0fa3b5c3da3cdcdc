/*
 * Draws a strip of tabs and marks the one whose id equals `value`, by text colour and a line
 * beneath. It holds no selection: a tap only calls `onChange`, and the mark moves once the parent
 * passes a new `value`. The comparison is strict, so 1 does not mark a tab with the id '1'.
 */
import { View } from 'react-native';
import { colors, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../runtime/views';

interface TabStripProps<Id> {
  /**
   * The ids must also differ as strings, since `String(id)` is the React key: null and 'null'
   * would collide.
   */
  tabs: readonly { id: Id; name: string }[];
  /** The id of the marked tab; null is an id like any other. */
  value: Id;
  color?: string;
  lineColor?: string;
  /** Told of every tap, also on the marked tab. */
  onChange?: (id: Id) => void;
}

/** Tabs in a row that scrolls sideways; the page designer's `Zorbelc171156`. */
export function TabStrip<Id>({
  tabs,
  value,
  color = colors.blue,
  lineColor = colors.blue,
  onChange,
}: TabStripProps<Id>) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View accessibilityRole="tablist" style={styles.strip}>
      <ZorbelcScrollView type="list" scrollX scrollY={false} showScrollbar={false} contentContainerStyle={styles.row}>
        {tabs.map(({ id, name }) => (
          <ZorbelcView
            key={String(id)}
            accessibilityRole="tab"
            aria-selected={id === value}
            viewStyle={styles.tab}
            onClick={() => onChange?.(id)}
          >
            <ZorbelcText style={[styles.text, id === value && { color }]}>{t(name)}</ZorbelcText>
            {id === value && <View style={[styles.line, { backgroundColor: lineColor }]} />}
          </ZorbelcView>
        ))}
      </ZorbelcScrollView>
    </View>
  );
}

/**
 * Growing tabs fill the strip when they are few, and it scrolls when they are many. The line sits
 * at `bottom: -1` to cover the tab's border, whose width of 1 is likewise unscaled.
 */
const stylesFor = makeStyles((pm) => ({
  strip: { height: pm(40), backgroundColor: colors.white },
  row: { flexGrow: 1, flexDirection: 'row' },
  tab: {
    flexGrow: 1,
    height: pm(40),
    paddingHorizontal: pm(gap.md),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  text: { fontSize: pm(13), color: colors.black },
  line: { position: 'absolute', zIndex: 10, bottom: -1, left: pm(gap.md), right: pm(gap.md), height: pm(2) },
}));
