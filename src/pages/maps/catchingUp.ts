import { logFailedLoad } from '../common/behaviours/running';

/**
 * A search that runs once at a time. Calls during it do nothing, but when they were about something else, as told by
 * `subjectOf`, one more search follows: the answer that stays belongs to what is shown.
 */
export function catchingUp<Context>(
  subjectOf: (context: Context) => string,
  search: (context: Context) => Promise<void>,
) {
  let isRunning = false;
  let wasAskedAgain = false;

  async function run(context: Context): Promise<void> {
    const subject = subjectOf(context);
    const isBehind = () => wasAskedAgain && subjectOf(context) !== subject;
    wasAskedAgain = false;
    try {
      await search(context);
    } catch (error) {
      if (!isBehind()) throw error;
      logFailedLoad(error);
    }
    if (isBehind()) await run(context);
  }

  return async (context: Context): Promise<void> => {
    wasAskedAgain = isRunning;
    if (isRunning) return;
    isRunning = true;
    try {
      await run(context);
    } finally {
      isRunning = false;
    }
  };
}
