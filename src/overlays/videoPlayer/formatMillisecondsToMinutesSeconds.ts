/**
 * Drops part seconds and pads both numbers: 65400 ms becomes "01:05".
 */
export function formatMillisecondsToMinutesSeconds(milliseconds: number): string {
  const seconds = Math.trunc(milliseconds / 1000);
  return [Math.trunc(seconds / 60), seconds % 60].map((value) => String(value).padStart(2, '0')).join(':');
}
