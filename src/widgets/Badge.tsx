/*
 * Draws a count in a circle whose size and text pass through pm, the scaling function of the
 * resize context. A value that isn't a number still gives the circle, but without text.
 */
import { View } from 'react-native';
import { colors } from '../runtime/looks';
import { useResizeContext } from '../runtime/scale';
import { ZorbelcText } from '../runtime/views';

interface BadgeProps {
  value?: number | string | null | false;
  backgroundColor?: string;
  color?: string;
  /** For one digit; more of them are drawn smaller. */
  fontSize?: number;
  /** The circle's diameter. */
  lineHeight?: number;
}

const HIGHEST = 99;

/** A count in a circle; nothing for none. */
export function Badge(props: BadgeProps) {
  const { value, backgroundColor = colors.red, color = colors.white, fontSize = 10, lineHeight = 16 } = props;
  const { pm } = useResizeContext();
  // Covers 0, an empty string, null, false and a missing value; the text "0" is truthy and needs
  // its own check.
  if (!value || value === '0') return null;
  // With the defaults, 7 is drawn at size 10, 12 at size 8, and 120 at size 8 as 99.
  const count = Number(value);
  const size = pm(lineHeight);
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        overflow: 'hidden',
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor,
      }}
    >
      {!Number.isNaN(count) && (
        <ZorbelcText
          style={{
            color,
            fontSize: pm(count < 10 ? fontSize : fontSize - 2),
            lineHeight: pm(fontSize + 2),
            textAlign: 'center',
          }}
        >
          {count > HIGHEST ? HIGHEST : value}
        </ZorbelcText>
      )}
    </View>
  );
}
