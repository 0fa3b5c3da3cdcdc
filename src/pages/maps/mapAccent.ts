/**
 * The accent colour shared by the nearby search and suggestions pages.
 */
export const MAP_ACCENT = '#2a66fc';
