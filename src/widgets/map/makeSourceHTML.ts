/*
 * Builds the HTML page that runs the web map in a web view or a frame and talks with the app
 * through messages. The first state and the defaults go into the page as JSON, ahead of a fixed
 * script that creates the map, draws markers and lines and then posts 'ready'. From then on
 * window.DarurBridge.pushMessage, or a message from the parent window, hands a payload to the
 * handler named by its type. The page answers with texts that start with 'json:'. It posts
 * 'failed' instead when AMap is not there or the map cannot be created.
 */
import { AMAP_JS_KEY, AMAP_JS_SECURITY_CODE } from '../../config/constants';
import { colors } from '../../runtime/looks';
import { DEFAULT_ICON_SIZE, DEFAULT_LINE, DEFAULT_ZOOM, type MapMarker, type MapPolyline } from './mapTypes';

/** What the page draws first; later changes reach it as messages. */
export interface MapState {
  /**
   * Numbers and numeric texts both do, since the page's script passes them through Number: '121'
   * and 31 become the centre [121, 31]. If either coordinate is missing, the map is created
   * without a centre.
   */
  longitude?: number | string;
  latitude?: number | string;
  /**
   * 0 counts as not given, so the page falls back to DEFAULT_ZOOM, both at the start and in a
   * later setScale.
   */
  scale?: number;
  /**
   * Null draws nothing. A tap posts the whole item back in markerTap, but it has been through JSON
   * by then, so a function or an undefined field in it is lost.
   */
  markers?: MapMarker[] | null;
  /**
   * The page gives this whole state to the same setPolylines handler that later messages reach, so
   * the field name here must match the one in their payload.
   */
  polylines?: MapPolyline[] | null;
  /**
   * Decides both whether the picker's library is loaded and whether a picker starts with the page.
   * Its fields are laid over the picker's own settings, so a config with a mode replaces
   * 'dragMap'.
   */
  webPositionPickerConfig?: object | null;
}

