/*
 * Shows the map in a native view where the platform module offers one, and otherwise hands the
 * same props to the web map. The native view gets its first camera as a prop; later changes of
 * centre or scale go to it as commands through its handle, while markers and lines are passed anew
 * at each render. A press comes back as an index into those lists and is turned into the page's
 * own marker or line.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AmapView, initialiseAmapView, type AmapCamera, type AmapHandle } from '../../platform/amapView';
import { DEFAULT_ZOOM, type MapPoint, type MapProps } from './mapTypes';
import { placeOf } from './projection';
import { ZorbelcMapWeb } from './ZorbelcMapWeb';

const cameraOf = ({ longitude, latitude, scale }: MapProps): AmapCamera => ({
  target: placeOf({ longitude, latitude }) ?? { longitude: 0, latitude: 0 },
  zoom: scale || DEFAULT_ZOOM,
  tilt: 0,
  bearing: 0,
});

/**
 * The key follows from the points alone, so a line keeps it when its colour or width changes and
 * gets another when a point moves.
 */
const keyOfLine = (points: MapPoint[]) => points.map(({ longitude, latitude }) => `${longitude}-${latitude}`).join('-');

function NativeMap(props: MapProps & { NativeView: NonNullable<typeof AmapView> }) {
  const { NativeView, style, longitude, latitude, scale, onInit, onMarkerTap, onPolylineTap } = props;
  const { onDarurCameraMove } = props;
  const markers = props.markers ?? [];
  const polylines = props.polyline ?? [];
  const map = useRef<AmapHandle>(null);
  initialiseAmapView();

  // What the map was last given. On the first run it equals the props, so the effect returns early
  // and doesn't repeat the initial camera position.
  const applied = useRef({ longitude, latitude, scale });
  useEffect(() => {
    const was = applied.current;
    // Stored before the comparison can return, so the next run compares with these values.
    applied.current = { longitude, latitude, scale };
    if (was.longitude === longitude && was.latitude === latitude && was.scale === scale) return;
    map.current?.moveCamera(cameraOf({ longitude, latitude, scale }), 0);
  }, [longitude, latitude, scale]);
  useEffect(() => {
    // React fills refs before it runs effects, so the handle of the mounted view is there to be
    // passed on.
    onInit?.({ map: map.current });
  }, [onInit]);

  return (
    <View style={style}>
      <NativeView
        ref={map}
        style={StyleSheet.absoluteFill}
        initialCameraPosition={cameraOf(props)}
        markers={markers.map(({ id, iconPath, width, height, zIndex, alpha, ...marker }) => ({
          key: String(id),
          position: placeOf(marker),
          icon: { uri: iconPath, width, height },
          zIndex,
          opacity: alpha,
        }))}
        polylines={polylines.map(({ points, width, color }) => ({
          key: keyOfLine(points),
          points: points.map(placeOf),
          width,
          color,
        }))}
        onMarkerPress={({ nativeEvent: { index } }) =>
          onMarkerTap?.({ marker: markers[index], detail: { markerId: markers[index].id } })
        }
        onPolylinePress={({ nativeEvent: { index } }) => onPolylineTap?.({ polyline: polylines[index] })}
        onCameraMove={onDarurCameraMove && (({ nativeEvent }) => onDarurCameraMove(nativeEvent))}
      />
    </View>
  );
}

/** The map of the device's map SDK, or the web map where a build has none. */
export function ZorbelcMapSdk(props: MapProps) {
  // The check here is what lets NativeMap take a view that is never null.
  return AmapView ? <NativeMap {...props} NativeView={AmapView} /> : <ZorbelcMapWeb {...props} />;
}
