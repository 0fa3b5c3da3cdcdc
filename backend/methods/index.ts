import type { Methods } from './method.ts';

/** Every feature's methods, one file a feature. What is no more than a table needs none: the engine answers it. */
export const methods: Methods = {};
