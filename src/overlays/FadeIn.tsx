/*
 * Animates a view's opacity from 0 to 1 once it is mounted.
 */
import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { hasNativeDriver } from '../platform/animation';

const FADE_DURATION = 150;

/** A view that comes into sight as it is mounted. */
export function FadeIn({ style, ...rest }: ViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: FADE_DURATION, useNativeDriver: hasNativeDriver }).start();
  }, [opacity]);
  // The animated opacity comes last and so wins over one in `style`.
  return <Animated.View style={[style, { opacity }]} {...rest} />;
}
