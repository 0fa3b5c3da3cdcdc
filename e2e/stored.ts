/** What the app has stored in the browser about its user, by the app's own keys. */
export interface Stored {
  'app:isAgreeAgreement'?: 'true';
  'app:lang'?: string;
  /** The device's registration, with the login's token while somebody is logged in. */
  'login:installation'?: string;
  'login:zstoreState'?: string;
}

/** Runs in the page before the app does. */
export function store(entries: Stored): void {
  // Frames have no store of their own, and those of foreign pages must not see this one.
  if (window !== window.top) return;
  for (const [key, value] of Object.entries(entries)) localStorage.setItem(`rovaly\\${key}`, value);
}

/** The same as entries of the browser's own storage. */
export const entriesOf = (stored: Stored) =>
  Object.entries(stored).map(([key, value]: [string, string]) => ({ name: `rovaly\\${key}`, value }));
