import type { ComponentProps, ReactNode } from 'react';
import { Pressable, Text, TouchableOpacity, type TextProps, type TouchableOpacityProps } from 'react-native';
import { useSteadyTap } from './steadyTap';

interface TouchableProps extends Omit<ComponentProps<typeof Pressable>, 'children'> {
  children?: ReactNode;
}

/** What can be pressed outside of a page's own views, which are a `ZorbelcView`'s. */
export function Touchable({ onPress, ...rest }: TouchableProps) {
  const press = useSteadyTap(onPress, rest.children, rest.accessibilityLabel);
  return <Pressable {...rest} onPress={press} />;
}

/** A link within a text. */
export function TouchableText({ onPress, ...rest }: TextProps) {
  const press = useSteadyTap(onPress, rest.children);
  return <Text accessibilityRole="link" {...rest} onPress={press} />;
}

/** For those who draw a question's box themselves. */
export function FadingTouchable({ onPress, ...rest }: TouchableOpacityProps) {
  const press = useSteadyTap(onPress, rest.children, rest.accessibilityLabel);
  return <TouchableOpacity {...rest} onPress={press} />;
}
