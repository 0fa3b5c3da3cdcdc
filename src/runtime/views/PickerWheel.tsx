/*
 * Draws a scrolling column whose middle row is the picked one, while the parent holds the choice.
 * Scrolling reports the row that reaches the middle; taps, keys and accessibility actions report
 * theirs through turnTo, and the column scrolls once the new picked value comes back. Both ways
 * share middleRow, which keeps a report and a scroll from setting each other off.
 */
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type KeyDownEvent, type ScrollViewInstance } from 'react-native';
import { colors } from '../looks';
import { useMouseDrag } from './useMouseDrag';
import { ZorbelcText } from './ZorbelcText';

export const ROW_HEIGHT = 44;
const ROWS_IN_VIEW = 5;
/**
 * Two empty rows, 2 * 44 = 88, pad each end so that the first and last row can reach the middle.
 * Row n is then centred at offset n * ROW_HEIGHT, which needs an odd ROWS_IN_VIEW.
 */
const ROWS_ABOVE = (ROWS_IN_VIEW - 1) / 2;
export const WHEEL_HEIGHT = ROWS_IN_VIEW * ROW_HEIGHT;

interface PickerWheelProps {
  name: string;
  rows: string[];
  picked: number;
  onTurn: (row: number) => void;
}

/**
 * Home and End step infinitely far, and turnTo clamps the sum to the first or last row.
 */
const keyboardSteps: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -5,
  PageDown: 5,
  Home: -Infinity,
  End: Infinity,
};

/** A column of rows, of which the one in the middle is picked: turned by finger, mouse, wheel, click or arrow key. */
export function PickerWheel({ name, rows, picked, onTurn }: PickerWheelProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const middleRow = useRef(0);
  useMouseDrag(scroller, ROW_HEIGHT, true);

  useEffect(() => {
    // A row picked by scrolling is already in the middle; setting its exact offset again would
    // interrupt the movement.
    if (middleRow.current === picked) return;
    // Set before scrolling, so that the scroll event for this row finds it known and doesn't
    // report it back.
    middleRow.current = picked;
    scroller.current?.scrollTo({ y: picked * ROW_HEIGHT, animated: false });
  }, [picked, rows.length]);

  const turnTo = (row: number) => {
    // Without rows the upper bound is -1, and the outer max still gives 0.
    const next = Math.max(0, Math.min(row, rows.length - 1));
    if (next !== picked) onTurn(next);
  };
  const onKeyDown = (event: KeyDownEvent) => {
    const step = keyboardSteps[event.nativeEvent.key];
    // Other keys keep their default behaviour.
    if (!step) return;
    event.preventDefault();
    turnTo(picked + step);
  };
  return (
    <View
      accessible
      focusable
      accessibilityRole="adjustable"
      accessibilityLabel={name}
      aria-valuemin={0}
      aria-valuemax={Math.max(0, rows.length - 1)}
      aria-valuenow={picked}
      aria-valuetext={rows[picked]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => turnTo(picked + (nativeEvent.actionName === 'increment' ? 1 : -1))}
      style={styles.wheel}
      onKeyDown={onKeyDown}
    >
      <ScrollView
        ref={scroller}
        tabIndex={-1}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        decelerationRate="fast"
        scrollEventThrottle={16}
        style={styles.scroller}
        contentContainerStyle={styles.rows}
        onScroll={({ nativeEvent }) => {
          // The nearest row counts: offset 60 gives 1.36 and so row 1, offset 66 gives 1.5 and so
          // row 2.
          const row = Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT);
          // Overscroll can give a row before the first or after the last, and many events fall
          // within one row; neither is reported.
          if (row < 0 || row >= rows.length || row === middleRow.current) return;
          middleRow.current = row;
          onTurn(row);
        }}
      >
        {rows.map((text, row) => (
          // Each of several quick taps at one place turns it on, and hits another row. None of them confirms anything.
          <Pressable
            key={row}
            accessible={false}
            accessibilityRole="none"
            tabIndex={-1}
            style={({ pressed }) => [styles.row, pressed && styles.pressedRow]}
            onPress={() => turnTo(row)}
          >
            <ZorbelcText numberOfLines={1} style={[styles.text, row === picked && styles.pickedText]}>
              {text}
            </ZorbelcText>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: WHEEL_HEIGHT, borderRadius: 8, outlineColor: colors.accent },
  scroller: { scrollSnapType: 'y mandatory', userSelect: 'none', overscrollBehavior: 'contain' } as object,
  rows: { paddingVertical: ROWS_ABOVE * ROW_HEIGHT },
  row: {
    height: ROW_HEIGHT,
    justifyContent: 'center',
    alignItems: 'center',
    paddingHorizontal: 4,
    scrollSnapAlign: 'center',
  } as object,
  pressedRow: { opacity: 0.7 },
  text: { fontSize: 16, color: colors.textMuted },
  pickedText: { color: colors.text, fontWeight: 'bold' },
});
