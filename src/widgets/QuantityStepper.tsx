/*
 * Changes a quantity by two buttons or by typing, while the owner keeps the value. A press goes
 * through stepQuantity, which starts from the current value and applies a bound; typing goes
 * through typedQuantity, which cuts the text down to a few digits and knows no bounds. Both report
 * through onChange, and the size only selects another set of style names.
 */
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useCtrans } from '../net/translations';
import { gap } from '../runtime/looks';
import { ZorbelcInput, ZorbelcText, ZorbelcView } from '../runtime/views';
import { widenTouch } from './base/touchHeight';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';

interface QuantityStepperProps extends WidgetEvents<number | string> {
  value?: number | string | null;
  step?: number;
  /** They bound what the buttons give, not what is typed: that is any whole number, or an empty text. */
  min?: number;
  max?: number;
  size?: 'small' | 'normal';
  /** Only the buttons change the quantity then. */
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

type Steps = Pick<QuantityStepperProps, 'value' | 'step' | 'min' | 'max'>;

/** The quantity after a press; a text that is no number counts as the smallest quantity. */
export function stepQuantity(direction: 1 | -1, { value, step = 1, min, max }: Steps): number {
  // The value may be a text, of which parseFloat reads the leading number. Null becomes the text
  // "null" and so NaN, which the next line handles.
  const number = parseFloat(String(value));
  // The step is added even to the substitute: with a min of 1 and no value yet, plus gives 2,
  // while minus gives 0, which the bound lifts back to 1.
  const next = (Number.isNaN(number) ? (min ?? 0) : number) + direction * step;
  // Only the bound that the press moves towards is applied. With a max of 5 and a typed 9, minus
  // gives 8, and plus gives 5.
  return direction === 1 ? Math.min(next, max ?? Infinity) : Math.max(next, min ?? -Infinity);
}

/** Pieces are whole, and a number that is too long for the field would be bought without being seen. */
const DIGITS = 4;

function typedQuantity(text: string): number | string {
  // Non-digits go first and the cut comes second, so separators don't use up the four places: "1
  // 234 5" gives "1234".
  const digits = text.replace(/\D/g, '').slice(0, DIGITS);
  // An empty text is returned as it is instead of becoming 0, so that the field can be cleared
  // while typing. Otherwise leading zeros vanish: "007" gives 7.
  return digits && Number(digits);
}

export function QuantityStepper(props: QuantityStepperProps) {
  const { value, size, disabled, containerStyle, inputStyle, onChange } = props;
  const { styles } = useStyles();
  const { t } = useCtrans();
  const look = size === 'small' ? SMALL : NORMAL;
  // The handler steps from the props of the current render, so a second press builds on the first
  // only after the owner has passed the new value back.
  const button = (sign: string, label: string, direction: 1 | -1) => (
    <ZorbelcView
      accessibilityLabel={t(label)}
      style={styles[look.touchArea]}
      onClick={() => onChange?.(stepQuantity(direction, props))}
    >
      <View style={[styles.box, styles[look.button]]}>
        <ZorbelcText style={[styles.sign, styles[look.sign]]}>{sign}</ZorbelcText>
      </View>
    </ZorbelcView>
  );
  return (
    <View style={[styles.row, styles[look.row], containerStyle]}>
      {button('−', '减少', -1)}
      <ZorbelcInput
        type="number"
        value={value ?? ''}
        disabled={disabled}
        accessibilityLabel={t('数量')}
        style={[styles.box, styles.input, styles[look.input], inputStyle]}
        onChange={({ detail }) => onChange?.(typedQuantity(detail.value))}
      />
      {button('+', '增加', 1)}
    </View>
  );
}

/**
 * The values are keys of the style sheet below, and "as const" keeps them as literals, so that the
 * lookups in styles are type-checked. Both looks need the same five names.
 */
const NORMAL = { row: 'row', touchArea: 'touchArea', button: 'button', sign: 'signSize', input: 'inputSize' } as const;
const SMALL = {
  row: 'smallRow',
  touchArea: 'smallTouchArea',
  button: 'smallButton',
  sign: 'smallSignSize',
  input: 'smallInputSize',
} as const;

/**
 * The small entries for the row are laid over the common one and change only its gap. The 24 and
 * 20 given to widenTouch equal the button sizes of the two looks.
 */
const useStyles = widgetStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  smallRow: { gap: pm(3) },
  touchArea: widenTouch(pm, 24),
  smallTouchArea: widenTouch(pm, 20),
  box: { backgroundColor: 'rgb(242, 243, 245)', alignItems: 'center', justifyContent: 'center' },
  button: { width: pm(24), height: pm(24) },
  smallButton: { width: pm(20), height: pm(20) },
  sign: { color: 'rgb(67, 67, 67)' },
  signSize: { fontSize: pm(14), lineHeight: pm(20) },
  smallSignSize: { fontSize: pm(12), lineHeight: pm(17) },
  input: { textAlign: 'center', padding: 0 },
  inputSize: { width: pm(36), height: pm(24), fontSize: pm(13) },
  smallInputSize: { width: pm(24), height: pm(20), fontSize: pm(11) },
}));
