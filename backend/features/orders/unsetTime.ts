/** What an order holds for a time that has not come about. */
export const UNSET_TIME = '1970-01-01T00:00:00.000000';

export const isSet = (time: string) => time > '1971';

/** The condition for a deadline that is set and has passed. */
export const passed = (now: string) => ({ gt: '1971', lte: now });