const SERVICE = 'https://webapi.amap.com';
/** The pin of the position picker; its foot is the picked place. */
const PIN = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48"><path d="M24 40c-7-9-11-14-11-20a11 11 0 0 1 22 0c0 6-4 11-11 20Z" fill="${colors.accent}"/><circle cx="24" cy="19" r="4.500" fill="#fff"/></svg>`,
)}`;

/** A value as a script may hold it: no text in it can end the script. */
const toScript = (value: unknown): string =>
  (JSON.stringify(value) ?? 'null')
    .replaceAll('<', '\\u003c')
    .replaceAll('\u2028', '\\u2028')
    .replaceAll('\u2029', '\\u2029');

/** Runs in the page. It keeps to what web views of the oldest supported phones know. */
const pageScript = `
(function () {
  var map, picker, markers = [], lines = [];

  function post(type, payload) {
    var text = 'json:' + JSON.stringify({ type: type, payload: payload });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else if (window.parent !== window) window.parent.postMessage(text, '*');
  }
  function pointOf(place) {
    return [Number(place.longitude), Number(place.latitude)];
  }
  function hasCentre(place) {
    return place.longitude && place.latitude;
  }
  function replace(drawn, wanted, draw, type, field) {
    drawn.forEach(function (overlay) {
      overlay.clearEvents('click');
      overlay.setMap(null);
    });
    return (wanted || []).map(function (item) {
      var overlay = draw(item);
      overlay.setMap(map);
      overlay.on('click', function () {
        var payload = {};
        payload[field] = item;
        post(type, payload);
      });
      return overlay;
    });
  }
  function drawMarker(marker) {
    var width = marker.width || defaults.icon;
    var height = marker.height || defaults.icon;
    var size = new AMap.Size(width, height);
    return new AMap.Marker(Object.assign({
      position: pointOf(marker),
      icon: new AMap.Icon({ image: marker.iconPath, size: size, imageSize: size }),
      offset: new AMap.Pixel(-width / 2, -height),
      extData: marker.extData
    }, marker.extOptions));
  }
  function drawLine(line) {
    return new AMap.Polyline(Object.assign({
      path: line.points.map(pointOf),
      strokeWeight: line.width || defaults.line.width,
      strokeColor: line.color || defaults.line.color,
      lineJoin: 'round'
    }, line.extOptions));
  }
  function startPicker(config) {
    AMapUI.loadUI(['misc/PositionPicker'], function (PositionPicker) {
      if (picker) picker.stop();
      picker = new PositionPicker(Object.assign({
        mode: 'dragMap',
        map: map,
        iconStyle: { url: defaults.pin, ancher: [24, 40], size: [48, 48] }
      }, config));
      picker.on('success', function (result) {
        post('onWebPositionPickerSuccess', { positionResult: result });
      });
      picker.on('fail', function (result) {
        console.log('PositionPicker', result);
        if (result === 'USER_DAILY_QUERY_OVER_LIMIT' || (result && result.info === 'USER_DAILY_QUERY_OVER_LIMIT')) {
          alert('高德地图接口提示: 用户每日配额超限，请前往高德地图后台充值');
        }
      });
      picker.start();
    });
  }

  var handlers = {
    setCenter: function (place) {
      if (hasCentre(place)) map.setCenter(pointOf(place));
    },
    setScale: function (payload) {
      map.setZoom(payload.scale || defaults.zoom);
    },
    setMarkers: function (payload) {
      markers = replace(markers, payload.markers, drawMarker, 'markerTap', 'marker');
    },
    setPolylines: function (payload) {
      lines = replace(lines, payload.polylines, drawLine, 'polylineTap', 'polyline');
    },
    setWebPositionPickerConfig: function (payload) {
      startPicker(payload.webPositionPickerConfig);
    }
  };

  if (!window.AMap) {
    post('failed');
    return;
  }
  try {
    map = new AMap.Map('map', {
      resizeEnable: true,
      zoom: state.scale || defaults.zoom,
      center: hasCentre(state) ? pointOf(state) : undefined
    });
  } catch (error) {
    console.error(error);
    alert(String(error));
    post('failed');
    return;
  }
  map.on('mapmove', function () {
    var centre = map.getCenter();
    post('cameraMove', {
      cameraPosition: { target: { latitude: centre.lat, longitude: centre.lng }, zoom: map.getZoom() }
    });
  });
  handlers.setMarkers(state);
  handlers.setPolylines(state);
  if (state.webPositionPickerConfig) startPicker(state.webPositionPickerConfig);
  window.DarurBridge = {
    pushMessage: function (message) {
      if (Object.prototype.hasOwnProperty.call(handlers, message.type)) handlers[message.type](message.payload);
    }
  };
  window.addEventListener('message', function (event) {
    if (event.source === window.parent && event.data && event.data.type) DarurBridge.pushMessage(event.data);
  });
  post('ready');
  map.on('complete', function () {
    post('complete');
  });
})();`;

/** The document that shows the map service's own map. */
export function makeSourceHTML(state: MapState): string {
  // The page's script is plain text and cannot reach this module's constants, so they travel as
  // JSON under the names the script reads. The foot of the pin is drawn at 24, 40 of its 48 by 48
  // box, the same point the script gives the picker as its anchor; change the two together.
  const defaults = { zoom: DEFAULT_ZOOM, icon: DEFAULT_ICON_SIZE, line: DEFAULT_LINE, pin: PIN };
  // These tags have neither async nor defer, so the browser runs them in order and before the
  // inline script. If this one does not load, window.AMap stays undefined and the page posts
  // 'failed'.
  const scripts = [`${SERVICE}/maps?v=2.0&key=${encodeURIComponent(AMAP_JS_KEY)}`];
  // Brings AMapUI, which startPicker calls. It comes second because it builds on the map script
  // before it.
  if (state.webPositionPickerConfig) scripts.push(`${SERVICE}/ui/1.1/main.js`);
  // The order in the body matters. The map element stands first because the script looks it up by
  // its id at once, and the security code is set before the service's script that reads it. State
  // and defaults are declared in the same script just ahead of the code that uses them.
  return `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no" />
    <title>高德地图</title>
    <style>html, body, #map { width: 100%; height: 100%; margin: 0; }</style>
  </head>
  <body>
    <div id="map"></div>
    <script>window._AMapSecurityConfig = { securityJsCode: ${toScript(AMAP_JS_SECURITY_CODE)} };</script>
    ${scripts.map((address) => `<script src="${address}"></script>`).join('\n    ')}
    <script>var state = ${toScript(state)}, defaults = ${toScript(defaults)};${pageScript}</script>
  </body>
</html>`;
}
