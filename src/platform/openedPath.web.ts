/**
 * Path and query of the page's address, read once at loading; the hash is left out.
 */
export const openedPath = location.pathname + location.search;
