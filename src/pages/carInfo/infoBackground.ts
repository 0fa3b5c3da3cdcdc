/**
 * A pale blue-grey, kept as one constant for backgrounds.
 */
export const INFO_BACKGROUND = '#f5f7fa';
