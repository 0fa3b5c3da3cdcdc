/** What a media address asks for: a stored key, and the box that its picture is to be made for. */
export interface MediaAddress {
  key: string;
  /** The size asked for; a side that is left open follows the picture's proportions. */
  width?: number;
  height?: number;
  /** A share of the picture's own size, asked for in its place. */
  share?: number;
  /** Whether the picture fills the box and loses what juts out, or is seen whole in it. */
  fit: 'fill' | 'whole';
  /** A colour behind a picture that leaves a part of its box free. */
  background?: string;
}

const largest = 4000;

const size = (text: string | undefined) => {
  const value = Number(text);
  return value >= 1 ? Math.min(Math.round(value), largest) : undefined;
};

/** The text, or nothing where its "%" signs make no sense. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}

/**
 * Reads "/media/<key>?<processing>". Pages chain processings, even with a second "?", and the last one that names
 * a box decides. Null when the path is no media address.
 */
export function readMediaAddress(pathname: string, search: string): MediaAddress | null {
  const [, padded, stored] = /^\/media\/(?:crop\/1\/([0-9a-f]{6}\/\d+x\d+)\/)?(.+)$/i.exec(pathname) ?? [];
  const key = decode(stored ?? '');
  if (!key) return null;
  if (padded) {
    const [background, box] = padded.split('/');
    const [width, height] = box.split('x').map(size);
    return { key, width, height, fit: 'whole', background: `#${background}` };
  }

  const address: MediaAddress = { key, fit: 'whole' };
  for (const step of decode(search).split(/[?|]/)) {
    const exact = /thumbnail\/(\d+)x(\d+)!/.exec(step);
    const percent = /thumbnail\/!(\d+)p/.exec(step);
    const view = /(?:imageView2\/([12])|vframe\/jpg\/offset\/\d+)((?:\/[wh]\/\d+)+)/.exec(step);
    // A drawing can be composed for any box, so none has to be squashed into it.
    if (exact) Object.assign(address, { width: size(exact[1]), height: size(exact[2]), fit: 'fill' });
    else if (percent) address.share = Math.min(Number(percent[1]), 1000) / 100;
    else if (view) {
      const [width, height] = ['w', 'h'].map((side) => size(new RegExp(`/${side}/(\\d+)`).exec(view[2])?.[1]));
      Object.assign(address, { width, height, fit: view[1] === '1' ? 'fill' : 'whole' });
    }
  }
  return address;
}

/** The size of the picture that answers an address, for a drawing of the given size. */
export function sizeFor(
  { width, height, share, fit, background }: MediaAddress,
  [ownWidth, ownHeight]: readonly [number, number],
): [number, number] {
  if (width && height && (fit === 'fill' || background)) return [width, height];
  if (!width && !height) return [Math.round(ownWidth * (share ?? 1)), Math.round(ownHeight * (share ?? 1))];
  const scale = Math.min((width ?? Infinity) / ownWidth, (height ?? Infinity) / ownHeight);
  return [Math.max(1, Math.round(ownWidth * scale)), Math.max(1, Math.round(ownHeight * scale))];
}
