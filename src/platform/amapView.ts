import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType, Ref } from 'react';
import type { NativeSyntheticEvent, ViewProps } from 'react-native';
import { AMAP_ANDROID_KEY } from '../config/constants';

export interface AmapCamera {
  target: { latitude: number; longitude: number };
  zoom: number;
  tilt?: number;
  bearing?: number;
}

export interface AmapHandle {
  moveCamera(camera: AmapCamera, duration: number): void;
}

interface AmapOverlay {
  key: string;
  [option: string]: unknown;
}

interface AmapViewProps extends ViewProps {
  ref?: Ref<AmapHandle>;
  initialCameraPosition: AmapCamera;
  markers: AmapOverlay[];
  polylines: AmapOverlay[];
  /** An overlay is told by its place in the list. */
  onMarkerPress?: (event: NativeSyntheticEvent<{ index: number }>) => void;
  onPolylinePress?: (event: NativeSyntheticEvent<{ index: number }>) => void;
  onCameraMove?: (event: NativeSyntheticEvent<{ cameraPosition: AmapCamera }>) => void;
}

const native = requireOptionalNativeModule<{ initialise(key: string): Promise<void> }>('RovalyAmapView');

/** The map SDK's own view; there is none in builds without it. */
export const AmapView: ComponentType<AmapViewProps> | null = native && requireNativeView('RovalyAmapView');

let isInitialised = false;

/** The SDK is set up once in a run, before its first view is drawn. */
export function initialiseAmapView(): void {
  if (isInitialised) return;
  isInitialised = true;
  native?.initialise(AMAP_ANDROID_KEY);
}
