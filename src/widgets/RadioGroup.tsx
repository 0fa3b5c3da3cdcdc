/*
 * Draws options as rows with a circle and a text, and reports the id of the one that is tapped. It
 * doesn't remember the tap: a row is marked when its id matches the value prop, so the mark moves
 * once the owner passes the new id. The size props go through pm before they are used as styles.
 */
import Check from 'lucide-react-native/icons/check';
import { View, type ViewStyle } from 'react-native';
import { colors } from '../runtime/looks';
import { useResizeContext } from '../runtime/scale';
import { ViewForItem, ZorbelcText, ZorbelcView } from '../runtime/views';
import { TOUCH_HEIGHT } from './base/touchHeight';
import { isSameId } from './base/values';
import type { WidgetEvents } from './base/widgetEvents';

/**
 * The id is reported in the type that the range has, even if the value came in the other form.
 */
interface RadioGroupProps<Id> extends WidgetEvents<Id> {
  range?: readonly { id: Id; name: string }[];
  /** The selected option's id; "1" and 1 are the same here. */
  value?: string | number | null;
  /**
   * Colours each circle's border, and fills the selected one.
   */
  color?: string;
  btnSize?: number;
  /**
   * Half of it goes above and half below each row. The padding counts towards the row's minimum
   * height, so a small gap may not change the spacing.
   */
  gap?: number;
  /**
   * Raised to the least gap when smaller: 2 gives 6, while 10 stays 10.
   */
  btnGap?: number;
  fontSize?: number;
}

/** Closer than this a text seems to touch its circle. */
const LEAST_GAP = 6;

/** Options one below the other, each with a circle. */
export function RadioGroup<Id extends string | number>(props: RadioGroupProps<Id>) {
  // The defaults replace undefined only, so a range must not be null.
  const {
    range = [],
    value,
    color = colors.accent,
    btnSize = 11,
    gap = 10,
    btnGap = LEAST_GAP,
    fontSize = 11,
    onChange,
  } = props;
  const { pm } = useResizeContext();
  // The radius is the full width, more than the half that a circle needs. Without the flexShrink
  // of 0 a long name could squeeze the circle; the text shrinks instead.
  const circle: ViewStyle = {
    width: pm(btnSize),
    height: pm(btnSize),
    borderRadius: pm(btnSize),
    borderWidth: 1,
    borderColor: color,
    marginRight: pm(Math.max(btnGap, LEAST_GAP)),
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
  };
  return (
    <View accessibilityRole="radiogroup">
      {range.map((option, index) => {
        // Decides the fill and the state told to screen readers. The tick is drawn in every row,
        // but being white it can't be seen on the white circle of an unselected one.
        const isSelected = isSameId(option.id, value);
        return (
          <ViewForItem key={option.id} bagForItem={option} bagForIndex={index}>
            <ZorbelcView
              accessibilityRole="radio"
              aria-checked={isSelected}
              // The gap belongs to the rows around it, so that a thumb can't miss them.
              style={{
                flexDirection: 'row',
                alignItems: 'center',
                minHeight: pm(TOUCH_HEIGHT),
                paddingVertical: pm(gap) / 2,
              }}
              onClick={() => onChange?.(option.id)}
            >
              <View style={[circle, { backgroundColor: isSelected ? color : colors.white }]}>
                <Check size={pm(btnSize) * 0.7} color={colors.white} strokeWidth={4} />
              </View>
              <ZorbelcText style={{ flexShrink: 1, fontSize: pm(fontSize), color: colors.text }}>
                {option.name}
              </ZorbelcText>
            </ZorbelcView>
          </ViewForItem>
        );
      })}
    </View>
  );
}
