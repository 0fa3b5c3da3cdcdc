/** The one colour that marks what can be done. */
export const ACCENT = '#ff6600';
