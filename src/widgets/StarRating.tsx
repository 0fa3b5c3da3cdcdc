import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useCtrans } from '../net/translations';
import { ZorbelcView } from '../runtime/views';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';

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
  const { styles, pm } = useStyles();
  const { t } = useCtrans();
  const score = Number(value) || 0;
  return (
    <View style={styles.row}>
      {Array.from({ length: maxRate }, (_, index) => (
        <ZorbelcView
          key={index}
          accessibilityLabel={`${index + 1}${t('星')}`}
          aria-pressed={index < score}
          style={styles.star}
          onClick={() => !disabled && props.onChange?.(index + 1, props)}
        >
          <Svg width={pm(size)} height={pm(size)} viewBox="0 0 1024 1024">
            <Path d={STAR} fill={index < score ? activeColor : inactiveColor} />
          </Svg>
        </ZorbelcView>
      ))}
    </View>
  );
}

const useStyles = widgetStyles((pm) => ({
  row: { flexDirection: 'row' },
  // Higher than the star, for thumbs, without taking more room.
  star: { paddingVertical: pm(9), marginVertical: -pm(9) },
}));
