/*
 * Draws pull-to-refresh by itself: `trackPull` listens on the outer view and reports distances,
 * `pulled` turns them into an offset, and the content slides down by it to bare the spinner. Once
 * the host sets `refresherTriggered`, that prop decides the offset instead of the pull. Without
 * `refresherEnabled` the children are drawn with the plain style and nothing is listened to.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type HostInstance } from 'react-native';
import { useAccent } from '../looks';
import type { RefreshAreaProps } from './RefreshArea';
import { trackPull } from './trackPull';

/**
 * With the resistance of 0.45, a pull of 116 moves the content by 52.2 and asks for a refresh on
 * release, while one of 115 gives 51.75 and springs back.
 */
const INDICATOR_HEIGHT = 52;
const RESISTANCE = 0.45;
const MOST_PULL = 110;

/** Pull-to-refresh in a browser, by finger or by mouse. */
export function RefreshArea(props: RefreshAreaProps) {
  const { refresherEnabled, refresherTriggered, refresherBackground, onRefresherRefresh, style, children } = props;
  const accent = useAccent();
  const area = useRef<HostInstance>(null);
  const [pulled, setPulled] = useState(0);

  const onPull = useEffectEvent((distance: number) => {
    if (!refresherTriggered) setPulled(Math.min(distance * RESISTANCE, MOST_PULL));
  });
  // Judges the uncapped distance, and stays silent during a running refresh so that a second one
  // isn't asked for.
  const onRelease = useEffectEvent((distance: number) => {
    setPulled(0);
    if (!refresherTriggered && distance * RESISTANCE >= INDICATOR_HEIGHT) onRefresherRefresh?.();
  });
  useEffect(() => {
    if (!refresherEnabled) return undefined;
    return trackPull(area.current as unknown as HTMLElement, {
      onPull: (distance) => onPull(distance),
      onRelease: (distance) => onRelease(distance),
    });
  }, [refresherEnabled]);

  if (!refresherEnabled) return children(style);
  // A running refresh holds the content open by exactly the indicator's height.
  const offset = refresherTriggered ? INDICATOR_HEIGHT : pulled;
  return (
    <View ref={area} style={[styles.area, style, { backgroundColor: refresherBackground }]}>
      {offset > 0 && (
        <View style={[styles.indicator, { opacity: Math.min(1, offset / INDICATOR_HEIGHT) }]}>
          <ActivityIndicator color={accent} animating={refresherTriggered} hidesWhenStopped={false} />
        </View>
      )}
      <View style={[styles.content, offset > 0 && { transform: [{ translateY: offset }] }, !pulled && styles.settling]}>
        {children(styles.content)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  content: { flexGrow: 1, flexShrink: 1, overscrollBehavior: 'contain' } as object,
  settling: { transitionProperty: 'transform', transitionDuration: '200ms' } as object,
  indicator: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: INDICATOR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
