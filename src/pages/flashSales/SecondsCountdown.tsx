import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { ZorbelcText } from '../../runtime/views';

interface Wording {
  showHour?: boolean;
  showMinute?: boolean;
  showSecond?: boolean;
  total_before?: string;
  hour_after?: string;
  minute_after?: string;
  second_after?: string;
  second_before_text?: string;
  second_after_text?: string;
}

interface Props extends Wording {
  /** In seconds. Another value starts it anew; the same one does not. */
  value: number;
  /** The seconds alone, or hours, minutes and seconds. */
  type: 'second' | 'all';
  style?: StyleProp<TextStyle>;
  onTick?: (secondsLeft: number) => void;
  /** One second after 0. */
  onOver?: () => void;
}

const twoDigits = (part: number) => String(Math.floor(Math.max(0, part))).padStart(2, '0');

/** Hours do not wrap, and a part that is switched off is dropped. */
function getTotal(seconds: number, wording: Wording): string {
  const parts = [
    [wording.showHour, seconds / 3600, wording.hour_after],
    [wording.showMinute, (seconds / 60) % 60, wording.minute_after],
    [wording.showSecond, seconds % 60, wording.second_after],
  ] as const;
  return (
    (wording.total_before ?? '') +
    parts.map(([isShown, part, after = '']) => (isShown ? twoDigits(part) + after : '')).join('')
  );
}

const getSecond = (seconds: number, { second_before_text = '', second_after_text = '' }: Wording) =>
  `${second_before_text}${seconds}${second_after_text}`;

function Running({ value, type, style, onTick, onOver, ...wording }: Props) {
  const [last_second, setLastSecond] = useState(value);
  const tick = useEffectEvent((left: number) => onTick?.(left));
  const end = useEffectEvent(() => onOver?.());

  useEffect(() => {
    let left = value;
    const timer = setInterval(() => {
      if (left <= 0) {
        clearInterval(timer);
        end();
        return;
      }
      left -= 1;
      setLastSecond(left);
      tick(left);
    }, 1000);
    return () => clearInterval(timer);
  }, [value]);

  return <ZorbelcText style={style}>{(type === 'all' ? getTotal : getSecond)(last_second, wording)}</ZorbelcText>;
}

/** Counts seconds down, each countdown by a timer of its own. */
export const SecondsCountdown = (props: Props) => <Running key={props.value} {...props} />;
