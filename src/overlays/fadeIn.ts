/** The style of an animated view that comes into sight as it is mounted. */
export const fadeIn = { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 150 } as const;
