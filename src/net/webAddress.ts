/** Whether a text is an address of the web; scripts, files and the like are none. */
export function isWebAddress(text?: string | null): text is string {
  try {
    return /^https?:$/.test(new URL(text ?? '').protocol);
  } catch {
    return false;
  }
}

/** The address's scheme and host, or nothing where the text is no address of the web. */
export const originOf = (text: string): string | null => (isWebAddress(text) ? new URL(text).origin : null);
