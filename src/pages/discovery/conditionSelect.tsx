/*
 * Draws the condition page as two columns over one tree: categories as tabs on the left, panels of
 * option chips on the right. A tapped category makes the store set a new scroll position, which
 * the right column follows; a tapped chip sends its code, value and id, and comes back ticked
 * through the tree. The components keep no state of their own. What is special about single
 * categories, such as icons, headings and control ids, is looked up in tables by category id, and
 * an id that is in none of them gets plain text chips under its own name.
 */
import Armchair from 'lucide-react-native/icons/armchair';
import Car from 'lucide-react-native/icons/car';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius, rowTile, tileRow, type Icon } from '../../runtime/looks';
import { ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { BottomBar, Button, Page, Unanswered } from '../common/views';
import type { ConditionCategory, ConditionOption } from '../common/cars/searchForm';
import { conditionSelectStore, type ConditionSelectProps } from './conditionSelect.store';

/**
 * The store's props and the styles together. The components here all take the full set, so a
 * parent can pass its props on whole.
 */
type Props = ConditionSelectProps & Styled<typeof createStyles>;

/** Categories that the page knows by their id, and what is special about each. */
const BRANDS = 1001;
/**
 * Chips of this category show a swatch in the option's own colour.
 */
const COLORS = 4002;
/**
 * A category listed here gets the larger chips, with the picture above the text.
 */
const icons: Record<number, Icon | undefined> = { 1005: Car, 1006: Armchair };
/**
 * These replace the name from the tree and bring their unit along, so nothing is added to them.
 */
const headings: Record<number, string | undefined> = { 1004: '月供 (元)', 2001: '车龄 (年)', 2002: '里程 (万公里)' };
/**
 * These keep the name from the tree and get the unit "(万)" after it.
 */
const countedInTenThousands = [1002, 1003];

/** Each kind of chip has a control of its own, ticked and unticked. */
const controlIds: Record<number, [ticked: string, unticked: string] | undefined> = {
  1005: ['View361', 'View354'],
  1006: ['View362', 'View355'],
  [COLORS]: ['View363', 'View356'],
};
/**
 * Ticked first, then unticked, as in the table above; used for categories that have no entry
 * there.
 */
const textControlIds = ['View110', 'View360'];

/**
 * The right column is 220 wide and a panel pads 7 on each side, which leaves 206. That is exactly
 * three text chips with gaps of 4 (3 × 66 + 2 × 4) or two icon chips (2 × 101 + 4), so a wider
 * chip, gap or padding would break the rows.
 */
const createStyles = makeStyles((pm) => ({
  columns: { flexDirection: 'row' },
  left: { width: pm(100), flexGrow: 0, flexShrink: 0, backgroundColor: colors.pageGrey },
  right: { width: pm(220), flexGrow: 0, flexShrink: 0, backgroundColor: colors.page },
  group: {
    ...font.tiny(pm, colors.textMuted),
    paddingHorizontal: pm(gap.lg),
    paddingTop: pm(14),
    paddingBottom: pm(6),
  },
  category: { height: pm(40), paddingHorizontal: pm(gap.lg), justifyContent: 'center' },
  activeCategory: { backgroundColor: colors.white },
  categoryName: { ...font.bodyBold(pm, colors.textStrong), lineHeight: pm(17) },
  // The tree tells how far down each category begins, so every height here counts: 36 for a heading, 38 for a line of
  // chips, 60 for one with icons, 10 between the panels.
  panel: { marginBottom: pm(gap.md), paddingHorizontal: pm(7), backgroundColor: colors.white },
  heading: { ...font.body(pm), height: pm(36), paddingTop: pm(gap.md) },
  brands: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(gap.xs),
    height: pm(36),
    marginBottom: pm(gap.sm),
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: pm(6),
  },
  brandsText: font.small(pm, colors.accent),
  chips: tileRow(pm(4)),
  chip: {
    ...rowTile,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(4),
    width: pm(66),
    height: pm(30),
    marginBottom: pm(gap.sm),
    borderWidth: 1,
    borderColor: '#e3e5e9',
    borderRadius: pm(radius.small),
  },
  iconChip: { flexDirection: 'column', gap: pm(2), width: pm(101), height: pm(52) },
  ticked: { backgroundColor: `${colors.accent}40`, borderColor: '#ffb78c' },
  chipText: { ...font.tiny(pm, colors.textStrong), lineHeight: pm(13), textAlign: 'center' },
  swatch: { width: pm(12), height: pm(12), borderRadius: pm(6), borderWidth: 1, borderColor: colors.border },
  end: { height: pm(30) },
}));

/**
 * The tree supplies the scroll target of each category as "top", which goes to the store with the
 * id. The control id tells whether the tapped tab was the active one.
 */
function Categories({ state, styles, on, t }: Props) {
  return (
    <View accessibilityRole="tablist" style={styles.left}>
      <ZorbelcScrollView showScrollbar={false}>
        {state.condition?.map((group) => (
          <View key={group.id}>
            <ZorbelcText style={styles.group} numberOfLines={1}>
              {t(group.name)}
            </ZorbelcText>
            {group.item?.map(({ id, name, top, check }) => (
              <ZorbelcView
                key={id}
                viewStyle={[styles.category, check && styles.activeCategory]}
                accessibilityRole="tab"
                aria-selected={Boolean(check)}
                onClick={on(`${check ? 'View75' : 'View359'}:onClick:父级选择:`, { eventData: top, eventData2: id })}
              >
                <ZorbelcText style={styles.categoryName} numberOfLines={2}>
                  {t(name)}
                </ZorbelcText>
              </ZorbelcView>
            ))}
          </View>
        ))}
      </ZorbelcScrollView>
    </View>
  );
}

