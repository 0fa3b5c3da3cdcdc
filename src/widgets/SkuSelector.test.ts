/*
 * Pins down how an option is marked and which combination a tap on it gives. A combination's key,
 * such as white_S, lists one option per property, and the numbers in both tables are positions in
 * it: 0 for white, 1 for S. All cases share one product.
 */
import { chooseOption, markOption, type ProductProperty, type Sku } from './SkuSelector';

const sku = (key: string, active: boolean): Sku => ({ key, property_keys: key.split('_'), config: { active } });

/**
 * The cases rely on these gaps and on the order: red_S is missing, red has only an inactive entry,
 * and the first active one with M is grey_M, since white_M is inactive.
 */
const property: ProductProperty = {
  type: 'property',
  sku: [sku('white_S', true), sku('white_M', false), sku('grey_S', true), sku('grey_M', true), sku('red_M', false)],
};
const whiteS = property.sku![0];
const whiteM = property.sku![1];

// An option is tried in place of the chosen one: M at position 1 of white_S leads to white_M,
// which is inactive and so disabled. A combination that doesn't exist is not marked as disabled.
test.each<[string, Sku | null, number, string, [isActive: boolean, isDisabled: boolean]]>([
  ['part of the choice', whiteS, 1, 'S', [true, false]],
  ['leads to an inactive combination', whiteS, 1, 'M', [false, true]],
  ['its combination does not exist', whiteS, 0, 'red', [false, false]],
  ['a choice that has become inactive', whiteM, 1, 'M', [true, true]],
  ['nothing is chosen', null, 0, 'red', [false, false]],
  ['the choice is in no list', sku('blue_S', true), 1, 'M', [false, false]],
])('marks: %s', (_what, value, index, option, [isActive, isDisabled]) => {
  expect(markOption(property, value, index, option)).toEqual({ isActive, isDisabled });
});

test.each<[string, { value?: Sku | null; cancel?: boolean }, number, string, string | null | undefined]>([
  ['the first tap takes the first active combination', {}, 1, 'M', 'grey_M'],
  ['an option that only inactive ones have', {}, 0, 'red', undefined],
  ['the other properties stay', { value: whiteS }, 0, 'grey', 'grey_S'],
  ['an inactive combination', { value: whiteS }, 1, 'M', undefined],
  ['one that does not exist', { value: whiteS }, 0, 'red', undefined],
  ['the chosen one again', { value: whiteS }, 1, 'S', 'white_S'],
  ['the chosen one again, with cancel', { value: whiteS, cancel: true }, 1, 'S', null],
  ['a chosen one that is inactive, with cancel', { value: whiteM, cancel: true }, 1, 'M', null],
])('chooses: %s', (_what, options, index, option, expected) => {
  const chosen = chooseOption(property, options, index, option);
  // Keeps null, for a choice taken back, apart from undefined, for a tap that gives nothing; toBe
  // tells the two from each other.
  expect(chosen && chosen.key).toBe(expected);
});
