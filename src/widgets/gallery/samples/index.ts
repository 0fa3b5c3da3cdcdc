import { checkbox, confirmInput, quantityStepper, radioGroup, starRating, toggleSwitch } from './choices';
import { badge, imageBox, richText, safeAreaSpacer } from './displays';
import { dateField, inputField, numberField, switchField } from './fields';
import { orderForm, readOnlyForm, skuSelector } from './forms';
import { map } from './map';
import { choiceSelect, dateTimeField, labelledSelector, regionPicker, remoteSelect } from './selects';
import { sortToggle } from './sortToggle';
import { tabBar } from './tabBar';
import { countdown, logisticsTrace, templateText } from './texts';
import { multiImageField, uploadContainer } from './uploads';

/** In the order in which they are shown. */
export const samples = [
  sortToggle,
  tabBar,
  inputField,
  numberField,
  switchField,
  dateField,
  dateTimeField,
  choiceSelect,
  labelledSelector,
  remoteSelect,
  regionPicker,
  multiImageField,
  uploadContainer,
  confirmInput,
  toggleSwitch,
  checkbox,
  radioGroup,
  starRating,
  quantityStepper,
  skuSelector,
  orderForm,
  readOnlyForm,
  map,
  templateText,
  countdown,
  logisticsTrace,
  badge,
  imageBox,
  safeAreaSpacer,
  richText,
];