/**
 * The three event fields must keep this order, since the store reads them as code, value and id.
 * Whether the chip is ticked comes from the option alone, not from the form.
 */
function Chip({ option, styles, on, t, pm }: { option: ConditionOption } & Props) {
  const { id, name, data, data2, color, check } = option;
  // The same rule as in the store: option 1006002 belongs to category 1006, so it gets the
  // armchair and the controls View362 and View355.
  const categoryId = Math.floor(id / 1000);
  // Undefined for most ids; the chip then has neither a picture nor the larger size.
  const Picture = icons[categoryId];
  const [tickedId, untickedId] = controlIds[categoryId] ?? textControlIds;
  return (
    <ZorbelcView
      viewStyle={[styles.chip, Picture && styles.iconChip, check && styles.ticked]}
      hitSlop={{ top: 4, bottom: 4 }}
      accessibilityRole="checkbox"
      aria-checked={Boolean(check)}
      onClick={on(`${check ? tickedId : untickedId}:onClick:条件选择变动:`, {
        eventData: data,
        eventData2: data2,
        eventData3: id,
      })}
    >
      {Picture && <Picture size={pm(20)} color={check ? colors.accent : colors.textMuted} strokeWidth={1.6} />}
      {categoryId === COLORS && <View style={[styles.swatch, { backgroundColor: color }]} />}
      <ZorbelcText style={styles.chipText} numberOfLines={2}>
        {t(name)}
      </ZorbelcText>
    </ZorbelcView>
  );
}

function Category({ category: { id, name, item }, ...props }: { category: ConditionCategory } & Props) {
  const { styles, on, t, pm } = props;
  // Brands are too special for chips: whatever options the category has are not drawn, and a
  // button opens the brand picker through the store instead.
  if (id === BRANDS) {
    return (
      <>
        <ZorbelcText style={styles.heading} numberOfLines={1}>
          {t(name)}
        </ZorbelcText>
        <ZorbelcView viewStyle={styles.brands} onClick={on('View4:onClick:查品牌:', { eventData: 'brand_select' })}>
          <ZorbelcText style={styles.brandsText}>{t('选择品牌车系')}</ZorbelcText>
          <ChevronRight size={pm(13)} color={colors.accent} />
        </ZorbelcView>
      </>
    );
  }
  // Category 1002 reads as its name followed by " (万)", while 1004 shows its fixed heading, which
  // wins over name and unit.
  const unit = countedInTenThousands.includes(id) ? ` ${t('(万)')}` : '';
  return (
    <>
      <ZorbelcText style={styles.heading} numberOfLines={1}>
        {headings[id] ? t(headings[id]) : `${t(name)}${unit}`}
      </ZorbelcText>
      <View style={styles.chips}>
        {item?.map((option) => (
          <Chip key={option.id} option={option} {...props} />
        ))}
      </View>
    </>
  );
}

/**
 * Pulling to refresh works only as long as there is no tree. Once one is there, even an empty one,
 * the pull is switched off and the notice about the missing answer goes.
 */
function Options(props: Props) {
  const { state, styles, on, pm } = props;
  // The store keeps the position in the units of the styles, so it needs the same scaling by pm as
  // the heights it is measured against.
  return (
    <ZorbelcScrollView
      scrollTop={pm(state.top)}
      scrollWithAnimation
      refresherEnabled={!state.condition}
      refresherTriggered={state.refresherTriggered}
      onRefresherRefresh={on('ScrollView2:onRefresherRefresh:handlePullRefresh:')}
      style={styles.right}
    >
      {!state.condition && <Unanswered hasFailed={state.hasFailed} />}
      {state.condition?.map((group) => (
        <View key={group.id} style={styles.panel}>
          {group.item?.map((category) => (
            <Category key={category.id} category={category} {...props} />
          ))}
        </View>
      ))}
      <View style={styles.end} />
    </ZorbelcScrollView>
  );
}

function ConditionSelectScreen(props: Props) {
  const { styles, on } = props;
  // The page itself must not scroll, because each column has a scroll view of its own.
  return (
    <Page
      title="条件选择"
      scrolls={false}
      contentStyle={styles.columns}
      bottom={
        <BottomBar>
          <Button caption="重置" kind="quiet" width={90} onClick={on('View70:onClick:重置:')} />
          <Button caption="查找车辆" onClick={on('View71:onClick:topage:', { eventData: 'page2' })} />
        </BottomBar>
      }
    >
      <Categories {...props} />
      <Options {...props} />
    </Page>
  );
}

/**
 * The store factory and the styles given here are what the layout receives as its props.
 */
export default definePage({
  slug: 'app_usedcar-condition_select',
  title: '条件选择',
  workflowStoreOptionsFactory: conditionSelectStore,
  createStyles,
  Layout: ConditionSelectScreen,
});
