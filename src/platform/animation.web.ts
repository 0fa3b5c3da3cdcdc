/**
 * A browser has no native driver, so animations run in JavaScript.
 */
export const hasNativeDriver = false;
