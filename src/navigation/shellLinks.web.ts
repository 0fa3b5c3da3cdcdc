/** In a browser a payment keeps its address, so that reloading it goes on with it. */
export const shellLinks: Record<string, string> = { charge: 'charge' };
