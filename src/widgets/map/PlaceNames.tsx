/*
 * Shows the names of places on the drawn map, as many as fit beside each other. The list is asked
 * for on mounting and kept in state; each render picks the places for the current zoom, projects
 * them, drops those outside the map and thins out the rest. If loading fails, the list stays empty
 * and the error is only logged.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Api } from '../../net/api';
import { colors } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { loadOnce } from '../base/loadOnce';
import type { Place } from './mercator';
import type { Projection, ScreenPoint, Size } from './projection';

interface NamedPlace extends Place {
  name: string;
  /** The zoom from which there is room for its name. */
  zoom: number;
}

/** The places that the backend knows by name. Without them a map is only less telling. */
const loadPlaces = loadOnce(async (): Promise<NamedPlace[]> => {
  const { data } = await Api.fetch('post/ptools_lbs/places');
  // An answer without a list becomes an error here, because the component filters its state at
  // each render and needs an array there.
  if (!Array.isArray(data.object)) throw new Error(data.message || '没有地点数据');
  return data.object;
});

const WIDTH = 120;
/** Two names nearer than this would cover each other. */
const ROOM = { left: 56, top: 22 };

/** Leaves out a name that has no room beside an earlier one. */
function withRoom<Name extends ScreenPoint>(names: Name[]): Name[] {
  const shown: Name[] = [];
  for (const name of names) {
    // Names clash only when they are near in both directions: 40 across and 30 down leaves both,
    // while 40 across and 10 down loses the later one. A name that was left out blocks no other.
    const isCovered = shown.some(
      ({ left, top }) => Math.abs(left - name.left) < ROOM.left && Math.abs(top - name.top) < ROOM.top,
    );
    if (!isCovered) shown.push(name);
  }
  return shown;
}

interface PlaceNamesProps {
  zoom: number;
  size: Size;
  project: Projection;
}

export function PlaceNames({ zoom, size, project }: PlaceNamesProps) {
  const [places, setPlaces] = useState<NamedPlace[]>([]);
  useEffect(() => {
    loadPlaces().then(setPlaces, (error) => console.warn('loadPlaces:error', error));
  }, []);

  // The order settles who wins a clash, as withRoom favours earlier names: at zoom 12 a place that
  // appears from 11 goes before one that appears from 5. The filter makes a new array, so the sort
  // doesn't reorder the state.
  const inView = places
    .filter((place) => zoom >= place.zoom)
    .sort((a, b) => b.zoom - a.zoom)
    .map(({ name, ...place }) => ({ name, ...project(place) }))
    .filter(({ left, top }) => left > 0 && top > 0 && left < size.width && top < size.height);
  // The dot is 8 high, so starting 4 above the point puts its middle on the place. The name is the
  // key, so places shown together need different names.
  return withRoom(inView).map(({ name, left, top }) => (
    <View key={name} style={[styles.place, { left: left - WIDTH / 2, top: top - 4 }]} pointerEvents="none">
      <View style={styles.dot} />
      <ZorbelcText style={styles.name} numberOfLines={1}>
        {name}
      </ZorbelcText>
    </View>
  ));
}

const styles = StyleSheet.create({
  place: { position: 'absolute', width: WIDTH, alignItems: 'center' },
  dot: { borderWidth: 1, borderColor: colors.white, width: 8, height: 8, borderRadius: 4, backgroundColor: '#8a94a3' },
  name: {
    marginTop: 1,
    fontSize: 11,
    lineHeight: 14,
    color: '#5b6472',
    textShadowColor: colors.white,
    textShadowRadius: 3,
  },
});
