/*
 * Provides the parts of a form page: a captioned row, a picker row built on it, a text box and a
 * bar with the submit button. None of them keeps state. Values come in as props and changes go out
 * through callbacks, so a new value shows only after the owner has passed it back in.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius, redGradient } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { NativeTextarea, ZorbelcPicker, ZorbelcText, type InputEvent } from '../../runtime/views';
import { BottomBar, Button } from '../common/views';

/**
 * pickerIndex and pickerLabel describe the same entry and have to change together, since the label
 * is displayed without looking at the index.
 */
export interface PickerState<Value extends string = string> {
  pickerRange: { value: Value; label: string }[];
  pickerIndex: number;
  pickerLabel: string;
}

/**
 * Carries the position of the chosen entry. With a range of a, b and c, a value of 1 means b, and
 * the owner finds it as pickerRange[1].
 */
export interface Picked {
  detail: { value: number };
}

export function FormRow({ caption, children }: { caption: string; children: ReactNode }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.row}>
      <ZorbelcText style={font.body(pm, colors.textSecondary)}>{t(caption)}</ZorbelcText>
      <View style={styles.value}>{children}</View>
    </View>
  );
}

export function PickerRow({
  caption,
  picker,
  onChange,
}: {
  caption: string;
  picker: PickerState;
  onChange: (event: Picked) => void;
}) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Keeps the order and length of pickerRange, so the index that the picker reports fits both
  // lists.
  const labels = picker.pickerRange.map(({ label }) => t(label));
  return (
    <FormRow caption={caption}>
      <ZorbelcPicker
        mode="selector"
        range={labels}
        value={picker.pickerIndex}
        style={styles.picker}
        onChange={onChange}
      >
        <ZorbelcText style={font.bodyBold(pm)}>{t(picker.pickerLabel)}</ZorbelcText>
        <ChevronRight size={pm(15)} color={colors.textMuted} />
      </ZorbelcPicker>
    </FormRow>
  );
}

/**
 * The placeholder is passed on as given, so the caller has to translate it. Rows and style follow
 * the spread and can't be changed from outside.
 */
export function TextBox(props: { value: string; placeholder: string; onChange: (event: InputEvent) => void }) {
  return <NativeTextarea {...props} rows={3} style={stylesFor(usePage().pm).box} />;
}

/**
 * Just reports the tap; checking the form is up to whoever passes onClick.
 */
export const SubmitBar = ({ onClick }: { onClick: () => void }) => (
  <BottomBar>
    <Button caption="提交" color={redGradient} height={36} onClick={onClick} />
  </BottomBar>
);

/**
 * One set of styles serves all the parts. It may stand below them because they call it only when
 * they render.
 */
const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.lg) },
  value: { flex: 1 },
  picker: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minHeight: pm(38) },
  box: {
    minHeight: pm(76),
    marginTop: pm(gap.sm),
    padding: pm(gap.md),
    borderRadius: pm(radius.small),
    fontSize: pm(12),
    backgroundColor: colors.pageLight,
  },
}));
