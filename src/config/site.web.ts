/** In a browser the app is served by its own backend. */
export const defaultSiteUrl = globalThis.location?.origin ?? 'http://localhost:8080';
