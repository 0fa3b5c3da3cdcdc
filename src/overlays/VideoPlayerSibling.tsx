/*
 * Keeps the state of the shared video player and mounts the player, whose code is imported lazily,
 * once a record asks for it.
 */
import type { VideoPlayerRecord } from '../runtime/overlayRequests';
import { lazyView } from '../runtime/lazyView';
import { createOverlayState } from './overlayState';

/**
 * Each record starts from these defaults and not from the one before: leaving out src empties it.
 */
const video = createOverlayState(
  'useVideoPlayerSibling.show',
  { src: '', timestamp: 0, currentPosition: 0, warm: false },
  ({ src = '', timestamp = 0, currentPosition = 0, visible = false, warm = false }: VideoPlayerRecord) => ({
    src,
    timestamp,
    currentPosition,
    warm,
    isVisible: visible,
  }),
);

const VideoPlayer = lazyView(async () => (await import('./videoPlayer/VideoPlayer')).VideoPlayer);

/** Takes over a video from a page's own player, and hands it back. */
export function VideoPlayerSibling() {
  const { warm, src, timestamp, currentPosition, isVisible } = video.useOverlay();
  // A warm record that isn't visible still mounts the player, hidden.
  if (!warm) return null;
  return (
    <VideoPlayer
      src={src}
      timestamp={timestamp}
      currentPosition={currentPosition}
      isVisible={isVisible}
      onHide={video.hide}
    />
  );
}
