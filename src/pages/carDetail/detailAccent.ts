/** The car detail page has a softer orange than the rest of the app. */
export const DETAIL_ACCENT = '#ff6e30';
