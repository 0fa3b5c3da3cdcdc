const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/** A query of the values that say something: absent, null and empty ones are left out. */
export function buildParamsString(params?: Record<string, unknown> | null): string {
  return Object.entries(params ?? {})
    .filter(([, value]) => !isEmpty(value))
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&');
}

function parseQuery(text: string, decode: (value: string) => string): Record<string, string> {
  const query = text.includes('?') ? text.slice(text.indexOf('?') + 1) : text;
  const params: Record<string, string> = {};
  for (const piece of query.split('&')) {
    if (!piece) continue;
    const [key, value = ''] = piece.split('=');
    params[key] = decode(value);
  }
  return params;
}

/** The parameters behind an address's first question mark; a malformed "%" makes it throw. */
export const getUrlParams = (text: string) => parseQuery(text, decodeURIComponent);

/** The same for addresses that a server sent, which must not break the tap that follows them. */
export const getUrlParamsAsFarAsPossible = (text: string) =>
  parseQuery(text, (value) => {
    try {
      return decodeURIComponent(value);
    } catch {
      return value;
    }
  });

export function generateUUID(prefix = 'id_'): string {
  let time = Date.now();
  let digits = '';
  for (let index = 0; index < 24; index++) {
    digits += (Math.floor(time + Math.random() * 16) % 16).toString(16);
    time = Math.floor(time / 16);
  }
  return prefix + digits;
}
