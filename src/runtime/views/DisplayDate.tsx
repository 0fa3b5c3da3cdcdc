/*
 * Passes the value through the dateformat filter and shows the result as text, handing remaining
 * props to ZorbelcText.
 */
import { filters } from '../filters';
import { ZorbelcText, type ZorbelcTextProps } from './ZorbelcText';

interface Props extends Omit<ZorbelcTextProps, 'children'> {
  value?: string | number | null;
  format?: string;
}

export function DisplayDate({ value, format, ...rest }: Props) {
  return <ZorbelcText {...rest}>{filters.dateformat(value, format)}</ZorbelcText>;
}
