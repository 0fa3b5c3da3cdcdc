import { checkbox, confirmInput, quantityStepper, radioGroup, starRating, toggleSwitch } from './choices';
import { badge, imageBox, safeAreaSpacer } from './displays';
import { dateField, inputField, numberField, switchField } from './fields';
import { sortToggle } from './sortToggle';
import { tabBar } from './tabBar';
import { countdown, templateText } from './texts';

/** In the order in which they are shown. */
export const samples = [
  sortToggle,
  tabBar,
  inputField,
  numberField,
  switchField,
  dateField,
  confirmInput,
  toggleSwitch,
  checkbox,
  radioGroup,
  starRating,
  quantityStepper,
  templateText,
  countdown,
  badge,
  imageBox,
  safeAreaSpacer,
];
