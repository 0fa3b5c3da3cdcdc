// The widgets under the names that the page designer gives them.
export { Badge as Zorbelc178503 } from './Badge';
export { Checkbox as Zorbelc182392 } from './Checkbox';
export { ConfirmInput as Zorbelc168610 } from './ConfirmInput';
export { Countdown as Zorbelc399886 } from './Countdown';
export { DateField as Zorbelc182372 } from './DateField';
export { ImageBox as Zorbelc171194 } from './ImageBox';
export { InputField as Zorbelc182132, NumberField as Zorbelc182133 } from './InputField';
export { QuantityStepper as Zorbelc168617 } from './QuantityStepper';
export { RadioGroup as Zorbelc178989 } from './RadioGroup';
export { SafeAreaSpacer as Zorbelc168613 } from './SafeAreaSpacer';
export { SortToggle as Zorbelc180704 } from './SortToggle';
export { StarRating as Zorbelc178512 } from './StarRating';
export { SwitchField as Zorbelc182136 } from './SwitchField';
export { TabBar as Zorbelc168611 } from './TabBar';
export { TemplateText as Zorbelc179553 } from './TemplateText';
export { ToggleSwitch as Zorbelc168615 } from './ToggleSwitch';
