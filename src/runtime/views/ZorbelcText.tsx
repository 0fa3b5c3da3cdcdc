import type { ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';

export interface ZorbelcTextProps extends TextProps {
  children?: ReactNode;
}

/** A text as the designer draws it: one size for all, whatever the system's text size. */
export function ZorbelcText({ children, ...rest }: ZorbelcTextProps) {
  return (
    <Text allowFontScaling={false} {...rest}>
      {children}
    </Text>
  );
}
