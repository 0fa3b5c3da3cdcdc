import { ZorbelcInput, type ZorbelcInputProps } from './ZorbelcInput';

/** An input of several lines. */
export function NativeTextarea({ rows = 3, ...rest }: Omit<ZorbelcInputProps, 'type' | 'password' | 'confirmType'>) {
  return <ZorbelcInput rows={rows} {...rest} />;
}
