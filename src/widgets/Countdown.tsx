import { useEffect, useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { momentOf } from '../runtime/dateformat';
import { ZorbelcText } from '../runtime/views';

type Unit = 'day' | 'hour' | 'minute' | 'second';

type CountdownProps = {
  /** Such as "2024-12-09T22:00:00.000", in the backend's time, which is UTC+8. */
  date?: string | null;
  prefix?: string;
  prefixStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
} & { [unit in Unit as `${unit}Surfix`]?: string } & {
  [unit in Unit as `${unit}Style` | `${unit}SurfixStyle`]?: StyleProp<TextStyle>;
};

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** The milliseconds from now to the date; none for a past one, or for a text that is no date. */
export const timeLeft = (date: string | null | undefined, now: number): number =>
  Math.max(0, momentOf(date ?? '') - now) || 0;

const pad = (number: number) => String(Math.floor(number)).padStart(2, '0');

/** What is shown of the time: days and hours only while there are more than one of them left. */
export const timeParts = (left: number): { unit: Unit; text: string }[] => [
  ...(left > DAY ? [{ unit: 'day' as const, text: pad(left / DAY) }] : []),
  ...(left > HOUR ? [{ unit: 'hour' as const, text: pad((left % DAY) / HOUR) }] : []),
  { unit: 'minute', text: pad((left % HOUR) / MINUTE) },
  { unit: 'second', text: pad((left % MINUTE) / SECOND) },
];

/** The time left until a moment, drawn anew every second. */
export function Countdown(props: CountdownProps) {
  const { date, prefix, prefixStyle, containerStyle } = props;
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), SECOND);
    return () => clearInterval(timer);
  }, []);
  return (
    <View accessibilityRole="timer" style={[{ alignItems: 'baseline' }, containerStyle]}>
      <ZorbelcText style={prefixStyle}>{prefix}</ZorbelcText>
      {timeParts(timeLeft(date, now)).flatMap(({ unit, text }) => [
        <ZorbelcText key={unit} style={props[`${unit}Style`]}>
          {text}
        </ZorbelcText>,
        <ZorbelcText key={`${unit}Surfix`} style={props[`${unit}SurfixStyle`]}>
          {props[`${unit}Surfix`]}
        </ZorbelcText>,
      ])}
    </View>
  );
}
