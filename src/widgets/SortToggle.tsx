/*
 * Draws a label with two small triangles and lets a tap step one field through unsorted, ascending
 * and descending. The pure function nextOrder computes the new order list. The component reads the
 * host's list only to colour the triangles and to word the accessibility label, and hands the
 * computed list to onChange. It keeps no state of its own, so the triangles change once the host
 * passes the new list back as value.
 */
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useCtrans } from '../net/translations';
import { colors, gap } from '../runtime/looks';
import type { SortField, SortKey } from '../runtime/backendNames';
import { ZorbelcText, ZorbelcView } from '../runtime/views';
import { TOUCH_HEIGHT } from './base/touchHeight';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';

/** The order list after a tap: the field's entry goes from absent to ascending, to descending, to absent. */
export function nextOrder(order: readonly SortKey[] | undefined, field: SortField): SortKey[] {
  const list = order ?? [];
  // Both spellings of the field are dropped here, so the result never holds two entries for it.
  // From ['-a', 'b'] and field a this leaves ['b'], which is also the answer when descending steps
  // to absent.
  const others = list.filter((entry) => entry !== field && entry !== `-${field}`);
  // A changed entry goes to the front, so the field tapped last becomes the first sort key: ['b',
  // 'a'] turns into ['-a', 'b'].
  if (list.includes(field)) return [`-${field}`, ...others];
  return list.includes(`-${field}`) ? others : [field, ...others];
}

interface SortToggleProps extends WidgetEvents<SortKey[], SortToggleProps> {
  /** The host's order list, of which the toggle changes only its own field's entry. */
  value?: readonly SortKey[];
  field: SortField;
  label: string;
  /**
   * Colours the triangle of the direction in force; the other one keeps the secondary text colour.
   */
  color?: string;
  textStyle?: StyleProp<TextStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
  ctnStyle?: StyleProp<ViewStyle>;
}

export function SortToggle(props: SortToggleProps) {
  const { value, field, label, color = colors.textSecondary, textStyle, arrowStyle, ctnStyle, onChange } = props;
  const { styles } = useStyles();
  const { t } = useCtrans();
  const isAscending = value?.includes(field);
  // Ascending wins if a list holds both spellings, in the same order in which nextOrder tests
  // them.
  const isDescending = !isAscending && value?.includes(`-${field}`);
  return (
    <ZorbelcView
      accessibilityLabel={isAscending || isDescending ? `${label}${t('，')}${t(isAscending ? '升序' : '降序')}` : label}
      viewStyle={[styles.container, ctnStyle]}
      onClick={() => onChange?.(nextOrder(value, field), props)}
    >
      <ZorbelcText style={[styles.text, textStyle]}>{label}</ZorbelcText>
      <View style={styles.sort}>
        <View style={[styles.asc, { borderBottomColor: isAscending ? color : colors.textSecondary }, arrowStyle]} />
        <View style={[styles.desc, { borderTopColor: isDescending ? color : colors.textSecondary }, arrowStyle]} />
      </View>
    </ZorbelcView>
  );
}

const useStyles = widgetStyles((pm) => {
  // A box without size whose side borders are transparent shows only its coloured bottom or top
  // border, which makes a triangle 6 wide and 4 high in design pixels.
  const triangle = {
    width: 0,
    height: 0,
    borderLeftWidth: pm(3),
    borderRightWidth: pm(3),
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  };
  return {
    container: { flexDirection: 'row', alignItems: 'center', minHeight: pm(TOUCH_HEIGHT) },
    text: { fontSize: pm(12), color: colors.textSecondary, lineHeight: pm(20), marginRight: pm(gap.xs) },
    sort: { alignItems: 'center', justifyContent: 'center' },
    asc: { ...triangle, borderBottomWidth: pm(4), marginBottom: pm(1) },
    desc: { ...triangle, borderTopWidth: pm(4), marginTop: pm(1) },
  };
});
