/*
 * Turns stored values into what a screen shows: file keys into addresses, amounts into prices,
 * markup into text and templates into filled-in strings. An image mode such as "e,200,100" names a
 * kind, a width and a height; the kind picks a function from a table of suffixes, and each store
 * has a table of its own because each writes its resizing differently. Input that is missing or
 * malformed mostly comes back unchanged, empty or as zero, so that drawing can go on.
 */
import { Dimensions } from 'react-native';
import { appConfigBase } from '../config/appConfig';
import { own } from '../config/own';
import { settings } from '../config/settings';
import { buildParamsString } from '../net/query';
import { dateformat } from './dateformat';
import { resourcesMap } from './resources';
import { createPm } from './scale';

export { dateformat };

/** Where stored files lie; their keys are appended to it. */
export const QINIU_URL =
  appConfigBase.qstoreType === 'qstore' && appConfigBase.qstoreUrl ? appConfigBase.qstoreUrl : settings.mediaUrl;

type Suffix = (width: string, height: string) => string;

const WEBP = '/format/webp';

const mediaSuffixes: Record<string, Suffix> = {
  wh: (w, h) => `?imageView2/1/w/${w}/h/${h}`,
  d: (w, h) => `?imageMogr2/auto-orient/thumbnail/${w}x${h}!/interlace/1`,
  e: (w, h) => `?imageMogr2/auto-orient/thumbnail/!${w}x${h}r|imageView2/1/w/${w}/h/${h}`,
  g: (w) => `?imageView2/2/w/${w}`,
  i: (_w, h) => `?imageView2/2/h/${h}`,
  j: (w, h) => `?imageView2/2/w/${w}/h/${h}`,
  // The middle part of the mode is passed through as it stands. It can hold no comma, and the
  // third part must be there even if empty: "r,imageView2/2/w/50," gives "?imageView2/2/w/50"
  // before the format is added.
  r: (raw) => `?${raw}`,
};

const videoSuffixes: Record<string, Suffix> = {
  v: (w, h) => `?vframe/jpg/offset/0/w/${w}/h/${h}`,
  x: (w) => `?vframe/jpg/offset/0/w/${w}`,
};

const cosCrop: Suffix = (w, h) => `?imageMogr2/thumbnail/!${w}x${h}r|imageMogr2/crop/${w}x${h}/gravity/center`;
const cosSuffixes: Record<string, Suffix> = {
  wh: cosCrop,
  e: cosCrop,
  d: (w, h) => `?imageMogr2/thumbnail/${w}x${h}!`,
  g: (w) => `?imageMogr2/thumbnail/${w}x`,
  i: (_w, h) => `?imageMogr2/thumbnail/x${h}`,
  j: (w, h) => `?imageMogr2/thumbnail/${w}x${h}`,
};

/**
 * These have no "?" because they are not joined to an address here. They travel as the `params`
 * field of a request to the backend.
 */
const minioSuffixes: Record<string, Suffix> = {
  wh: (w, h) => `${w}x${h}`,
  e: (w, h) => `${w}x${h}`,
  d: (w, h) => `${w}x${h}`,
  g: (w) => `${w}x`,
  i: (_w, h) => `x${h}`,
  j: (w, h) => `${w}x${h},fit`,
};

const aliyunSuffixes: Record<string, Suffix> = {
  wh: (w, h) => `?x-oss-process=image/resize,w_${w},h_${h},m_fill,limit_0`,
  e: (w, h) => `?x-oss-process=image/resize,w_${w},h_${h},m_fill,limit_0`,
  d: (w, h) => `?x-oss-process=image/resize,w_${w},h_${h},m_fixed,limit_0`,
  g: (w) => `?x-oss-process=image/resize,w_${w},m_lfit`,
  i: (_w, h) => `?x-oss-process=image/resize,h_${h},m_lfit`,
  j: (w, h) => `?x-oss-process=image/resize,w_${w},h_${h},m_lfit`,
};

