/*
 * A slider that keeps no value of its own. A touch is turned into a share of the measured width
 * and reported, and the thumb moves once the parent passes the new `value` back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '../../runtime/looks';

export interface SliderProps {
  /** From 0 to 1. */
  value: number;
  onValueChange: (value: number) => void;
}

/**
 * Half of this is taken from `left`, so that the thumb's middle marks the value.
 */
const THUMB = 14;

/** A touch anywhere on the track moves the thumb there. */
export function Slider({ value, onValueChange }: SliderProps) {
  // Stays 0 until the first layout, and `moveTo` ignores touches until then to avoid dividing by
  // zero.
  const [width, setWidth] = useState(0);
  // With a width of 200, an x of 50 gives 0.25, while -10 gives 0 and 230 gives 1.
  const moveTo = (x: number) => {
    if (width > 0) onValueChange(Math.min(Math.max(x / width, 0), 1));
  };
  const pan = usePanGesture({
    minDistance: 0,
    // Gesture callbacks may run on the UI thread, so the call is handed to the React Native
    // thread, where state may be set.
    onBegin: ({ x }) => scheduleOnRN(moveTo, x),
    onUpdate: ({ x }) => scheduleOnRN(moveTo, x),
  });
  return (
    <GestureDetector gesture={pan}>
      <View style={styles.area} collapsable={false} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <View style={styles.track}>
          <View style={[styles.filled, { width: value * width }]} />
        </View>
        <View style={[styles.thumb, { left: value * width - THUMB / 2 }]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, height: 40, justifyContent: 'center' },
  track: { height: 3, borderRadius: 1.5, backgroundColor: colors.disabled, overflow: 'hidden' },
  filled: { height: 3, backgroundColor: colors.white },
  thumb: { position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2, backgroundColor: colors.white },
});
