/*
 * Passes the value through the priceformat filter and shows the result as text, handing remaining
 * props to ZorbelcText.
 */
import { filters } from '../filters';
import { ZorbelcText, type ZorbelcTextProps } from './ZorbelcText';

interface Props extends Omit<ZorbelcTextProps, 'children'> {
  value?: number | string | null;
  format?: string;
}

export function DisplayPrice({ value, format, ...rest }: Props) {
  return <ZorbelcText {...rest}>{filters.priceformat(value, format)}</ZorbelcText>;
}
