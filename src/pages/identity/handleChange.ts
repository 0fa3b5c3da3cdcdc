import type { BoundEvent, StoreContext } from '../../runtime/store';

export interface FormState {
  formData: Record<string, unknown>;
}

export type Typed = BoundEvent<{ eventData: string }, { detail: { value: string } }>;

export const handleChange = ({ commitAt }: StoreContext<FormState>, { context, data }: Typed) =>
  commitAt(`state.formData.${context.eventData}`, data.detail.value);

/** A recognition may bring anything; an input shows texts and numbers. */
export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
