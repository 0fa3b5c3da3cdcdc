import { Fragment } from 'react';
import { useModalSlides } from '../runtime/modalStack/modalStack';

/** Draws what web pages show through `ModalManager`, each slide above the ones before it. */
export const ModalStackHost = () => useModalSlides().map(({ id, modal }) => <Fragment key={id}>{modal.el}</Fragment>);
