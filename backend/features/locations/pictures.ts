import { byName } from '../../media/picture.ts';

const marks = {
  /** Stands with the middle of its foot on its place. */
  pin: '<path d="M48 95C28 68 15 54 15 36a33 33 0 0 1 66 0c0 18-13 32-33 59z" fill="#ff6600" stroke="#fff" stroke-width="4"/><circle cx="48" cy="36" r="13" fill="#fff"/>',
  /** Lies with its own middle on its place. */
  centre:
    '<circle cx="48" cy="48" r="46" fill="#2a66fc" opacity=".18"/><circle cx="48" cy="48" r="21" fill="#2a66fc" stroke="#fff" stroke-width="8"/>',
};

export const drawMapMark = byName(marks, (content) => ({ size: [96, 96], content }));
