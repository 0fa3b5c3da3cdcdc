import type { StyleProp, ViewStyle } from 'react-native';

export interface MapPoint {
  longitude: number | string;
  latitude: number | string;
}

/** Further fields travel with the marker and come back when it is tapped. */
export interface MapMarker extends MapPoint {
  id?: number | string;
  iconPath?: string;
  width?: number;
  height?: number;
  zIndex?: number;
  alpha?: number;
  /** Attached to the web map's marker. */
  extData?: unknown;
  /** Further options of the web map's marker. */
  extOptions?: object;
  [field: string]: unknown;
}

export interface MapPolyline {
  points: MapPoint[];
  width?: number;
  color?: string;
  extOptions?: object;
  [field: string]: unknown;
}

export interface CameraMoveEvent {
  cameraPosition: { target: { latitude: number; longitude: number }; zoom?: number };
}

export interface MapProps {
  style?: StyleProp<ViewStyle>;
  longitude?: number | string;
  latitude?: number | string;
  /** The zoom level. */
  scale?: number;
  markers?: MapMarker[] | null;
  polyline?: MapPolyline[] | null;
  onMarkerTap?: (event: { marker: MapMarker; detail: { markerId: MapMarker['id'] } }) => void;
  onPolylineTap?: (event: { polyline: MapPolyline }) => void;
  /** Told the map's handle once it is drawn. */
  onInit?: (event: { map: unknown }) => void;
  /** Told while the user moves the map. */
  onDarurCameraMove?: (event: CameraMoveEvent) => void;
  /** Puts a fixed pin above the map; the place under it is told whenever the map comes to rest. */
  webPositionPickerConfig?: object | null;
  onWebPositionPickerSuccess?: (event: { positionResult: unknown }) => void;
}

export const DEFAULT_ZOOM = 10;
export const DEFAULT_ICON_SIZE = 50;
export const DEFAULT_LINE = { width: 5, color: 'green' };
