/** In a browser these keep their address, so that reloading a payment goes on with it, and the scanner scans again. */
export const shellLinks: Record<string, string> = { charge: 'charge', 'plugin-barcode': 'plugin-barcode' };