function splitMode(mode: string | null | undefined): [kind: string, width: string, height: string] | null {
  const parts = (mode ?? '').split(',');
  // Fewer or more than two commas make the whole mode void, and the file is then addressed in its
  // own size.
  return parts.length === 3 ? (parts as [string, string, string]) : null;
}

function storeSuffix(suffixes: Record<string, Suffix>, mode: string | null | undefined): string {
  const parts = splitMode(mode);
  // The kind has to match a key in full here, while qiniu shortens it to a letter first. Kinds
  // without an entry, such as "c" or "v", add no suffix.
  const suffix = own(suffixes, parts?.[0]);
  return parts && suffix ? suffix(parts[1], parts[2]) : '';
}

/** The address of a file in object storage: "oss://", the provider, "/" and the object's key. */
export function makeOssUrl(uri: string, mode?: string | null): string {
  const [base, query = ''] = uri.split('?');
  const provider = base.replace('oss://', '').split('/')[0];
  // The whole uri goes along, its query included, since the backend works out the public address.
  // The suffix is encoded as a parameter of its own.
  const throughBackend = (suffixes: Record<string, Suffix>) =>
    `${appConfigBase.rootUrl}/zapi/oss/get_public_url?${buildParamsString({ uri, params: storeSuffix(suffixes, mode) })}`;
  switch (provider) {
    case 'cos_public': {
      const fields = new Map(
        query
          .split('&')
          .filter(Boolean)
          .map((piece) => {
            const [name, value = ''] = piece.split('=');
            return [name, decodeURIComponent(value)];
          }),
      );
      const objectKey = base.slice(`oss://${provider}/`.length);
      return `${fields.get('protocol')}://${fields.get('domain')}/${objectKey}${storeSuffix(cosSuffixes, mode)}`;
    }
    case 'cos':
      return throughBackend(cosSuffixes);
    case 'minio':
    case 'minio_public':
      return throughBackend(minioSuffixes);
    case 'aliyun_oss':
      return throughBackend(aliyunSuffixes);
    default:
      throw new Error(`不支持的 oss provider: ${provider}`);
  }
}

/** A malformed key is no picture: whoever has it would take down every page that shows them. */
function ossUrlOrNone(key: string, mode?: string | null): string {
  try {
    return makeOssUrl(key, mode);
  } catch {
    return '';
  }
}

/** The address to show for a stored file's key, in the size that the image mode asks for; "" for a malformed one. */
export function qiniu(key: string, mode?: string | null, options?: { webp?: boolean }): string;
export function qiniu(
  key?: string | null,
  mode?: string | null,
  options?: { webp?: boolean },
): string | null | undefined;
export function qiniu(key?: string | null, mode?: string | null, { webp = true } = {}) {
  // Missing keys and complete addresses come back untouched, so a mode has no effect on them.
  if (!key || /^(http|data:|blob:|file:|ph:)/.test(key)) return key;
  // Data from the backend may hold something else than the declared type. The pattern above turns
  // it into text without failing, but startsWith below would throw.
  if (typeof key !== 'string') return '';
  if (key.startsWith('oss:')) return ossUrlOrNone(key, mode);
  const parts = splitMode(mode);
  if (!parts) return QINIU_URL + key;
  const [kindText, width, height] = parts;
  // "wh" has to be recognised before the cut to one letter, as there is no entry for "w" alone.
  const kind = kindText.startsWith('wh') ? 'wh' : kindText.slice(0, 1);
  // Cropping is the one kind that goes in front of the key: "c,300,200" puts
  // "crop/1/FFFFFF/300x200/" between the base and the key.
  if (kind === 'c') return `${QINIU_URL}crop/1/FFFFFF/${width}x${height}/${key}`;
  if (Object.hasOwn(videoSuffixes, kind)) return QINIU_URL + key + videoSuffixes[kind](width, height);
  if (!Object.hasOwn(mediaSuffixes, kind)) return QINIU_URL + key;
  // Only this last branch asks for WebP. The option changes nothing for video frames, crops or
  // files in other object stores.
  return QINIU_URL + key + mediaSuffixes[kind](width, height) + (webp === false ? '' : WEBP);
}

