/**
 * Keeps three small line drawings as SVG markup and finds them by id. Several ids share one
 * drawing, so changing the chevron changes four entries at once. An id without an entry gives
 * undefined, which the table's type makes callers reckon with.
 */
const chevron =
  '<svg viewBox="0 0 10 10" fill="none" xmlns="http://www.w3.org/2000/svg"><path d="M3.5 1.5 7 5 3.5 8.5" stroke="#9a9a9a" stroke-width="1.2" stroke-linecap="round" stroke-linejoin="round"/></svg>';
const caret =
  '<svg viewBox="0 0 10 10" fill="none" xmlns="http://www.w3.org/2000/svg"><path d="M1.5 3.5 5 7l3.5-3.5" stroke="#9a9a9a" stroke-width="1.2" stroke-linecap="round" stroke-linejoin="round"/></svg>';
const cross =
  '<svg viewBox="0 0 10 10" fill="none" xmlns="http://www.w3.org/2000/svg"><path d="m2 2 6 6M8 2 2 8" stroke="#9a9a9a" stroke-width="1.2" stroke-linecap="round"/></svg>';

/** The vector pictures that are part of the app, by the designer's ids. */
export const resourcesMap: Record<string, string | undefined> = {
  qvyk2wq_mji0u5p4: chevron,
  qvyk3gi_mji0u60r: chevron,
  qvyk3ha_mji0u617: chevron,
  qvyk3i0_mji0u622: chevron,
  qvyk4a6_mji0u6dl: caret,
  qvyk4hc_mji0u6h1: cross,
};
