import { defineHook } from '../../hook.ts';
import type { CarOrder } from './tables.ts';

/** The car is paid for and handed over. Called once, within the step's transaction. */
export const carOrderCompleted = defineHook<CarOrder>();