export type PriceFormat = 'int' | 'cnyint' | 'float' | 'cnyfloat';

/** "int" and "cnyint" take fen, "float" and "cnyfloat" yuan. */
export function priceformat(amount: unknown, format?: PriceFormat): string;
export function priceformat<Amount>(amount: Amount, format?: string): Amount | string | 0;
export function priceformat(amount: unknown, format: string = 'int'): unknown {
  // Text is read as a number, and whatever is not one counts as 0, so a missing price shows as
  // "0.00".
  const value = Number(amount) || 0;
  switch (format || 'int') {
    case 'int':
      return (value / 100).toFixed(2);
    case 'cnyint':
      return `¥ ${(value / 100).toFixed(2)}`;
    case 'float':
      return value.toFixed(2);
    case 'cnyfloat':
      return `¥ ${value.toFixed(2)}`;
    default:
      // An unknown format hands back the amount itself and not the number read from it, with 0 in
      // place of an empty one.
      return amount || 0;
  }
}

type Fields = Record<string, unknown> | null | undefined;

export function getDataByPath(data: unknown, path: string): unknown {
  // Dots and bars both separate names, and repeated ones count as one. Items of a list are reached
  // by their index, as in "rows.0.name".
  const names = path.split(/[.|]+/).filter(Boolean);
  if (names.length === 0) return '';
  let value = data as Fields;
  for (const name of names.slice(0, -1)) {
    value = value?.[name] as Fields;
    // A path that breaks off on its way gives "", whereas a last name that is merely absent gives
    // undefined. Callers who tell the two apart should know this.
    if (typeof value !== 'object' || value === null) return '';
  }
  return value?.[names[names.length - 1]];
}

/** Fills each "${path}" of a template with the value found there. */
export function formatByTemplate(template?: string | null, data?: unknown): string {
  if (!template || typeof data !== 'object' || data === null) return '';
  // Replacing through a function keeps a "$" in the data from being read as a pattern. Null and
  // undefined become "", but 0 and false are written out.
  return template.replace(/\$\{(.+?)\}/g, (_match, path: string) => String(getDataByPath(data, path) ?? ''));
}

export function htmlToText<T extends string | null | undefined>(markup: T): T {
  if (!markup) return markup;
  // Scripts and styles go first, together with their content, because the general tag pattern
  // would leave their text behind. "&amp;" is decoded last, so "&amp;nbsp;" ends as the visible
  // text "&nbsp;" and is not removed. Other entities stay as they are.
  return markup
    .replace(/<script\b[\s\S]*?<\/script>/gi, '')
    .replace(/<style\b[\s\S]*?<\/style>/gi, '')
    .replace(/<[^>]+>/g, '')
    .replaceAll('&nbsp;', '')
    .replaceAll('&amp;', '&') as T;
}

/** For the few places outside screens; a screen takes the `pm` of its window from `useResizeContext`. */
export const pm = createPm(Dimensions.get('window'));

export const getLocalResource = (name: string): string | undefined => own(resourcesMap, name);

export function buildUrl({ url, params }: { url: string; params?: Record<string, unknown> }): string {
  const query = buildParamsString(params);
  // The url must not carry a query yet, as the "?" is put in without looking. With no parameters
  // to send it is returned bare.
  return query ? `${url}?${query}` : url;
}

/**
 * The `pm` in this collection was measured when the module loaded, so it does not follow a window
 * that changes its size later.
 */
export const filters = { qiniu, htmlToText, dateformat, priceformat, pm, getLocalResource, buildUrl, formatByTemplate };
