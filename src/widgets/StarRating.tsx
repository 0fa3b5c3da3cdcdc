import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useCtrans } from '../net/translations';
import { useResizeContext } from '../runtime/scale';
import { ZorbelcView } from '../runtime/views';
import { widenTouch } from './base/touchHeight';
import type { WidgetEvents } from './base/widgetEvents';

export interface StarRatingProps extends WidgetEvents<number, StarRatingProps> {
  maxRate?: number;
  value?: number | string | null;
  /** A star's width in design pixels. */
  size?: number;
  activeColor?: string;
  inactiveColor?: string;
  disabled?: boolean;
}

const STAR = 'M512 64 650 352l314 42-230 219 57 313-279-152-279 152 57-313L60 394l314-42Z';

/** A score in stars; a begun star counts as a full one. */
export function StarRating(props: StarRatingProps) {
  const { maxRate = 5, value, size = 14, activeColor = '#fa232f', inactiveColor = '#c7c7c7', disabled } = props;
  const { pm } = useResizeContext();
  const { t } = useCtrans();
  const score = Number(value) || 0;
  const stars = Array.from({ length: maxRate }, (_, index) => (
    <Svg key={index} width={pm(size)} height={pm(size)} viewBox="0 0 1024 1024">
      <Path d={STAR} fill={index < score ? activeColor : inactiveColor} />
    </Svg>
  ));
  if (disabled) {
    return (
      <View accessible accessibilityRole="image" accessibilityLabel={`${score}${t('星')}`} style={styles.row}>
        {stars}
      </View>
    );
  }
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {stars.map((star, index) => (
        <ZorbelcView
          key={index}
          accessibilityRole="radio"
          accessibilityLabel={`${index + 1}${t('星')}`}
          aria-checked={index + 1 === Math.ceil(score)}
          style={widenTouch(pm, size)}
          onClick={() => props.onChange?.(index + 1, props)}
        >
          {star}
        </ZorbelcView>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
