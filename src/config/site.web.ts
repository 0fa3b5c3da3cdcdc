/** In a browser the app is served by its own backend. */
export const defaultSiteUrl = globalThis.location?.origin ?? 'http://localhost:8080';

/** A browser has no payment apps, so the user is asked how their part should end. */
export const defaultPaymentStandIn = 'ask';
