/*
 * Lays out a row of tabs, marks the one whose id equals the host's value, and reports the id of a
 * tapped tab through onChange. The selection lives with the host, so a tap alone changes nothing
 * on screen. Ids keep their type from the tab list to the callback through the Id parameter.
 */
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '../runtime/looks';
import { ViewForItem, ZorbelcText, ZorbelcView } from '../runtime/views';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';

/**
 * The id also serves as the React key, so it must be unique within one bar.
 */
export interface Tab<Id extends string | number = string | number> {
  id: Id;
  name: string;
}

export interface TabBarProps<Id extends string | number> extends WidgetEvents<Id> {
  tabs: readonly Tab<Id>[];
  /** The id of the selected tab, of the same type. */
  value?: Tab['id'] | null;
  /**
   * Used for the tabs that are not selected. The selected tab gets activeTextStyle instead of it,
   * not on top of it, so a setting meant for both has to be in both.
   */
  textStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  /** The whole look of the line under the selected tab. */
  lineStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Shares the width by the names' lengths, where they differ much. */
  isSizedByName?: boolean;
}

/** A row of equally wide tabs. */
export function TabBar<Id extends string | number>(props: TabBarProps<Id>) {
  const { tabs, value, textStyle, activeTextStyle, lineStyle, containerStyle, isSizedByName, onChange } = props;
  const { styles } = useStyles();
  return (
    <View accessibilityRole="tablist" style={[styles.bar, containerStyle]}>
      {tabs.map((tab, index) => {
        // The comparison is strict: a value of '1' does not select the tab with id 1, and null or
        // undefined selects no tab that has an id of the declared type.
        const isSelected = tab.id === value;
        return (
          <ViewForItem key={tab.id} bagForItem={tab} bagForIndex={index}>
            <ZorbelcView
              accessibilityRole="tab"
              aria-selected={isSelected}
              style={[styles.tab, isSizedByName ? styles.byName : styles.equal]}
              onClick={() => onChange?.(tab.id)}
            >
              <ZorbelcText numberOfLines={1} style={[styles.text, isSelected ? activeTextStyle : textStyle]}>
                {tab.name}
              </ZorbelcText>
              {isSelected && <View style={lineStyle} />}
            </ZorbelcView>
          </ViewForItem>
        );
      })}
    </View>
  );
}

/**
 * With equal, flex: 1 starts each tab from zero width, so all get the same share. With byName the
 * starting width is that of the name, and only the room left over is divided evenly.
 */
const useStyles = widgetStyles((pm) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(40),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  equal: { flex: 1 },
  byName: { flexGrow: 1, flexShrink: 1 },
  tab: { height: pm(40), alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: pm(13), color: colors.text },
}));
