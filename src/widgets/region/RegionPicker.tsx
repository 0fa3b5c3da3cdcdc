/*
 * Shows a form row that opens a three-column picker and reports the chosen region. The component
 * keeps two states: region, the last one taken, and wheels, the tree with the row picked in each
 * column. Wheels stay null until a tree has come from the prop, from what is already loaded or
 * from a request. Turning a column changes only the wheels; confirming turns their rows into a
 * region value, stores it and passes it to onChange.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useEffect, useEffectEvent, useState } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '../../runtime/looks';
import { ZorbelcPicker, ZorbelcText } from '../../runtime/views';
import type { WidgetEvents } from '../base/widgetEvents';
import { widgetStyles } from '../base/widgetStyles';
import { FieldRow, type FieldRowProps } from '../FieldRow';
import { getAreaTree, loadAreaTree, type Area } from './areaTree';
import { columnsOf, findAreas, placesOf, QREGION_BASE, toRegionValue, type RegionValue } from './regionValue';

interface RegionPickerProps extends FieldRowProps, WidgetEvents<RegionValue> {
  /** Read when the picker is first shown; later only whether there is one. */
  value?: RegionValue | Record<string, never> | '' | null;
  /**
   * Shown as long as value is empty, even after a pick, until the parent passes the picked region
   * back.
   */
  placeholder?: string;
  placeholderTextColor?: string;
  valueInputStyle?: StyleProp<TextStyle>;
  /** Spares the picker its own request. */
  adcodeTree?: Area[] | null;
}

/**
 * Undefined, null, an empty text and an object without fields all count as no region.
 */
const hasRegion = (value: RegionPickerProps['value']): value is RegionValue =>
  Boolean(value) && Object.keys(value as object).length > 0;

/** The columns' tree and the picked row of each; nothing can be picked until the value has been found in the tree. */
interface Wheels {
  tree: Area[];
  /**
   * One row number for each column, province first; a row refers to the list under the rows before
   * it.
   */
  picked: number[];
}

/** A district that was renamed since is no longer in the tree; its picker opens where a new one does. */
function standOn(region: RegionValue, tree: Area[]): Wheels | null {
  // Null is left only if the start region is not in the tree either, and then the picker has no
  // columns.
  const areas = findAreas(tree, region) ?? findAreas(tree, QREGION_BASE());
  return areas && { tree, picked: placesOf(tree, areas) };
}

/** A labelled choice of province, city and district. */
export function RegionPicker(props: RegionPickerProps) {
  const { value, placeholder, placeholderTextColor, valueInputStyle, adcodeTree, onChange } = props;
  const { styles, pm } = useStyles();
  const [region, setRegion] = useState(() => (hasRegion(value) ? value : QREGION_BASE()));
  // With a tree at hand the columns are there from the first render, and load has nothing to do.
  const [wheels, setWheels] = useState(() => {
    const tree = adcodeTree ?? getAreaTree();
    return tree ? standOn(region, tree) : null;
  });

  // Places the wheels on the last region taken, so it serves both a tree that has just arrived and
  // a cancelled choice.
  const stand = (tree: Area[]) => setWheels(standOn(region, tree));
  const load = () => {
    // A failed request leaves wheels null, so the next opening gets past this check and tries
    // again.
    if (wheels || adcodeTree) return;
    loadAreaTree().then(stand, (error) => console.warn('loadAreaTree:error', error));
  };
  // Lets the effect run once after mounting and still call the load of the current render without
  // naming it as a dependency.
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  // Columns before the turned one keep their rows, and those after it go to 0, since their lists
  // change with it. From [1, 0, 1], turning column 1 to row 1 gives [1, 1, 0].
  const turn = (column: number, row: number) =>
    setWheels(
      (known) =>
        known && {
          ...known,
          picked: known.picked.map((place, index) => (index < column ? place : index === column ? row : 0)),
        },
    );
  const take = (rows: number[]) => {
    const areas = wheels ? columnsOf(wheels.tree, rows).map((column, index) => column[rows[index]]) : [];
    // A city without districts has an empty last column, whose row yields undefined. Such a choice
    // is dropped without a word to onChange, and so is one made before the tree is there.
    if (areas.length === 0 || areas.includes(undefined as never)) return;
    const picked = toRegionValue(areas);
    setRegion(picked);
    onChange?.(picked);
  };

  // The text comes from the region state, but only value decides whether it is shown. Cancelling
  // sets the columns back, because turning them had already changed the wheels.
  return (
    <ZorbelcPicker
      mode="multiSelector"
      range={wheels ? columnsOf(wheels.tree, wheels.picked) : []}
      rangeKey="name"
      value={wheels?.picked}
      onColumnChange={({ detail }) => turn(detail.column, detail.value)}
      onChange={({ detail }) => take(detail.value)}
      // It may have failed before.
      onOpen={load}
      onCancel={() => wheels && stand(wheels.tree)}
    >
      <FieldRow {...props}>
        <View style={styles.value}>
          <ZorbelcText
            style={[
              styles.text,
              !hasRegion(value) && { color: placeholderTextColor || colors.textMuted },
              valueInputStyle,
            ]}
          >
            {hasRegion(value) ? region.summary : placeholder}
          </ZorbelcText>
          <ChevronRight size={pm(14)} color={colors.disabled} />
        </View>
      </FieldRow>
    </ZorbelcPicker>
  );
}

/**
 * The text takes the free width of the row, which keeps the chevron at its end.
 */
const useStyles = widgetStyles((pm) => ({
  value: { flexDirection: 'row', alignItems: 'center', gap: pm(4) },
  text: { flex: 1, fontSize: pm(12), color: colors.text },
}));
