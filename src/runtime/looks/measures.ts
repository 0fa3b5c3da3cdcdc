/** The room between things, in design pixels. `md` is a page's margin and the room between its cards. */
export const gap = { xs: 5, sm: 8, md: 10, lg: 12, xl: 15, xxl: 20 };

/** The corners of pictures and fields, and of cards and sheets, in design pixels. */
export const radius = { small: 5, card: 10 };
