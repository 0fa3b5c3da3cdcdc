import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Api } from '../../net/api';
import { makeSourceHTML } from './makeSourceHTML';
import type { MapFrameProps } from './MapFrame';
import { toPlace, toWorld } from './mercator';
import { createProjection } from './projection';
import { moveCamera } from './useMapGestures';
import { ZorbelcMap } from './ZorbelcMap';

/** The map's page as the app sees it. */
const mockPage = { html: '', sent: [] as { type: string; payload: object }[], tell: (_text: string) => {} };

// Jest lifts this call above the imports, and its factory may use outer variables only if their
// names start with mock, hence mockPage.
jest.mock('./MapFrame', () => ({
  MapFrame({ ref, html, onMessage }: MapFrameProps) {
    // Required in here because the lifted factory may not refer to the file's imports.
    const { useImperativeHandle } = require('react');
    useImperativeHandle(ref, () => ({
      push: (message: { type: string; payload: object }) => mockPage.sent.push(message),
    }));
    // Runs at each render, so html and tell belong to the latest one, while sent keeps growing
    // until beforeEach empties it.
    Object.assign(mockPage, { html, tell: onMessage });
    return null;
  },
}));

const tell = (type: string, payload?: object) => act(() => mockPage.tell(`json:${JSON.stringify({ type, payload })}`));
/**
 * The name would end the page's script if it went in unescaped, and the latitude is a text to show
 * that both kinds of coordinates work.
 */
const markers = [{ id: 7, name: '</script><b>店', longitude: 121.4, latitude: '31.2' }];

beforeEach(() => {
  mockPage.sent = [];
  jest.spyOn(Api, 'fetch').mockResolvedValue({ data: { status: 'success', object: [] } });
});

test('changes wait for the page, and reach it in their order', async () => {
  const onMarkerTap = jest.fn();
  const props = { longitude: 121, latitude: 31, markers, onMarkerTap };
  const { rerender } = await render(<ZorbelcMap {...props} />);
  await rerender(<ZorbelcMap {...props} longitude={91} scale={15} />);
  // The page has not said 'ready' yet, so the new centre and scale must still be held back.
  expect(mockPage.sent).toEqual([]);
  await tell('ready');
  // The centre goes out whole although only the longitude changed. No setMarkers is among them,
  // because both renders passed the same array.
  expect(mockPage.sent).toEqual([
    { type: 'setCenter', payload: { longitude: 91, latitude: 31 } },
    { type: 'setScale', payload: { scale: 15 } },
  ]);
  // A copied array with the very same marker in it already counts as a change.
  await rerender(<ZorbelcMap {...props} longitude={91} scale={15} markers={[...markers]} />);
  expect(mockPage.sent.slice(2).map(({ type }) => type)).toEqual(['setMarkers']);

  // A text that is not valid JSON after its prefix must neither throw nor keep the next message
  // from arriving.
  await act(() => mockPage.tell('json:{broken'));
  await tell('markerTap', { marker: markers[0] });
  expect(onMarkerTap.mock.calls).toEqual([[{ marker: markers[0], detail: { markerId: 7 } }]]);
});

test('a page that is built anew starts from the props of that moment', async () => {
  const { rerender } = await render(<ZorbelcMap longitude={121} latitude={31} webPositionPickerConfig={{ a: 1 }} />);
  // The config is a new object with equal content, so the page is not rebuilt and its html keeps
  // longitude 121. Only a changed content, as with 2 below, builds it anew from the current props.
  await rerender(<ZorbelcMap longitude={91} latitude={29} webPositionPickerConfig={{ a: 1 }} />);
  expect(mockPage.html).toContain('"longitude":121');
  await rerender(<ZorbelcMap longitude={91} latitude={29} webPositionPickerConfig={{ a: 2 }} />);
  expect(mockPage.html).toContain('"longitude":91');
});

test('without the map service the drawn map has the same markers', async () => {
  const onMarkerTap = jest.fn();
  await render(<ZorbelcMap longitude={121} latitude={31} markers={markers} onMarkerTap={onMarkerTap} />);
  await tell('failed');
  await fireEvent.press(screen.getByRole('button', { name: markers[0].name }));
  expect(onMarkerTap.mock.calls).toEqual([[{ marker: markers[0], detail: { markerId: 7 } }]]);
});

