/** Of the spare part's page and its order's. */
export const PART_ACCENT = '#ff6b35';
/** Of the service centre's prices. */
export const PRICE_COLOR = '#ff6b00';
