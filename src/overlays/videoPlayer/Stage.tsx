/*
 * Holds its children in a box turned by a quarter. One animated value from 0 to 1 drives both the
 * fade and the turn, while the move in and out of sight is a plain style that switches at once.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { hasNativeDriver } from '../../platform/animation';
import { colors } from '../../runtime/looks';

const SHOW_DURATION = 500;
const HIDE_DURATION = 200;
const HIDDEN_TOP = 4000;

/** Turns what it holds to landscape as it comes into sight; hidden, it lies below the screen, where a video goes on. */
export function Stage({ isVisible, children }: { isVisible: boolean; children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  // Kept in state with a lazy initialiser, so each render uses the same animated value.
  const [shown] = useState(() => new Animated.Value(0));
  const [rotate] = useState(() => shown.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '90deg'] }));

  useEffect(() => {
    console.log(isVisible ? 'Sibling:start visible animation' : 'Sibling:start visible false animation');
    // Opacity and rotation are both properties that the native driver can animate; `top` is left
    // out of the animation.
    Animated.timing(shown, {
      toValue: isVisible ? 1 : 0,
      duration: isVisible ? SHOW_DURATION : HIDE_DURATION,
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [shown, isVisible]);

  // Width and height are swapped and the box is centred on the window. In a window of 400 by 800
  // it is 800 by 400 at left -200 and top 200, and turning it by 90 degrees makes it cover the
  // window exactly.
  const box = { width: height, height: width, left: (width - height) / 2, top: (height - width) / 2 };
  return (
    <Animated.View style={[styles.layer, { top: isVisible ? 0 : HIDDEN_TOP, height, opacity: shown }]}>
      <Animated.View style={[styles.box, box, { transform: [{ rotate }] }]}>{children}</Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, backgroundColor: colors.black, overflow: 'hidden' },
  box: { position: 'absolute', backgroundColor: colors.black },
});