test('a drag belongs to the drawn map from the first touch on, and a tap moves nothing', async () => {
  const onDarurCameraMove = jest.fn();
  await render(<ZorbelcMap longitude={121} latitude={31} onDarurCameraMove={onDarurCameraMove} />);
  await tell('failed');
  const map = screen.getByLabelText('地图');
  const at = (pageY: number) => ({ nativeEvent: { touches: [{ pageX: 100, pageY }] } });
  expect(map.props.onStartShouldSetResponder()).toBe(true);
  await act(async () => {
    expect(map.props.onResponderGrant(at(100))).toBe(true);
    // 3 pixels from the grant is within the tap distance of 5, so the camera stays; the move to
    // 150 is 50 pixels away and counts as a drag.
    map.props.onResponderMove(at(103));
  });
  expect(onDarurCameraMove).not.toHaveBeenCalled();
  await act(async () => map.props.onResponderMove(at(150)));
  expect(onDarurCameraMove).toHaveBeenCalledTimes(1);
});

test('the drawn map follows the finger', () => {
  const shanghai = { longitude: 121.475, latitude: 31.228 };
  const camera = { centre: toWorld(shanghai), zoom: 13 };
  const size = { width: 320, height: 240 };
  // The place starts in the middle of the view, at 160, 120. Moving 30 right and 20 up brings it
  // to 190, 100, whatever the zoom.
  const moved = createProjection(moveCamera(camera, 30, -20), size)(shanghai);
  expect([Math.round(moved.left), Math.round(moved.top)]).toEqual([190, 100]);
  expect(toPlace(camera.centre).latitude).toBeCloseTo(shanghai.latitude, 9);
});

/** The page's own script over a map service that only remembers. */
function runPage(html: string) {
  const overlays: any[] = [];
  const posted: { type: string; payload?: any }[] = [];
  class Overlay {
    isShown = false;
    click?: () => void;
    /**
     * Overlays are listed in the order of their creation, so a replaced marker stays at its index
     * and the new one follows it.
     */
    constructor(readonly options: object) {
      overlays.push(this);
    }
    setMap = (map: object | null) => (this.isShown = map !== null);
    on = (_event: string, listener: () => void) => (this.click = listener);
    clearEvents = () => (this.click = undefined);
  }
  // Listeners given to this map are recorded but not run, so 'mapmove' and 'complete' post nothing
  // in these tests.
  const map = { on: jest.fn(), setCenter: jest.fn(), setZoom: jest.fn() };
  const AMap = {
    Map: jest.fn(() => map),
    Marker: Overlay,
    Polyline: Overlay,
    Icon: class {},
    Size: class {},
    Pixel: class {},
  };
  const window: any = {
    AMap,
    addEventListener() {},
    ReactNativeWebView: { postMessage: (text: string) => posted.push(JSON.parse(text.slice('json:'.length))) },
  };
  // Matches bare script tags and so skips those with a src. It ends at the first closing tag, as a
  // browser does, so an unescaped marker name would cut the script short and fail to parse.
  const scripts = [...html.matchAll(/<script>([\s\S]*?)<\/script>/g)].map(([, script]) => script);
  // The page uses both window.AMap and a bare AMap, so both names are passed in and hide the
  // globals.
  new Function('window', 'AMap', scripts.join('\n'))(window, AMap);
  return { map, AMap, overlays, posted, push: window.DarurBridge.pushMessage };
}

test('the page draws its markers, replaces them and tells a tap, whatever their texts hold', () => {
  // Scale 0 gives the default zoom 10, and the longitude text arrives as a number.
  const page = runPage(makeSourceHTML({ longitude: '121', latitude: 31, scale: 0, markers }));
  expect(page.AMap.Map).toHaveBeenCalledWith('map', { resizeEnable: true, zoom: 10, center: [121, 31] });
  page.overlays[0].click();
  expect(page.posted).toEqual([{ type: 'ready' }, { type: 'markerTap', payload: { marker: markers[0] } }]);
  page.push({ type: 'setMarkers', payload: { markers: [{ ...markers[0], extOptions: { zIndex: 3 } }] } });
  // The first marker was taken off the map before the second was put on.
  expect(page.overlays.map(({ isShown }) => isShown)).toEqual([false, true]);
  expect(page.overlays[1].options).toMatchObject({ position: [121.4, 31.2], zIndex: 3 });
  page.push({ type: 'setCenter', payload: { longitude: 91, latitude: 29 } });
  // Every object inherits a toString, but the page runs only handlers that are its own, so this
  // message is passed over.
  page.push({ type: 'toString' });
  expect(page.map.setCenter.mock.calls).toEqual([[[91, 29]]]);
});
