import { createRequire } from 'node:module';

/** Loads a package where it is first needed, so that a start does not pay for what few calls use. */
export const loadPackage = createRequire(import.meta.url);
