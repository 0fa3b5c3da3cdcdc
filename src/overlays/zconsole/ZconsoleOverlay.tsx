/*
 * Lays a draggable button over the app and, while it is toggled open, a panel along the bottom
 * edge. One pan responder sorts each touch into a drag or a tap: nothing moves until the finger
 * has passed the slack, and a release before that toggles the panel. A drag arrives as small
 * steps, which the component adds to its stored offset and draws as a translation.
 */
import { useState } from 'react';
import { PanResponder, StyleSheet, Text, View } from 'react-native';
import { appConfig } from '../../config/appConfig';
import { colors } from '../../runtime/looks';
import { Zconsole } from './Zconsole';

interface Offset {
  x: number;
  y: number;
}

/** A finger that moves no further than this has tapped. */
const TAP_SLACK = 5;

interface ButtonHandlers {
  onMove: (change: Offset) => void;
  onPressedChange: (isPressed: boolean) => void;
  onTap: () => void;
}

/**
 * `last` and `hasMoved` live in this closure, so one responder has to serve the whole gesture.
 */
function createDragging({ onMove, onPressedChange, onTap }: ButtonHandlers) {
  let last: Offset = { x: 0, y: 0 };
  let hasMoved = false;
  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: () => {
      last = { x: 0, y: 0 };
      hasMoved = false;
      onPressedChange(true);
    },
    onPanResponderMove: (_event, { dx, dy }) => {
      // Once true it stays true for the gesture, so a finger that returns to its start doesn't
      // count as a tap. A move of (3, 4) has length 5, which is still within the slack.
      hasMoved ||= Math.hypot(dx, dy) > TAP_SLACK;
      if (!hasMoved) return;
      // dx and dy count from the start of the gesture, so the step is the difference from the last
      // report: dx 8 and then 11 gives steps of 8 and 3.
      onMove({ x: dx - last.x, y: dy - last.y });
      last = { x: dx, y: dy };
    },
    onPanResponderRelease: () => {
      onPressedChange(false);
      if (!hasMoved) onTap();
    },
    // A gesture that another responder takes over ends the pressed look, but is no tap.
    onPanResponderTerminate: () => onPressedChange(false),
  });
}

/** A small button that can be dragged out of the way, and the panel that it opens. */
export function ZconsoleOverlay() {
  const [isOpen, setIsOpen] = useState(false);
  const [isPressed, setIsPressed] = useState(false);
  const [offset, setOffset] = useState<Offset>({ x: 0, y: 0 });
  // The initialiser runs once, so a render in the middle of a drag keeps the same responder and
  // its closure.
  const [dragging] = useState(() =>
    createDragging({
      // The handlers date from the first render, so they update from the state that React passes
      // in; `offset` read here would stay at zero.
      onMove: (change) => setOffset(({ x, y }) => ({ x: x + change.x, y: y + change.y })),
      onPressedChange: setIsPressed,
      onTap: () => setIsOpen((open) => !open),
    }),
  );
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {isOpen && (
        <View style={styles.panel}>
          <Zconsole />
        </View>
      )}
      <View
        {...dragging.panHandlers}
        accessible
        accessibilityRole="button"
        aria-expanded={isOpen}
        style={[
          styles.button,
          isPressed && styles.pressed,
          { transform: [{ translateX: offset.x }, { translateY: offset.y }] },
        ]}
      >
        <Text selectable={false} style={styles.label}>{`zConsole${appConfig.zorbelOnly ? '(Z)' : '(混)'}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 500,
    backgroundColor: colors.white,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.15)',
  },
  button: {
    position: 'absolute',
    right: 20,
    bottom: 100,
    width: 85,
    height: 30,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appConfig.zorbelOnly ? colors.blue : colors.danger,
    boxShadow: '0 0 5px #00000020',
  },
  pressed: { opacity: 0.8 },
  label: { fontSize: 12, lineHeight: 15, color: colors.white, userSelect: 'none' },
});
