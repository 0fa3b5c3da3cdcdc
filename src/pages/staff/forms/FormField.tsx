/*
 * Turns the description of a form row into the widget that edits it. The row's `widget` picks the
 * case, the value is read from `formData` under the row's field name, and a change goes out
 * through `on`. Shared props are gathered first in `field`, then in `typed` or `picked`, so a case
 * adds only what is its own.
 */
import { colors, gap, makeStyles } from '../../../runtime/looks';
import { ChoiceSelect } from '../../../widgets/ChoiceSelect';
import { DateTimeField } from '../../../widgets/DateTimeField';
import { InputField, NumberField } from '../../../widgets/InputField';
import { RemoteSelect } from '../../../widgets/RemoteSelect';
import { SwitchField } from '../../../widgets/SwitchField';
import { choicesOf } from '../../common/behaviours';
import { remoteSourceOf } from '../remoteSourceOf';
import { RemoteMultiSelect } from '../widgets/RemoteMultiSelect';
import type { AdminFormProps } from './adminForm.store';
import type { FormKind, FormRow } from './formKind';

const LINE_GREY = '#e5e5e5';

/** One row of a form: it shows its field of `formData` and writes into it. */
export function FormField({ row, kind, state, on, t, pm }: AdminFormProps & { kind: FormKind; row: FormRow }) {
  const styles = stylesFor(pm);
  // Undefined while `formData` is null, that is until the record is loaded.
  const value = state.formData?.[row.field];
  // For the field `price`, a change is sent as `Field:input::formData.price`.
  const field = {
    mode: state.mode,
    label: t(row.label),
    containerStyle: styles.row,
    labelStyle: styles.label,
    valueStyle: styles.value,
    onChange: on(`Field:input::formData.${row.field}`),
  };
  // The casts here and in `picked` convert nothing at run time, so a row must name a widget that
  // fits its field's type.
  const typed = {
    ...field,
    value: value as string | number | null,
    placeholder: t('请输入'),
    placeholderTextColor: colors.textMuted,
  };
  const picked = { ...field, value: value as string | null, placeholder: t('请选择') };

  // There is no default, so a new kind of widget needs a case here.
  switch (row.widget) {
    case 'text':
      return <InputField {...typed} />;
    case 'number':
      return <NumberField {...typed} />;
    // The label takes the free width here, not the value, hence the reset `valueStyle`.
    case 'switch':
      return (
        <SwitchField
          {...field}
          labelStyle={styles.switchLabel}
          valueStyle={null}
          value={value}
          bgColor={colors.disabled}
          activeBgColor={colors.skyBlue}
        />
      );
    case 'dateTime':
      return <DateTimeField {...picked} start="1970-01-01" end="2030-01-01" gapWidth={10} />;
    // Choices depend on table and field, and their names are translated here. Until the
    // configuration is loaded, `choicesOf` is given an empty object.
    case 'choice':
      return (
        <ChoiceSelect
          {...picked}
          choices={choicesOf(state.pappConfig, kind.table, row.field).map(({ key, name }) => ({ key, name: t(name) }))}
        />
      );
    case 'remote':
      return <RemoteSelect {...picked} {...remoteSourceOf(row.table)} />;
    // `value` is passed again just for its array type, and has to follow the spread to win.
    case 'remoteMulti':
      return <RemoteMultiSelect {...picked} {...remoteSourceOf(row.table)} value={value as string[] | null} />;
  }
}

const stylesFor = makeStyles((pm) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.sm),
    paddingHorizontal: pm(gap.md),
    borderBottomWidth: pm(0.5),
    borderBottomColor: LINE_GREY,
  },
  label: { width: pm(80), paddingVertical: pm(gap.xs) },
  // The longest labels are those of switches, which have room to spare.
  switchLabel: { flex: 1 },
  value: { flex: 1 },
}));
