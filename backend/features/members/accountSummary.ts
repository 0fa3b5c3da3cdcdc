import { defineHook } from '../../hook.ts';

/** Each feature answers its own part of a member's account summary, such as `{ member_card_count: 2 }`. */
export const accountSummary = defineHook<{ siteuserId: number; memberUuid: string }, object>();
