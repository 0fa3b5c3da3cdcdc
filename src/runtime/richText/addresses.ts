import { qiniu } from '../filters';
import type { Element } from './nodes';

/** Only what a reader can mean to open; "javascript:" and the like lead nowhere. */
export function linkAddress({ name, attribs }: Element): string | undefined {
  const address = name === 'a' ? attribs.href?.trim() : undefined;
  return address && /^(https?:|tel:|mailto:)/i.test(address) ? address : undefined;
}

/** A picture of the web, one that stands in the text itself, or a stored file's key. */
export function imageAddress(source?: string): string | undefined {
  const address = source?.trim();
  if (!address || /^(https?:|data:image\/)/i.test(address)) return address || undefined;
  if (address.startsWith('//')) return `https:${address}`;
  return /^[a-z][a-z0-9+.-]*:/i.test(address) ? undefined : qiniu(address);
}
