/*
 * Shows the map service's map in a framed page, and the drawn map instead when there is no key,
 * the page reports a failure or loading takes too long. The page is written once from the first
 * props; later changes follow as messages as soon as it is ready, and its own messages come back
 * as text and lead to the callbacks in the props. A failure lasts as long as the component,
 * whereas an ended page is started anew.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AMAP_JS_KEY } from '../../config/constants';
import { useCtrans } from '../../net/translations';
import { colors } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { DrawnMap } from './DrawnMap';
import { makeSourceHTML, type MapState } from './makeSourceHTML';
import { MapFrame, type MapFrameHandle } from './MapFrame';
import type { CameraMoveEvent, MapMarker, MapPolyline, MapProps } from './mapTypes';

/** A map that isn't complete by then is drawn without the service. */
const LOADING_TIME = 10_000;

const stateOf = (props: MapProps): MapState => {
  const { longitude, latitude, scale, markers, polyline, webPositionPickerConfig } = props;
  return { longitude, latitude, scale, markers, polylines: polyline, webPositionPickerConfig };
};

/** What has changed in the props as messages to the page, in the order in which it is to follow them. */
function* changesOf(was: MapState, now: MapState) {
  // Lists are compared by identity: one changed in place goes unnoticed, and an equal copy is sent
  // again. The centre goes out as a pair even when only one half has changed.
  const { longitude, latitude, scale, markers, polylines } = now;
  if (was.longitude !== longitude || was.latitude !== latitude) {
    yield { type: 'setCenter', payload: { longitude, latitude } };
  }
  if (was.scale !== scale) yield { type: 'setScale', payload: { scale } };
  if (was.markers !== markers) yield { type: 'setMarkers', payload: { markers } };
  if (was.polylines !== polylines) yield { type: 'setPolylines', payload: { polylines } };
}

/**
 * Text without the prefix, or with broken JSON after it, gives null and is passed over by the
 * caller. The text json:{"type":"ready"} gives a message without a payload.
 */
function readMessage(text: string): { type: string; payload: unknown } | null {
  if (!text.startsWith('json:')) return null;
  try {
    return JSON.parse(text.slice('json:'.length));
  } catch {
    return null;
  }
}

/** The map service's own map in a page of its own; the changes wait until the page is ready for them. */
function MapPage(props: MapProps & { onFail: () => void; onEnd: () => void }) {
  const { onInit, onFail, onEnd } = props;
  const { t } = useCtrans();
  const state = stateOf(props);
  // Made once, from the first props. New html would load the page again, so later props have to
  // travel as messages.
  const [html] = useState(() => makeSourceHTML(state));
  const [isReady, setIsReady] = useState(false);
  const [isComplete, setIsComplete] = useState(false);
  const frame = useRef<MapFrameHandle>(null);
  // Starts as the state that was written into the html, so only what differs from it is ever sent.
  const sent = useRef(state);

  const sendChanges = useEffectEvent(() => {
    for (const message of changesOf(sent.current, state)) frame.current?.push(message);
    sent.current = state;
  });
  // Changes made before the page is ready aren't lost, as the run at ready compares with the first
  // state. If scale goes from 10 to 12 and then 14 in the meantime, a single setScale with 14 goes
  // out.
  useEffect(() => {
    if (isReady) sendChanges();
  }, [isReady, state.longitude, state.latitude, state.scale, state.markers, state.polylines]);

  const giveUp = useEffectEvent(onFail);
  // The time runs from mounting until the page is complete; being ready doesn't stop it. As giveUp
  // reads the latest onFail, a new function from the parent doesn't start the wait again.
  useEffect(() => {
    if (isComplete) return undefined;
    const timer = setTimeout(() => giveUp(), LOADING_TIME);
    return () => clearTimeout(timer);
  }, [isComplete]);

  useEffect(() => {
    // The map lives in another document, so the page gets an empty object, without the getCenter
    // that the drawn map offers.
    if (isReady) onInit?.({ map: {} });
  }, [isReady, onInit]);

  const handlers: Record<string, (payload: never) => void> = {
    ready: () => setIsReady(true),
    complete: () => setIsComplete(true),
    failed: onFail,
    markerTap: ({ marker }: { marker: MapMarker }) => props.onMarkerTap?.({ marker, detail: { markerId: marker.id } }),
    polylineTap: ({ polyline }: { polyline: MapPolyline }) => props.onPolylineTap?.({ polyline }),
    cameraMove: (event: CameraMoveEvent) => props.onDarurCameraMove?.(event),
    onWebPositionPickerSuccess: (event: { positionResult: unknown }) => props.onWebPositionPickerSuccess?.(event),
  };
  const receive = (text: string) => {
    const message = readMessage(text);
    // The check for own keys drops unknown types, and keeps a type such as toString from finding
    // an inherited function.
    if (!message || !Object.hasOwn(handlers, message.type)) return;
    console.log('message', message.type);
    handlers[message.type](message.payload as never);
  };
  return (
    <>
      <MapFrame ref={frame} html={html} onMessage={receive} onEnd={onEnd} />
      {!isReady && (
        <View style={styles.waiting}>
          <ActivityIndicator color={colors.accent} accessibilityLabel={t('加载中...')} />
        </View>
      )}
    </>
  );
}

export function ZorbelcMapWeb(props: MapProps) {
  const { t } = useCtrans();
  // Without a key the first render already shows the drawn map, under a notice, and no page is
  // loaded.
  const [hasFailed, setHasFailed] = useState(!AMAP_JS_KEY);
  // Part of MapPage's key: a higher count replaces the ended page with a fresh one, whose html
  // comes from the current props and which has to become ready again. The picker's configuration
  // is in the key too, because changesOf has no message for it.
  const [restarts, setRestarts] = useState(0);
  return (
    <View style={[styles.box, props.style]}>
      {!AMAP_JS_KEY && (
        <ZorbelcText style={styles.notice}>
          {t('提示: App 未正确配置高德地图-Web JavaScript Key，请前往第三方账号配置')}
        </ZorbelcText>
      )}
      <View style={styles.map}>
        {hasFailed ? (
          <DrawnMap {...props} />
        ) : (
          <MapPage
            key={`${restarts}${JSON.stringify(props.webPositionPickerConfig)}`}
            {...props}
            onFail={() => setHasFailed(true)}
            onEnd={() => setRestarts((count) => count + 1)}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: colors.placeholder },
  notice: { padding: 8, fontSize: 12, lineHeight: 17, color: '#8a5a1f', backgroundColor: '#fff6e6' },
  map: { flex: 1 },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.placeholder,
  },
});
