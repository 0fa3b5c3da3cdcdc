export const minutes = (count: number) => count * 60_000;
export const hours = (count: number) => count * minutes(60);
export const days = (count: number) => count * hours(24);

/** Milliseconds since 1970, or a UTC+8 text as records hold it: "2026-12-24" or "2026-12-24T18:00". */
export type Moment = number | string;

export function toMillis(moment: Moment): number {
  if (typeof moment === 'number') return moment;
  const [day, time = '00:00'] = moment.split(/[T ]/);
  const millis = Date.parse(`${day}T${time}+08:00`);
  if (Number.isNaN(millis)) throw new Error(`"${moment}" is no moment; write it as "2026-12-24T18:00".`);
  return millis;
}

let read = () => Date.now();

/** The backend's one clock. It is the machine's, but for tests and while the sample data is made. */
export const clock = {
  now: () => read(),

  /** It runs on from there. */
  set(moment: Moment): void {
    const ahead = toMillis(moment) - Date.now();
    read = () => Date.now() + ahead;
  },

  stopAt(moment: Moment): void {
    const millis = toMillis(moment);
    read = () => millis;
  },

  advance(millis: number): void {
    const before = read;
    read = () => before() + millis;
  },

  reset(): void {
    read = () => Date.now();
  },

  /** It stands at that moment while `work` runs. */
  at<T>(moment: Moment, work: () => T): T {
    const before = read;
    clock.stopAt(moment);
    try {
      return work();
    } finally {
      read = before;
    }
  },
};

/** A moment as the wire carries it: the UTC+8 wall clock, without a zone letter. Such texts compare like their moments. */
export const wallClock = (moment: Moment = clock.now()) =>
  new Date(toMillis(moment) + hours(8)).toISOString().slice(0, -1);

/** The UTC+8 day, as "2026-12-24"; as a moment, its midnight. */
export const dayOf = (moment?: Moment) => wallClock(moment).slice(0, 10);

/** A deadline is `later(days(3))`; a negative span looks back. */
export const later = (millis: number, from: Moment = clock.now()) => wallClock(toMillis(from) + millis);
