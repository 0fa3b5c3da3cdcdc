import { observable } from '../../runtime/observable';
import type { PickedFile } from './pickFiles';
import { sendFiles, type UploadHandlers } from './sendFiles';

interface Progress {
  /** The share sent of each press that is still uploading. */
  shares: Record<number, number>;
  /** What did not arrive, until it is sent again or removed. */
  unsent: PickedFile[];
}

interface TileHandlers extends UploadHandlers {
  /** What the form calls the tile's picture. */
  name: string;
}

/** The uploads of one tile, which its view shows and its page's form waits for. */
export function createTileUploads() {
  let handlers: TileHandlers = { name: '' };
  const progress = observable<Progress>({ shares: {}, unsent: [] });
  let lastRun = 0;
  let wanted = new AbortController();
  const isRunning = () => Object.keys(progress.get().shares).length > 0;

  /** Gives up what has not arrived, whether it is on its way or has failed. */
  function giveUp() {
    wanted.abort();
    wanted = new AbortController();
    progress.set({ shares: {}, unsent: [] });
  }

  async function send(files: PickedFile[]): Promise<void> {
    const run = ++lastRun;
    if (handlers.onChange) giveUp();
    const { signal } = wanted;
    const change = (changed: Partial<Progress>) => !signal.aborted && progress.set({ ...progress.get(), ...changed });
    const showShare = (share: number) => change({ shares: { ...progress.get().shares, [run]: share } });
    let failed: PickedFile[] = [];
    try {
      failed = await sendFiles(files, () => handlers, showShare, signal);
    } finally {
      const { shares, unsent } = progress.get();
      const { [run]: _ended, ...others } = shares;
      change({ shares: others, unsent: [...unsent, ...failed] });
    }
  }

  return {
    progress,
    /** Told at each drawing, since the page may have changed while a file is on its way. */
    setHandlers: (newest: TileHandlers) => void (handlers = newest),
    send,
    async sendAgain() {
      const { unsent } = progress.get();
      if (unsent.length === 0) return;
      giveUp();
      await send(unsent);
    },
    giveUp,
    getName: () => handlers.name,
    isRunning,
    hasFailed: () => !isRunning() && progress.get().unsent.length > 0,
    whenEnded: () =>
      new Promise<void>((resolve) => {
        const stop = progress.subscribe(check);
        function check() {
          if (isRunning()) return;
          stop();
          resolve();
        }
        check();
      }),
  };
}

export type TileUploads = ReturnType<typeof createTileUploads>;

const shownTiles = new WeakMap<object, Set<TileUploads>>();

/** The uploads of the tiles that a page shows, by its proxy. */
export function tilesOf(page: object): Set<TileUploads> {
  const tiles = shownTiles.get(page) ?? new Set();
  shownTiles.set(page, tiles);
  return tiles;
}
