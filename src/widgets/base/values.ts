/** A text that is a number's own way of being written becomes the number; "1.50" and "007" stay as they were typed. */
export function numberOrText(text: string): number | string {
  const number = parseFloat(text);
  return String(number) === text ? number : text;
}

type Id = string | number | null | undefined;

/** True also for a number and a text that names it. */
export const isSameId = (a: Id, b: Id): boolean =>
  a === b || (typeof a !== typeof b && hasText(a) && hasText(b) && Number(a) === Number(b));

const hasText = (id: Id) => id != null && String(id).trim() !== '';
