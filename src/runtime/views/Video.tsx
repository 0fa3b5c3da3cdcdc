import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { VideoProps } from './VideoPlayer';

/** Few pages that may hold a video do hold one, so the player is fetched with the first. */
const VideoPlayer = lazy(() => import('./VideoPlayer'));

export const Video = (props: VideoProps) => (
  <Suspense fallback={<View style={props.style} />}>
    <VideoPlayer {...props} />
  </Suspense>
);
