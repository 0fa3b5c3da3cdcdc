/*
 * Maps counted, untranslated tabs to the plain ones that `TabBar` takes, and colours the active
 * name and its line with the page's accent. Names are translated here, so callers pass source
 * texts. The choice stays with the caller: `value` and `onChange` pass through untouched.
 */
import { SOURCE_LANG } from '../../../net/language';
import { useCtrans } from '../../../net/translations';
import { colors, makeStyles, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { phrase } from '../../../runtime/phrase';
import { TabBar, type Tab, type TabBarProps } from '../../../widgets/TabBar';

/**
 * Only an undefined count drops the brackets: 0 still gives "name(0)".
 */
interface CountedTab<Id extends string | number> extends Tab<Id> {
  /** Stands in brackets after the name. */
  count?: number;
}

interface AccentTabsProps<Id extends string | number> extends Pick<TabBarProps<Id>, 'value' | 'onChange'> {
  tabs: readonly CountedTab<Id>[];
  background?: string;
}

/** A tab bar in the page's accent, with its names translated. */
export function AccentTabs<Id extends string | number>({
  tabs,
  background = colors.white,
  ...rest
}: AccentTabsProps<Id>) {
  // Tabs are sized by their names in every language but the source one.
  const { pm } = usePage();
  const { t, lang } = useCtrans();
  const accent = useAccent();
  const styles = stylesFor(pm);
  return (
    <TabBar
      tabs={tabs.map(({ id, name, count }) => ({
        id,
        name: count === undefined ? t(name) : phrase(t, '${t1}(${t2})', t(name), count),
      }))}
      isSizedByName={lang !== SOURCE_LANG}
      containerStyle={{ backgroundColor: background }}
      textStyle={styles.text}
      activeTextStyle={{ color: accent, fontWeight: 'bold' }}
      lineStyle={[styles.line, { backgroundColor: accent }]}
      {...rest}
    />
  );
}

/**
 * Built from `pm` alone, so the accent is added at render.
 */
const stylesFor = makeStyles((pm) => ({
  text: { color: colors.textSecondary },
  line: {
    position: 'absolute',
    bottom: 0,
    width: pm(24),
    height: pm(2.5),
    borderRadius: pm(2),
  },
}));
