/*
 * Keeps a pin over the middle of the map and asks the backend what lies there, once on mounting
 * and again at each new count of rests. A changed centre alone sends nothing, so dragging doesn't
 * cause a request at every step.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Api } from '../../net/api';
import { Pin } from './MapMarkers';
import type { MapProps } from './mapTypes';
import type { Place } from './mercator';

interface PositionPickerProps {
  centre: Place;
  /** Counts how often the map has come to rest. */
  rests: number;
  onSuccess: MapProps['onWebPositionPickerSuccess'];
}

/** A pin that stays while the map is moved under it. */
export function PositionPicker({ centre, rests, onSuccess }: PositionPickerProps) {
  const tellPlace = useEffectEvent(async () => {
    const { latitude, longitude } = centre;
    const { data } = await Api.fetch('post/ptools_lbs/gcoder_verbose', { location: [latitude, longitude] });
    if (data.object) {
      // The position is the one that was asked about, even if the map has moved on since, and it
      // replaces any position in the answer.
      onSuccess?.({ positionResult: { ...data.object, position: { lng: longitude, lat: latitude } } });
    }
  });
  useEffect(() => {
    tellPlace().catch((error) => console.warn('tellPlace:error', error));
  }, [rests]);

  return (
    <View pointerEvents="none" style={styles.pin}>
      <Pin />
    </View>
  );
}

/**
 * The margins of -24 and -48 that follow from this put the pin's tip, not its middle, on the
 * centre.
 */
const SIZE = 48;

const styles = StyleSheet.create({
  pin: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: SIZE,
    height: SIZE,
    marginLeft: -SIZE / 2,
    marginTop: -SIZE,
  },
});
