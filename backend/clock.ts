const eightHours = 8 * 3600 * 1000;

/** A moment as the wire carries it: the UTC+8 wall clock, without a zone letter. */
export const wallClock = (moment = Date.now()) => new Date(moment + eightHours).toISOString().slice(0, -1);
