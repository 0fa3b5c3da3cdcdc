/** The Android emulator reaches the developer's machine under this address. */
export const defaultSiteUrl: string = 'http://10.0.2.2:8080';

/** The payment apps' own SDKs take payments on a phone. */
export const defaultPaymentStandIn: string = '';
