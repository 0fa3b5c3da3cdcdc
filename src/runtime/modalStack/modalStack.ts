import { type ReactNode } from 'react';
import { globalEvents } from '../../net/globals';
import { observable, useObserved } from '../observable';

export type SlideType = 'loading' | 'toast' | 'modal' | 'share';

export interface ModalSlide {
  id: number;
  modal: { el: ReactNode; type: SlideType; timeout: number };
}

/** One slide by its id, the newest of a type, or all of a type. */
type SlideSelector = { id: number } | { type: SlideType; all?: boolean };

const SHOW_MODAL = 'EVENT_SH0W_MODAL';
const HIDE_MODAL = 'EVENT_H1DE_MODAL';

declare global {
  interface AppEvents {
    [SHOW_MODAL]: [slide: ModalSlide];
    [HIDE_MODAL]: [selector: SlideSelector];
  }
}

let lastId = 0;

export const hideModal = (selector: SlideSelector) => globalEvents.emit(HIDE_MODAL, selector);

export function useModal(
  el: ReactNode,
  { type = 'modal', timeout = 0 }: { type?: SlideType; timeout?: number } = {},
): void {
  const id = ++lastId;
  globalEvents.emit(SHOW_MODAL, { id, modal: { el, type, timeout } } satisfies ModalSlide);
  if (timeout > 0) setTimeout(() => hideModal({ id }), timeout);
}

/** A share panel replaces the one before it and stays behind all other slides in the list, so above them. */
export function addSlide(slides: ModalSlide[], slide: ModalSlide): ModalSlide[] {
  const others = slides.filter(({ modal }) => modal.type !== 'share');
  if (slide.modal.type === 'share') return [...others, slide];
  return [...others, slide, ...slides.filter(({ modal }) => modal.type === 'share')];
}

export function removeSlides(slides: ModalSlide[], selector: SlideSelector): ModalSlide[] {
  if ('id' in selector) return slides.filter(({ id }) => id !== selector.id);
  const newest = slides.findLast(({ modal }) => modal.type === selector.type);
  return slides.filter((slide) => (selector.all ? slide.modal.type !== selector.type : slide !== newest));
}

const shown = observable<ModalSlide[]>([]);

globalEvents.on(SHOW_MODAL, (slide: ModalSlide) => shown.set(addSlide(shown.get(), slide)));
globalEvents.on(HIDE_MODAL, (selector: SlideSelector) => shown.set(removeSlides(shown.get(), selector)));

/** The slides that are shown, also those asked for before their host stood. */
export const useModalSlides = (): ModalSlide[] => useObserved(shown);
