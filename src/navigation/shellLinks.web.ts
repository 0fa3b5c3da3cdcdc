/** In a browser these keep their address, so that reloading a payment goes on with it, and the scanner scans again. */
export const shellLinks: readonly string[] = ['charge', 'plugin-barcode'];
