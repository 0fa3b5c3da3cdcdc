/*
 * Draws the staff's start page: two cards of car counters and a card of shortcut tiles. What is
 * shown is driven by two tables, one that ties each counter to a field of the loaded figures and
 * one that lists the tiles. The store loads the figures; the components here only read them and
 * keep no state.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import CarFront from 'lucide-react-native/icons/car-front';
import FileSearch from 'lucide-react-native/icons/file-search';
import Store from 'lucide-react-native/icons/store';
import UserCheck from 'lucide-react-native/icons/user-check';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, type Icon } from '../../runtime/looks';
import { drawIcon } from '../../runtime/looks/drawIcon';
import { ZorbelcText } from '../../runtime/views';
import { Card, Page } from '../common/views';
import { workbenchStore, type CarFigures, type WorkbenchProps } from './workbench.store';

/**
 * Joins the store's props with the `styles` made from createStyles, which is why that function is
 * also handed to definePage below.
 */
type Props = WorkbenchProps & Styled<typeof createStyles>;

/**
 * One path with three parts: the outline of a map pin, a circle of radius 2 around (12, 8) for the
 * head, and an arc for the shoulders. It is used in the tiles just like the lucide icons.
 */
const PersonPin = drawIcon(
  'M20 10c0 5-5.5 10.2-8 12-2.5-1.8-8-7-8-12a8 8 0 0 1 16 0Z M14 8a2 2 0 1 1-4 0 2 2 0 0 1 4 0Z M8.5 14.5a3.8 3.8 0 0 1 7 0',
);

/**
 * The order here is the order on screen. `color` is for the number, `tint` for the box behind it,
 * and `field` must be a key of CarFigures, which the type checks.
 */
const counters: { field: keyof CarFigures; label: string; color: string; tint: string }[] = [
  { field: 'sh_car', label: '待审核车辆', color: '#e74c3c', tint: '#fff5f5' },
  { field: 'zs_car', label: '在售车辆', color: '#3498db', tint: '#f0f8ff' },
  { field: 'jrcs_car', label: '今日成交', color: '#27ae60', tint: '#f0fff4' },
];

/**
 * The label doubles as the React key, so it must be unique. `size` is in design units, scaled when
 * drawn, and is 20 where it is left out.
 */
const tiles: { label: string; icon: Icon; color: string; tint: string; size?: number }[] = [
  { label: '车辆管理', icon: CarFront, color: colors.blue, tint: '#e3f2fd' },
  { label: '车辆审核', icon: FileSearch, color: colors.blue, tint: '#e3f2fd' },
  { label: '车辆订单', icon: CalendarDays, color: colors.accent, tint: '#fff2cf' },
  { label: '门店审核', icon: UserCheck, color: colors.green, tint: '#e8f5e8' },
  { label: '门店管理', icon: Store, color: colors.accent, tint: '#fff3e0' },
  { label: '合伙人招募', icon: PersonPin, color: '#e91e63', tint: '#fce4ec', size: 25 },
];

/**
 * Shared by the cards, so that a change of spacing or title size reaches them all.
 */
const block = { top: 8, margin: 0, padding: 16, titleSize: 12, titleGap: 12 };

/**
 * Counters share the row's width equally through flex. A tile's content takes 40 for the circle, 6
 * for the gap and 13 for the label, 59 of its 68 in height. In `number`, the weight comes after
 * the spread so that it overrides the heading's own.
 */
const createStyles = makeStyles((pm) => ({
  counters: { flexDirection: 'row', gap: pm(gap.lg) },
  counter: { flex: 1, alignItems: 'center', paddingVertical: pm(gap.lg), borderRadius: pm(8) },
  number: { ...font.heading(pm), fontWeight: '600', height: pm(24) },
  counterLabel: font.tiny(pm, colors.textSecondary),
  tiles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: pm(2) },
  tile: { width: pm(70), height: pm(68), alignItems: 'center', gap: pm(6) },
  circle: { width: pm(40), height: pm(40), borderRadius: pm(20), alignItems: 'center', justifyContent: 'center' },
  tileLabel: { fontSize: pm(9), lineHeight: pm(13), color: colors.textStrong },
}));

/**
 * Until the figures are there, and for a field that is null or missing, the number stays blank
 * while its box and label are drawn. A zero is passed on as it is, since nothing here tests for
 * truth.
 */
const Counters = ({ title, state, styles, t }: Props & { title: string }) => (
  <Card title={title} {...block}>
    <View style={styles.counters}>
      {counters.map(({ field, label, color, tint }) => (
        <View key={field} style={[styles.counter, { backgroundColor: tint }]}>
          <ZorbelcText numberOfLines={1} style={[styles.number, { color }]}>
            {state.car_st?.[field]}
          </ZorbelcText>
          <ZorbelcText numberOfLines={1} style={styles.counterLabel}>
            {t(label)}
          </ZorbelcText>
        </View>
      ))}
    </View>
  </Card>
);

/**
 * The icon is renamed to a capitalised `Picture` because JSX takes a lower-case tag for a built-in
 * element.
 */
const Tiles = ({ styles, t, pm }: Props) => (
  <Card title="快捷操作" {...block}>
    <View style={styles.tiles}>
      {tiles.map(({ label, icon: Picture, color, tint, size = 20 }) => (
        <View key={label} style={styles.tile}>
          <View style={[styles.circle, { backgroundColor: tint }]}>
            <Picture size={pm(size)} color={color} strokeWidth={1.7} />
          </View>
          <ZorbelcText numberOfLines={1} style={styles.tileLabel}>
            {t(label)}
          </ZorbelcText>
        </View>
      ))}
    </View>
  </Card>
);

/**
 * Both counter cards read the same figures and differ only in their title.
 */
const WorkbenchScreen = (props: Props) => (
  <Page title="工作台" background={colors.field}>
    <Counters {...props} title="车辆信息" />
    <Counters {...props} title="其他信息" />
    <Tiles {...props} />
  </Page>
);

export default definePage({
  slug: 'app_usedcar-work_index',
  title: '工作台主页',
  template: 552226,
  workflowStoreOptionsFactory: workbenchStore,
  createStyles,
  Layout: WorkbenchScreen,
});
