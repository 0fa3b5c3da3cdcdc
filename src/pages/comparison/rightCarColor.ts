/** Marks what belongs to the right car; the left one has the accent. */
export const RIGHT_CAR_COLOR = '#009688';
