import { createSound, type Sound } from '../platform/sound';

const DEFAULT_TIMEOUT = 60_000;

/** Plays a sound once, for at most `timeout` milliseconds. */
export async function playAudio({ url, timeout }: { url: string; timeout?: number }): Promise<void> {
  const sound = createSound(url);
  sound.play();
  setTimeout(() => {
    sound.stop();
    sound.release();
  }, timeout || DEFAULT_TIMEOUT);
}

/** A sound that a page's script controls, in the mini-program style. */
export class InnerAudioContext {
  /** Shared by all contexts. */
  static readonly options = { obeyMuteSwitch: true };
  private address = '';
  private sound: Sound | null = null;

  get src() {
    return this.address;
  }

  set src(url: string) {
    this.destroy();
    this.address = url;
  }

  play(): void {
    this.sound ??= createSound(this.address);
    this.sound.play();
  }

  pause = () => this.sound?.pause();
  stop = () => this.sound?.stop();
  seek = (seconds: number) => this.sound?.seek(seconds);

  destroy(): void {
    this.sound?.release();
    this.sound = null;
  }
}
