/*
 * Draws the two rows of controls above a staff list: one to search and create, one to sort and to
 * open the filters. What they show comes from the store's state, and input leaves through `on` as
 * events that name an action, a path in the state, or both. The search box works on the same
 * `filters` record as the filter panel, so a search and the panel's filters apply together.
 */
import Funnel from 'lucide-react-native/icons/funnel';
import Plus from 'lucide-react-native/icons/plus';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { ZorbelcInput, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { SortToggle } from '../../../widgets/SortToggle';
import { FieldPicker } from '../widgets/FieldPicker';
import { DEFAULT_ORDER, type AdminListProps } from './adminList.store';

/**
 * `control` goes into the event name and serves as the key. Both toggles get the whole `orderBy`
 * and report to that one path, so they act on a shared order and not on one each.
 */
const sorts = [
  { control: 'VykappCloud3', field: 'id', label: '创建时间' },
  { control: 'VykappCloud4', field: 'last_modified', label: '修改时间' },
] as const;

/**
 * The box shows the filter under the chosen key: with `data__vin__icontains` chosen, it shows that
 * entry, or an empty text if there is none. Choosing another field changes only `searchName` and
 * names no action, so nothing reloads, and the text under the former field remains a condition.
 * `String` is there because the type of a filter also allows booleans and pairs.
 */
function SearchBar({ state, on, t, pm }: AdminListProps) {
  const styles = stylesFor(pm);
  return (
    <View style={styles.row}>
      <FieldPicker range={state.searchRange} value={state.searchName} onChange={on('VykappCloud1:input::searchName')} />
      <ZorbelcInput
        type="text"
        value={String(state.filters[state.searchName] ?? '')}
        placeholder={t('搜索名称')}
        placeholderTextColor={colors.textMuted}
        style={styles.searchBox}
        onChange={on('NativeInput1:onChange:handleSearchChange:')}
      />
      <ZorbelcView viewStyle={styles.control} onClick={on('NativeButton1:onClick:clickCreate:')}>
        <Plus size={pm(16)} color={colors.textSecondary} strokeWidth={1.5} />
        <ZorbelcText style={styles.caption}>{t('新增')}</ZorbelcText>
      </ZorbelcView>
    </View>
  );
}

function Toolbar({ state, on, t, pm }: AdminListProps) {
  const styles = stylesFor(pm);
  // Arrays are equal by identity only, so the contents are compared, joined as "-id,uuid". The
  // same keys in another sequence count as another order.
  const isDefaultOrder = state.orderBy.join() === DEFAULT_ORDER.join();
  return (
    <View style={styles.row}>
      <ZorbelcView
        accessibilityRole="radio"
        aria-checked={isDefaultOrder}
        viewStyle={styles.control}
        onClick={on('VykappCloud2:click:resetOrderBy:')}
      >
        <ZorbelcText style={[styles.caption, isDefaultOrder && styles.lit]}>{t('综合排序')}</ZorbelcText>
      </ZorbelcView>
      {sorts.map(({ control, field, label }) => (
        <SortToggle
          key={control}
          field={field}
          label={t(label)}
          value={state.orderBy}
          color={colors.blue}
          textStyle={styles.caption}
          onChange={on(`${control}:input:refresh:orderBy`)}
        />
      ))}
      <ZorbelcView
        aria-expanded={state.showPopup}
        viewStyle={styles.control}
        onClick={on('View10:onClick:handleShowPopup:')}
      >
        <ZorbelcText style={styles.caption}>{t('筛选')}</ZorbelcText>
        <Funnel size={pm(13)} color={colors.textSecondary} strokeWidth={1.7} />
      </ZorbelcView>
    </View>
  );
}

/** The band above the list. It stays usable while the filter panel is open. */
export const ListControls = (props: AdminListProps) => (
  <View style={stylesFor(props.pm).band}>
    <SearchBar {...props} />
    <Toolbar {...props} />
  </View>
);

/**
 * Two rows of 32 take 64 of the band's 65, and the rest leaves room for the border of 0.5. A
 * taller row needs a taller band. `minWidth: 0` lets the search box shrink in a narrow row, where
 * it could otherwise push the create button out on the web.
 */
const stylesFor = makeStyles((pm) => ({
  band: {
    height: pm(65),
    paddingHorizontal: pm(gap.md),
    borderBottomWidth: pm(0.5),
    borderBottomColor: colors.divider,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(gap.sm), height: pm(32) },
  searchBox: {
    flex: 1,
    minWidth: 0,
    height: pm(28),
    paddingHorizontal: pm(gap.lg),
    borderRadius: pm(40),
    backgroundColor: colors.pageGrey,
    fontSize: pm(11),
  },
  control: { flexDirection: 'row', alignItems: 'center', gap: pm(2), height: pm(32) },
  caption: font.caption(pm, colors.textSecondary),
  lit: { color: colors.blue },
}));
