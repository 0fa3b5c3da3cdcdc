/**
 * A browser runs the app for a page, so there is a view from the start.
 */
export const startsWithView = true;
