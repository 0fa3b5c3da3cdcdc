/*
 * Opens a sheet of wheels over the page when its children are touched. The sheet keeps a draft
 * that the wheels change, and the host gets a value only on confirming. What a draft is, which
 * rows it shows and what it results in is left to the chosen entry of `pickerModes`, so the sheet
 * itself is the same for the index, list, date and time pickers.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SOURCE_LANG } from '../../net/language';
import { useCtrans } from '../../net/translations';
import { useInsets } from '../insets';
import { colors, useAccent } from '../looks';
import type { Dataset, DatasetEvent } from './dataset';
import { pickerModes, type PickerSource } from './pickerModes';
import { PickerWheel, ROW_HEIGHT, WHEEL_HEIGHT } from './PickerWheel';
import { ZorbelcModal } from './ZorbelcModal';
import { ZorbelcText } from './ZorbelcText';
import { ZorbelcView } from './ZorbelcView';

/** What each way to pick answers. */
interface Picked {
  selector: number;
  multiSelector: number[];
  date: string;
  time: string;
}

export interface ZorbelcPickerProps<Mode extends keyof Picked = keyof Picked> extends PickerSource {
  mode?: Mode;
  disabled?: boolean;
  dataset?: Dataset;
  style?: StyleProp<ViewStyle>;
  /** The index, the list of indices, the date YYYY-MM-DD or the time HH:MM that the user took. */
  onChange?: (event: DatasetEvent & { detail: { value: Picked[Mode] } }) => void;
  /** A column of a "multiSelector" has turned; what the host passes next is shown at once. */
  onColumnChange?: (event: DatasetEvent & { detail: { column: number; value: number } }) => void;
  onOpen?: () => void;
  /** The user left without taking anything. */
  onCancel?: () => void;
  /** What opens the picker when it is touched. */
  children?: ReactNode;
}

export function ZorbelcPicker<Mode extends keyof Picked = 'selector'>(props: ZorbelcPickerProps<Mode>) {
  const { disabled, style, children } = props;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    setIsOpen(true);
    props.onOpen?.();
  };
  // Serves the sheet's cancel button as well as the modal's own request to close, so both tell the
  // host.
  const cancel = () => {
    setIsOpen(false);
    props.onCancel?.();
  };
  // The sheet exists only while open, so each opening starts from the host's value and not from an
  // abandoned draft. Its `onCancel` follows the spread props because it has to replace the host's,
  // which wouldn't close the sheet.
  return (
    <>
      <ZorbelcView style={style} disabled={disabled} onClick={open}>
        {children}
      </ZorbelcView>
      <ZorbelcModal value={isOpen} onValueChange={cancel}>
        {isOpen && <Sheet {...props} onCancel={cancel} onClose={() => setIsOpen(false)} />}
      </ZorbelcModal>
    </>
  );
}

function Sheet<Mode extends keyof Picked>(props: ZorbelcPickerProps<Mode> & { onClose: () => void }) {
  const { mode: modeName = 'selector', value, dataset = {}, onChange, onColumnChange, onCancel, onClose } = props;
  // The types can't tie the mode's name to its draft, so the modes are all handled as if they were
  // the selector. The result is cast back in `take`.
  const mode = pickerModes[modeName] as (typeof pickerModes)['selector'];
  const { t, lang } = useCtrans();
  const accent = useAccent();
  const { bottom } = useInsets();
  const [draft, setDraft] = useState(() => mode.draftOf(props));
  const [givenValue, setGivenValue] = useState(value);
  // Compared as text because a host may pass a new array with the same content on each drawing:
  // [0, 1] is "0,1" both times and the draft survives. Compared by identity, it would be thrown
  // away, and such an array would look changed whenever the host draws.
  if (String(value) !== String(givenValue)) {
    setGivenValue(value);
    setDraft(mode.draftOf(props));
  }
  // Derived anew on each drawing, so rows the host exchanges while the sheet is open appear
  // without a change of the draft.
  const { columns, picked } = mode.wheelsOf(draft, props);
  const currentTarget = { dataset };

  function turn(column: number, row: number) {
    // Builds on the newest draft, so that two columns turned in quick succession don't overwrite
    // one another.
    setDraft((known) => mode.turn(known, column, row, props));
    if (modeName === 'multiSelector') onColumnChange?.({ detail: { column, value: row }, currentTarget });
  }
  // Closes through `onClose` and not `cancel`, since a confirmed pick must not be told as
  // cancelled. A mode without a result, as with an empty range, closes the sheet without
  // `onChange`.
  function take() {
    const result = mode.resultOf(draft, props);
    onClose();
    if (result !== undefined) onChange?.({ detail: { value: result as Picked[Mode] }, currentTarget });
  }
  // The unit is joined to the rows in the source language alone; elsewhere they stand bare. The
  // bar for the middle comes before the wheels, so it is drawn beneath them.
  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]}>
      <View style={styles.buttons}>
        <ZorbelcView style={styles.button} onClick={onCancel}>
          <ZorbelcText style={styles.cancel}>{t('取消')}</ZorbelcText>
        </ZorbelcView>
        <ZorbelcView style={styles.button} onClick={take}>
          <ZorbelcText style={[styles.take, { color: accent }]}>{t('确定')}</ZorbelcText>
        </ZorbelcView>
      </View>
      <View style={styles.wheels}>
        <View pointerEvents="none" style={styles.middle} />
        {columns.map(({ name, rows, unit = '' }, column) => (
          <PickerWheel
            key={column}
            name={t(name)}
            rows={lang === SOURCE_LANG ? rows.map((row) => row + unit) : rows}
            picked={picked[column]}
            onTurn={(row) => turn(column, row)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The bar begins two rows down and is one row high, which puts it behind the third visible row.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.white, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.divider,
  },
  button: { paddingHorizontal: 18, height: 48, justifyContent: 'center' },
  cancel: { fontSize: 15, color: colors.textSecondary },
  take: { fontSize: 15, fontWeight: 'bold' },
  // Also while the host still waits for what the wheels are to show.
  wheels: { flexDirection: 'row', height: WHEEL_HEIGHT, paddingHorizontal: 12, marginVertical: 8 },
  middle: {
    position: 'absolute',
    left: 12,
    right: 12,
    top: 2 * ROW_HEIGHT,
    height: ROW_HEIGHT,
    borderRadius: 8,
    backgroundColor: colors.page,
  },
});
