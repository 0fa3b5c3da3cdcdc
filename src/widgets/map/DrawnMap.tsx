/*
 * Draws a map without the map service. One camera, made of a world centre and a zoom, decides at
 * each render where streets, lines, names and markers stand. Gestures and arrow keys move it
 * through a function that also tells the page, and a separate count of rests is handed to the
 * position picker. The size is zero until the first layout reports it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type KeyDownEvent } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useCtrans } from '../../net/translations';
import { colors } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { MapLines } from './MapLines';
import { MapMarkers } from './MapMarkers';
import { DEFAULT_ZOOM, type MapProps } from './mapTypes';
import { toPlace, toWorld } from './mercator';
import { PlaceNames } from './PlaceNames';
import { PositionPicker } from './PositionPicker';
import { createProjection, placeOf } from './projection';
import { drawStreets } from './streets';
import { limitZoom, moveCamera, useMapGestures, type Camera } from './useMapGestures';

/** Where a map without a centre opens. */
const CAPITAL = { longitude: 116.397, latitude: 39.909 };
const KEYBOARD_STEP = 80;
/** Whole provinces have no streets that could be seen. */
const STREET_ZOOM = 9;

/**
 * The steps move the picture, not the viewer: ArrowLeft shifts it 80 to the right, which brings
 * what lies to the left into view.
 */
const keyboardSteps: Record<string, [right: number, down: number]> = {
  ArrowLeft: [KEYBOARD_STEP, 0],
  ArrowRight: [-KEYBOARD_STEP, 0],
  ArrowUp: [0, KEYBOARD_STEP],
  ArrowDown: [0, -KEYBOARD_STEP],
};

/**
 * The capital steps in when placeOf finds no place, and the default zoom when scale is 0 or
 * undefined.
 */
const wantedCamera = ({ longitude, latitude, scale }: MapProps): Camera => ({
  centre: toWorld(placeOf({ longitude, latitude }) ?? CAPITAL),
  zoom: limitZoom(scale || DEFAULT_ZOOM),
});

/** The camera that the page asks for until the user, or the page again, moves it. */
function useCamera(props: MapProps) {
  const wanted = wantedCamera(props);
  // What the page last asked for, kept apart from what is shown, since the two differ once the
  // user moves the map.
  const [applied, setApplied] = useState(wanted);
  const [camera, setCamera] = useState(wanted);
  // The wanted camera is a new object at each render, so it is compared by its numbers; by
  // identity it would differ every time.
  const hasMoved = applied.centre.x !== wanted.centre.x || applied.centre.y !== wanted.centre.y;
  // Setting state while rendering makes React render again at once, before the old camera reaches
  // the screen. Without setApplied the condition would stay true and the renders would never end.
  if (hasMoved || applied.zoom !== wanted.zoom) {
    setApplied(wanted);
    // A new zoom alone keeps the centre that the user has moved to: if the page goes from scale 10
    // to 12 after a drag, the map zooms where it stands. A new centre brings the wanted zoom with
    // it.
    setCamera({ centre: hasMoved ? wanted.centre : camera.centre, zoom: wanted.zoom });
  }
  return [camera, setCamera] as const;
}

/** A plain map for where the map service can't be had: made-up streets, and the places that the backend knows. */
export function DrawnMap(props: MapProps) {
  const { markers, polyline, webPositionPickerConfig, onInit, onDarurCameraMove } = props;
  const { t } = useCtrans();
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [rests, setRests] = useState(0);
  const [camera, setCamera] = useCamera(props);
  const centre = toPlace(camera.centre);

  // Reads the centre of the latest render, so a page can keep the object from onInit and still get
  // the current place, without onInit running again after each move.
  const getCenter = useEffectEvent(() => ({ lng: centre.longitude, lat: centre.latitude }));
  useEffect(() => {
    onInit?.({ map: { getCenter: () => getCenter() } });
  }, [onInit]);

  const moveTo = (next: Camera) => {
    setCamera(next);
    onDarurCameraMove?.({ cameraPosition: { target: toPlace(next.centre), zoom: next.zoom } });
  };
  // The number itself doesn't matter. Each rise is a new value for PositionPicker, whose effect
  // depends on it.
  const rest = () => setRests((count) => count + 1);
  const gestures = useMapGestures(camera, moveTo, rest);
  const onKeyDown = (event: KeyDownEvent) => {
    const steps = keyboardSteps[event.nativeEvent.key];
    // Other keys keep their default action; only the arrows lose it, which would otherwise scroll
    // a page in a browser.
    if (!steps) return;
    event.preventDefault();
    moveTo(moveCamera(camera, ...steps));
    // A key press is a finished move, so it counts as a rest at once.
    rest();
  };
  // Rounding first brings a zoom between two steps back to whole numbers: from 11.4, plus gives 12
  // and minus gives 10, within what limitZoom allows.
  const zoomBy = (step: number) => setCamera({ ...camera, zoom: limitZoom(Math.round(camera.zoom) + step) });

  // The projection and the streets must get the same camera and size, or places would slide
  // against the streets under them.
  const project = createProjection(camera, size);
  const streets = drawStreets({ ...camera, ...size });
  return (
    <View
      style={styles.map}
      focusable
      role="group"
      accessibilityLabel={t('地图')}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      onKeyDown={onKeyDown}
      {...gestures}
    >
      <Svg width={size.width} height={size.height}>
        {camera.zoom >= STREET_ZOOM && (
          <>
            <Path d={streets.side} stroke={colors.white} strokeWidth={2} />
            <Path d={streets.main} stroke={colors.white} strokeWidth={6} />
            <Path d={streets.greens} fill="#d9ead3" />
            <Path d={streets.lakes} fill="#cfe2f1" />
          </>
        )}
        <MapLines polyline={polyline} project={project} onPolylineTap={props.onPolylineTap} />
      </Svg>
      <PlaceNames zoom={camera.zoom} size={size} project={project} />
      <MapMarkers markers={markers} project={project} onMarkerTap={props.onMarkerTap} />
      {webPositionPickerConfig && (
        <PositionPicker centre={centre} rests={rests} onSuccess={props.onWebPositionPickerSuccess} />
      )}
      <View style={styles.zoom}>
        <ZorbelcView style={styles.button} accessibilityLabel={t('放大')} catchClick={() => zoomBy(1)}>
          <ZorbelcText style={styles.sign}>+</ZorbelcText>
        </ZorbelcView>
        <ZorbelcView style={styles.button} accessibilityLabel={t('缩小')} catchClick={() => zoomBy(-1)}>
          <ZorbelcText style={styles.sign}>−</ZorbelcText>
        </ZorbelcView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // In a browser the fingers belong to the map, and a mouse that drags it selects nothing.
  map: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    backgroundColor: colors.placeholder,
    touchAction: 'none',
    userSelect: 'none',
  } as object,
  zoom: {
    position: 'absolute',
    right: 10,
    // Clear of a panel that a page lays over the map's edge.
    bottom: 26,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.94)',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.15)',
  },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  sign: { fontSize: 20, lineHeight: 24, color: colors.textSoft },
});
