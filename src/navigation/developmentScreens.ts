import type { ComponentType } from 'react';
import { lazyScreen } from '../runtime/lazyScreen';

/** Screens that only a build made with EXPO_PUBLIC_WIDGET_GALLERY has; in any other, their code is left out. */
export const developmentScreens: Record<string, ComponentType<any>> = process.env.EXPO_PUBLIC_WIDGET_GALLERY
  ? { 'widget-gallery': lazyScreen(async () => (await import('../widgets/gallery/GalleryScreen')).GalleryScreen) }
  : {};
