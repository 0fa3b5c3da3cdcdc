/*
 * Puts a single-choice picker into a form row. It keeps no state: a choice goes out through
 * onChange, and the row shows it only once the owner has passed in a new picker.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { colors, font, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcPicker, ZorbelcText } from '../../runtime/views';
import { FormRow } from './FormRow';

/**
 * The index and the label must belong to the same entry of pickerRange. The label is shown as it
 * stands and is not looked up by the index.
 */
export interface PickerState<Value extends string = string> {
  pickerRange: { value: Value; label: string }[];
  pickerIndex: number;
  pickerLabel: string;
}

export interface Picked {
  /**
   * A position in pickerRange, not the entry's own value: 0 means the first entry.
   */
  detail: { value: number };
}

interface PickerRowProps {
  caption: string;
  picker: PickerState;
  onChange: (event: Picked) => void;
}

export function PickerRow({ caption, picker, onChange }: PickerRowProps) {
  const { pm, t } = usePage();
  return (
    <FormRow caption={caption}>
      <ZorbelcPicker
        mode="selector"
        range={picker.pickerRange.map(({ label }) => t(label))}
        value={picker.pickerIndex}
        style={stylesFor(pm).picker}
        onChange={onChange}
      >
        <ZorbelcText style={font.bodyBold(pm)}>{t(picker.pickerLabel)}</ZorbelcText>
        <ChevronRight size={pm(15)} color={colors.textMuted} />
      </ZorbelcPicker>
    </FormRow>
  );
}

const stylesFor = makeStyles((pm) => ({
  picker: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minHeight: pm(38) },
}));
