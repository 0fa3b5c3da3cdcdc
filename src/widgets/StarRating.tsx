import Star from 'lucide-react-native/icons/star';
import { StyleSheet, View } from 'react-native';
import { useCtrans } from '../net/translations';
import { colors } from '../runtime/looks';
import { phrase } from '../runtime/phrase';
import { useResizeContext } from '../runtime/scale';
import { ZorbelcView } from '../runtime/views';
import { widenTouch } from './base/touchHeight';
import type { WidgetEvents } from './base/widgetEvents';

interface StarRatingProps extends WidgetEvents<number, StarRatingProps> {
  maxRate?: number;
  value?: number | string | null;
  /** A star's width in design pixels. */
  size?: number;
  /** Between stars that can be tapped, in design pixels. It belongs to their touch areas. */
  spacing?: number;
  /** Tells a screen reader what is being scored. */
  label?: string;
  activeColor?: string;
  inactiveColor?: string;
  disabled?: boolean;
}

/** A score in stars; a begun star counts as a full one. */
export function StarRating(props: StarRatingProps) {
  const { maxRate = 5, value, size = 14, activeColor = colors.red, inactiveColor = '#c7c7c7', disabled } = props;
  const { pm } = useResizeContext();
  const { t } = useCtrans();
  const score = Number(value) || 0;
  const stars = Array.from({ length: maxRate }, (_, index) => {
    const color = index < score ? activeColor : inactiveColor;
    return <Star key={index} size={pm(size)} color={color} fill={color} strokeWidth={1} />;
  });
  if (disabled) {
    const label = phrase(t, '${t1}星', score);
    return (
      // Android builds no view for one that only lays out others, and would lose the label with it.
      <View collapsable={false} accessibilityRole="image" accessibilityLabel={label} style={styles.row}>
        {stars}
      </View>
    );
  }
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={props.label} style={styles.row}>
      {stars.map((star, index) => (
        <ZorbelcView
          key={index}
          accessibilityRole="radio"
          accessibilityLabel={phrase(t, '${t1}星', index + 1)}
          aria-checked={index + 1 === Math.ceil(score)}
          style={[widenTouch(pm, size), { paddingHorizontal: pm((props.spacing ?? 0) / 2) }]}
          onClick={() => props.onChange?.(index + 1, props)}
        >
          {star}
        </ZorbelcView>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
