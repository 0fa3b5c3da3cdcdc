/*
 * Lets the user tick several records of a backend list in a modal sheet. The entries come from a
 * shared hook, while the chosen keys belong to the parent: a tap computes a new array, hands it to
 * onChange, and the ticks follow when that array comes back as `value`. Only the sheet's open
 * state lives here. In input mode the field opens the sheet; in preview mode the names are only
 * displayed.
 */
import Square from 'lucide-react-native/icons/square';
import { useState } from 'react';
import { View } from 'react-native';
import { Path } from 'react-native-svg';
import { colors, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcModal, ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { useRemoteEntries, type RemoteSource } from '../../../widgets/base/useRemoteEntries';
import { FieldPreview, FieldRow } from '../../../widgets/FieldRow';
import { PickerText } from '../../../widgets/PickerText';
import { SafeAreaSpacer } from '../../../widgets/SafeAreaSpacer';
import type { SelectFieldProps } from '../../../widgets/SelectField';

interface RemoteMultiSelectProps extends SelectFieldProps, RemoteSource {
  /** In the order in which they were chosen. One that the list lacks is not named, and stays. */
  value?: string[] | null;
  /**
   * Gets the whole new selection, not just the key that was tapped.
   */
  onChange: (value: string[]) => void;
}

/**
 * The tick is a child of the square icon and so is drawn in the icon's own coordinates; it scales
 * with `size` and needs no placing of its own.
 */
function CheckRow({ name, isChosen, onClick }: { name: string; isChosen: boolean; onClick: () => void }) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <ZorbelcView accessibilityRole="checkbox" aria-checked={isChosen} viewStyle={styles.row} onClick={onClick}>
      <Square size={pm(17)} color={colors.blue} fill={isChosen ? colors.blue : 'none'} strokeWidth={1.5}>
        {isChosen && <Path d="m7.5 12.5 3 3 6-6.5" fill="none" stroke={colors.white} strokeWidth={2} />}
      </Square>
      <ZorbelcText numberOfLines={1} style={styles.name}>
        {name}
      </ZorbelcText>
    </ZorbelcView>
  );
}

/** Any number of records of a backend list, ticked in a sheet; each tap counts at once. The designer's `Zorbelc182590`. */
export function RemoteMultiSelect(props: RemoteMultiSelectProps) {
  const { mode, placeholder, previewPlaceholder, valueInputStyle, onChange } = props;
  const styles = stylesFor(usePage().pm);
  const { entries: innerChoices, retryIfFailed } = useRemoteEntries(props);
  const [showModal, setShowModal] = useState(false);

  // Null and undefined both count as nothing chosen.
  const chosen = props.value ?? [];
  // Names follow the order of the list, not that of the choice, and a key held twice is named
  // once. With no match the result is an empty string, which is why the preview falls back with
  // `||` and not `??`.
  const names = innerChoices
    ?.filter(({ value }) => chosen.includes(value))
    .map(({ label }) => label)
    .join(', ');
  // Dropping a key removes all its copies; adding puts it at the end. From ['a', 'b'], a tap on a
  // gives ['b'], and another gives ['b', 'a']. Both ways build a new array, so the parent's own is
  // never changed in place.
  const handleClickChoice = (key: string) =>
    onChange(chosen.includes(key) ? chosen.filter((other) => other !== key) : [...chosen, key]);
  // Opening the sheet is the moment to retry a failed load. The sheet doesn't wait for it, so it
  // can stand empty until the entries arrive.
  const handleShow = () => {
    retryIfFailed();
    setShowModal(true);
  };

  return (
    <FieldRow {...props}>
      {mode === 'input' && (
        <ZorbelcView onClick={handleShow}>
          <PickerText text={names} numberOfLines={1} {...{ placeholder, valueInputStyle }} />
        </ZorbelcView>
      )}
      {mode === 'preview' && <FieldPreview text={names || previewPlaceholder} style={props.previewTextStyle} />}
      <ZorbelcModal value={showModal} appendKeyboardHeight onValueChange={setShowModal}>
        <View style={styles.sheet}>
          <ZorbelcScrollView style={styles.list}>
            {innerChoices?.map(({ label, value }) => (
              <CheckRow
                key={value}
                name={label}
                isChosen={chosen.includes(value)}
                onClick={() => handleClickChoice(value)}
              />
            ))}
          </ZorbelcScrollView>
          <SafeAreaSpacer backgroundColor={colors.white} />
        </View>
      </ZorbelcModal>
    </FieldRow>
  );
}

/**
 * The list has a fixed height, so the sheet keeps its size however many entries there are.
 */
const stylesFor = makeStyles((pm) => ({
  sheet: {
    alignItems: 'center',
    paddingTop: pm(gap.sm),
    borderTopLeftRadius: pm(radius.card),
    borderTopRightRadius: pm(radius.card),
    backgroundColor: colors.white,
  },
  list: { width: pm(300), height: pm(200) },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), padding: pm(gap.xs) },
  name: { maxWidth: pm(250), fontSize: pm(12), lineHeight: pm(24), color: colors.text },
}));
