/*
 * Plays sounds through a video player, to which each call is passed on.
 */
import { createVideoPlayer } from './video';

export interface Sound {
  play(): void;
  pause(): void;
  stop(): void;
  seek(seconds: number): void;
  release(): void;
}

/** A sound without a picture, played from an address. */
export function createSound(url: string): Sound {
  const player = createVideoPlayer(url);
  return {
    play: () => player.play(),
    pause: () => player.pause(),
    stop() {
      // Pausing keeps the position, so it is also set to 0 for the next `play` to begin anew.
      player.pause();
      player.currentTime = 0;
    },
    seek(seconds) {
      player.currentTime = seconds;
    },
    release: () => player.release(),
  };
}
