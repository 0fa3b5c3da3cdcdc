import { colors, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { TabBar, type TabBarProps } from '../../../widgets/TabBar';

/** A tab bar in the app's colour, with its names translated. */
export function AccentTabs({ tabs, ...rest }: Pick<TabBarProps, 'tabs' | 'value' | 'onChange'>) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <TabBar
      tabs={tabs.map(({ id, name }) => ({ id, name: t(name) }))}
      containerStyle={styles.bar}
      textStyle={styles.text}
      activeTextStyle={styles.activeText}
      lineStyle={styles.line}
      {...rest}
    />
  );
}

const stylesFor = makeStyles((pm) => ({
  bar: { backgroundColor: colors.white },
  text: { color: colors.textSecondary },
  activeText: { color: colors.accent, fontWeight: 'bold' },
  line: {
    position: 'absolute',
    bottom: 0,
    width: pm(24),
    height: pm(2.5),
    borderRadius: pm(2),
    backgroundColor: colors.accent,
  },
}));
