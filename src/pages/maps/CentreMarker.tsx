/*
 * Draws the marker over the middle of a map and animates its height. The layer covers the whole
 * map but takes no touches, so the map below can still be dragged. The parent only changes
 * `translateY`; the effect turns each new value into a glide of `LIFT_TIME`.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { placeSettings } from '../../config/placeSettings';
import { hasNativeDriver } from '../../platform/animation';
import { qiniu } from '../../runtime/filters';
import { makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';
import { LIFT_TIME } from './addressPicker.store';

/** Stands over the middle of a map, whichever way that is moved, and glides to `translateY`. */
export function CentreMarker({ translateY }: { translateY: number }) {
  const styles = stylesFor(usePage().pm);
  // Made once and kept across drawings. It starts at the first `translateY`, so the marker does
  // not move when it first appears.
  const [lift] = useState(() => new Animated.Value(translateY));
  useEffect(() => {
    const glide = Animated.timing(lift, { toValue: translateY, duration: LIFT_TIME, useNativeDriver: hasNativeDriver });
    glide.start();
    // A new target stops the glide under way, and the next one sets out from the height reached by
    // then.
    return () => glide.stop();
  }, [lift, translateY]);
  return (
    <View style={styles.layer}>
      <Animated.View style={{ transform: [{ translateY: lift }] }}>
        <Image source={qiniu(placeSettings.centreImage, 'f,300,300')} style={styles.marker} />
      </Animated.View>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  marker: { width: pm(40), height: pm(40) },
}));
