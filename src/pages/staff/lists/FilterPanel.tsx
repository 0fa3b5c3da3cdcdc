/*
 * Draws the filters of a staff list, one control for each filter row of the kind. A control reads
 * its value from `state.filters` and sends its change as an event that names the same key and
 * `refresh`, so the panel keeps no state of its own. Hiding the panel changes only `showPopup`,
 * and the chosen filters stay in force.
 */
import { StyleSheet, View } from 'react-native';
import { colors, gap, makeStyles } from '../../../runtime/looks';
import { ZorbelcScrollView, ZorbelcView } from '../../../runtime/views';
import { choicesOf } from '../../common/behaviours';
import { remoteSourceOf } from '../remoteSourceOf';
import { RemotePicker } from '../widgets/RemotePicker';
import { ChoiceTags, TriStateTags } from '../widgets/Tags';
import type { AdminListProps } from './adminList.store';
import type { FilterRow, ListKind } from './listKind';

/**
 * The last two digits are the opacity: 0x50 is 80 of 255, so the black covers about 31%.
 */
const MASK = '#00000050';

type Props = AdminListProps & { kind: ListKind };

function Filter({ row, kind, state, on, t, pm }: Props & { row: FilterRow }) {
  const styles = stylesFor(pm);
  // `is_onsale` gives `data__is_onsale`. A field that already has a suffix keeps it:
  // `department_uuids__inone` gives `data__department_uuids__inone`.
  const key = `data__${row.field}`;
  // The value is undefined until the filter is first set, since the state starts with the kind's
  // ranges alone.
  const filter = {
    label: t(row.label),
    value: state.filters[key],
    labelTextStyle: styles.label,
    valueStyle: styles.value,
    onChange: on(`Filter:input:refresh:filters.${key}`),
  };
  // The cases cover the widgets of `FilterRow`. A new widget needs a case here, or its row returns
  // no element.
  switch (row.widget) {
    case 'triState':
      return <TriStateTags {...filter} />;
    case 'choice':
      // `pappConfig` starts as an empty object and is loaded beside the list, so the choices may
      // arrive after the panel is drawn.
      return <ChoiceTags {...filter} choices={choicesOf(state.pappConfig, kind.table, row.field)} />;
    case 'remote':
      return (
        <RemotePicker
          {...filter}
          {...remoteSourceOf(row.table)}
          pickerStyle={styles.picker}
          valueInputStyle={styles.picked}
        />
      );
  }
}

/** Lies over the list. Only the mask closes it, so a long panel scrolls and leaves a strip of the mask. */
export function FilterPanel(props: Props) {
  const { kind, on, t, pm } = props;
  const styles = stylesFor(pm);
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={styles.panel}>
        <ZorbelcScrollView contentContainerStyle={styles.rows}>
          {kind.filterRows.map((row) => (
            <Filter key={row.field} {...props} row={row} />
          ))}
        </ZorbelcScrollView>
      </View>
      <ZorbelcView
        accessibilityLabel={t('收起筛选')}
        viewStyle={styles.mask}
        hoverStyle={null}
        onClick={on('View21:onClick:handleHidePopup:')}
      />
    </View>
  );
}

/**
 * The panel may shrink and the mask may grow, but not below 70. In an area 600 high, 400 of rows
 * leave 200 to the mask, while 900 of rows are cut to 530 and scroll.
 */
const stylesFor = makeStyles((pm) => ({
  panel: { flexShrink: 1, backgroundColor: colors.white },
  mask: { flexGrow: 1, minHeight: pm(70), backgroundColor: MASK },
  rows: { padding: pm(gap.md) },
  label: { paddingVertical: pm(4), fontWeight: '500', lineHeight: pm(24), color: colors.text },
  value: { minHeight: pm(32) },
  picker: { minHeight: pm(32), borderBottomWidth: pm(0.5), borderBottomColor: colors.divider },
  picked: { lineHeight: pm(24) },
}));
