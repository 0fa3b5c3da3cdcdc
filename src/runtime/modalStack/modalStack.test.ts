/*
 * Tests the two pure functions that order and thin out the list of slides, without events or
 * rendering.
 */
import { addSlide, removeSlides, type ModalSlide, type SlideType } from './modalStack';

/**
 * Ids follow the position from 1, so `stack('toast', 'share')` has the toast as 1 and the share
 * panel as 2.
 */
const stack = (...types: SlideType[]): ModalSlide[] =>
  types.map((type, index) => ({ id: index + 1, modal: { el: null, type, timeout: 0 } }));
const ids = (slides: ModalSlide[]) => slides.map(({ id }) => id);
const slide = (id: number, type: SlideType): ModalSlide => ({ id, modal: { el: null, type, timeout: 0 } });

test('a share panel stays above the others, and there is only one', () => {
  expect(ids(addSlide(stack('toast', 'share'), slide(9, 'modal')))).toEqual([1, 9, 2]);
  expect(ids(addSlide(stack('toast', 'share'), slide(9, 'share')))).toEqual([1, 9]);
});

test('slides go one by one, the newest of a type, or all of it', () => {
  const slides = stack('toast', 'loading', 'toast', 'loading');
  expect(ids(removeSlides(slides, { id: 2 }))).toEqual([1, 3, 4]);
  // The toasts are 1 and 3, and only the newer goes.
  expect(ids(removeSlides(slides, { type: 'toast' }))).toEqual([1, 2, 4]);
  expect(ids(removeSlides(slides, { type: 'loading', all: true }))).toEqual([1, 3]);
  // A type that is not in the list removes nothing.
  expect(ids(removeSlides(slides, { type: 'share' }))).toEqual([1, 2, 3, 4]);
});
