import type { Translate } from '../../net/translations';
import type { Choice } from '../ChoiceSelect';

/** A form that is defined as data; the app only fills it in and shows it. */
export interface CustomForm {
  fields?: CustomFormField[] | null;
  [field: string]: unknown;
}

export interface CustomFormField {
  /** Where the answer lies in the form's values. */
  key: string;
  label?: string;
  type?: string;
  choices?: Choice[] | null;
  required?: boolean;
  [field: string]: unknown;
}

/** The field as its reader sees it. Its answer is a choice's key, which is the same in each language. */
export const translateField = (field: CustomFormField, t: Translate): CustomFormField => ({
  ...field,
  label: t(field.label ?? ''),
  choices: field.choices?.map((choice) => ({ ...choice, name: t(choice.name) })),
});

/** The answers by their fields' keys; others are carried along. */
export type CustomFormValues = Record<string, unknown>;

/** The names of the ticked choices, in the form's own order. */
export const namesOfChoices = (choices: readonly Choice[] | null | undefined, keys: unknown): string =>
  Array.isArray(keys)
    ? (choices ?? [])
        .filter(({ key }) => keys.includes(key))
        .map(({ name }) => name)
        .join(', ')
    : '';
