/*
 * Draws the page that sets two cars side by side, with a swiper of the chosen cars above and rows
 * of values below. Layout chooses between the comparison, the empty notice and the failure notice;
 * Comparison then shows either the overview or the parameter list, depending on state.tab. The
 * swiper reads state.carData, while the rows read separate left and right records from the same
 * state, and events go back to the store through page.on. Section heights are fixed because the
 * section tabs scroll to places taken from sectionTops, so a change to the rows here has to agree
 * with those numbers.
 */
import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../net/translations';
import { definePage, type Styled } from '../../runtime/definePage';
import { priceformat, qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { Image, Swiper, ZorbelcScrollView, ZorbelcText } from '../../runtime/views';
import { carPrice } from '../common/cars/price';
import { AccentTabs, EmptyNotice, FailedNotice, Page } from '../common/views';
import { CarSilhouette } from '../common/cars/CarPicture';
import type { CarData } from '../common/records/records';
import { comparisonStore, sectionTops, type ComparedCar, type ComparisonProps } from './comparison.store';
import { parameters } from './parameters';
import { VersusBadge } from './VersusBadge';
import { RIGHT_CAR_COLOR } from './rightCarColor';

type Props = ComparisonProps & Styled<typeof createStyles>;

/**
 * These ids are values of state.tab, and Comparison tests for key_1 by its literal. The sections
 * below reuse the same ids, but for state.detailTab, so the two sets never meet.
 */
const views = [
  { id: 'key_0', name: '综合' },
  { id: 'key_1', name: '参数配置' },
];
/**
 * The order has to follow the order in which Overview draws its sections. The ids are also keys of
 * sectionTops, where key_1 and key_2 enter the subtitle height below.
 */
const sections = [
  { id: 'key_0', name: '基础信息' },
  { id: 'key_1', name: '购车方案' },
  { id: 'key_2', name: '售后保障' },
];
/**
 * Each text doubles as the React key of its line, so no text may occur twice.
 */
const guarantees = ['重大事故、火烧、泡水终身包退', '30天全面保修', '1年/2万公里质保', '现场试驾', '深度车况检测'];

/**
 * The reader gets undefined when a side has no car, so it must use optional access. Whatever it
 * returns is turned into text by ComparedRow, with null and undefined becoming empty.
 */
type Row = [caption: string, read: (car: CarData | undefined, t: Translate) => unknown];

/**
 * Only null and undefined give an empty cell; a zero is a real value and keeps its unit, so a car
 * with 0 transfers still goes through the '${t1}次' template. The templates are plain quoted
 * strings: phrase receives the placeholder as it stands, and JavaScript does not fill it in.
 */
const withUnit = (value: unknown, template: string, t: Translate) =>
  value === undefined || value === null ? '' : phrase(t, template, value);

/**
 * The date is cut to its first ten characters, so '2021-05-06 08:30:00' shows as '2021-05-06'.
 * With the title and the bottom gap, these four rows make the section 34 + 4 × 36 + 12 = 190 units
 * tall; another row would push the later sections down.
 */
const basics: Row[] = [
  ['首次上牌', (car) => car?.first_date?.slice(0, 10)],
  ['表显里程', (car, t) => withUnit(car?.mileage, '${t1}公里', t)],
  ['能源类型', (car) => car?._energy_type_display],
  ['过户次数', (car, t) => withUnit(car?.transfer_num, '${t1}次', t)],
];
/**
 * This list and the instalments must keep three rows each, since the subtitle height subtracts
 * exactly 3 × ROW for either plan.
 */
const fullPayment: Row[] = [
  ['车辆价格', (car, t) => carPrice(car?.price, t, '${t1}万')],
  ['首付比例', (car) => car?._payment_ratio_display],
  ['上牌费用', (car, t) => withUnit(car?.registration_fee, '${t1}元', t)],
];
const instalments: Row[] = [
  ['首付价格', (car, t) => carPrice(car?.first_price, t, '${t1}万')],
  ['分期期数', (car) => car?._by_stages_display],
  ['月供价格', (car, t) => withUnit(car?.month_price, '${t1}元', t)],
];

/**
 * Unscaled heights in the same unit as sectionTops; pm is applied only in the styles. The purchase
 * section holds one title, two subtitles, six rows and the gap below, that is 34 + 2 × SUBTITLE +
 * 216 + 12, which comes out as the distance from key_1 to key_2. That distance must exceed 262, or
 * no height is left for the subtitles.
 */
const TITLE = 34;
const ROW = 36;
const GAP = 12;
/** The subtitles take what the fixed place of the next section leaves. */
const SUBTITLE = (sectionTops.key_2 - sectionTops.key_1 - TITLE - GAP) / 2 - 3 * ROW;

/**
 * Title, subtitle and row have exact heights so that the sections end where the tabs expect them.
 * Title and subtitle repeat their height as line height, which centres a single line. The
 * parameter style must come after row in a style array, because it replaces the fixed height with
 * a minimum of the same size.
 */
const createStyles = makeStyles((pm) => ({
  page: { flex: 1, backgroundColor: colors.white },
  cars: { height: pm(140) },
  card: { width: pm(140), height: pm(120), margin: pm(gap.md) },
  picture: {
    height: pm(62),
    borderRadius: pm(radius.small),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.page,
    overflow: 'hidden',
  },
  cardName: { ...font.smallBold(pm), marginTop: pm(3) },
  cardModel: font.tiny(pm, colors.textMuted),
  cardPrice: { ...font.smallBold(pm, colors.accent), textAlign: 'right' },
  badge: { position: 'absolute', top: pm(29), left: pm(140) },
  dots: { bottom: pm(2) },
  scroll: { flex: 1, backgroundColor: colors.page },
  section: { backgroundColor: colors.white, marginBottom: pm(GAP) },
  title: { ...font.largeBold(pm), height: pm(TITLE), paddingHorizontal: pm(gap.lg), lineHeight: pm(TITLE) },
  subtitle: {
    ...font.caption(pm, colors.textMuted),
    height: pm(SUBTITLE),
    lineHeight: pm(SUBTITLE),
    textAlign: 'center',
    backgroundColor: colors.pageLight,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(ROW),
    paddingHorizontal: pm(gap.lg),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
  },
  parameter: { height: 'auto', minHeight: pm(ROW), paddingVertical: pm(gap.sm), borderTopWidth: 0 },
  tinted: { backgroundColor: '#fff5f1' },
  caption: { ...font.caption(pm, colors.textMuted), width: pm(84), textAlign: 'center' },
  value: { flex: 1, minWidth: 0, fontSize: pm(12), lineHeight: pm(17), textAlign: 'center' },
  left: { color: colors.accent },
  right: { color: RIGHT_CAR_COLOR },
  guarantees: { flexDirection: 'row', paddingHorizontal: pm(gap.lg), paddingBottom: pm(gap.md), gap: pm(gap.lg) },
  column: { flex: 1 },
  guarantee: { flexDirection: 'row', gap: pm(gap.xs), paddingVertical: pm(gap.xs) },
  tick: {
    width: pm(13),
    height: pm(13),
    marginTop: pm(2),
    borderRadius: pm(7),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
  guaranteeText: { ...font.caption(pm, colors.textSecondary), flex: 1 },
  closing: { ...font.caption(pm, colors.textMuted), paddingVertical: pm(18), textAlign: 'center' },
}));

function CarCard({ car: { data }, page: { styles, t, pm } }: { car: ComparedCar; page: Props }) {
  // Only the first picture is used; a car without one gets the silhouette instead.
  const picture = data.car_imgs?.[0]?.value;
  // Brand and series are translated one by one and then joined with a space, so each needs only
  // its own entry in the translations. A price of 0 is treated like a missing one further down and
  // shows nothing.
  const names = [data.brand_uuid__toone?.data?.brand_name, data.series_uuid__toone?.data?.name];
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        {picture ? (
          <Image source={qiniu(picture, 'f,320,400')} style={StyleSheet.absoluteFill} />
        ) : (
          <CarSilhouette width={pm(70)} />
        )}
      </View>
      <ZorbelcText style={styles.cardName} numberOfLines={1}>
        {names.map((name) => t(name ?? '')).join(' ')}
      </ZorbelcText>
      <ZorbelcText style={styles.cardModel} numberOfLines={1}>
        {t(data.models_uuid__toone?.data?.name ?? '')}
      </ZorbelcText>
      <ZorbelcText style={styles.cardPrice} numberOfLines={1}>
        {data.price ? priceformat(data.price, 'cnyfloat') : ''}
      </ZorbelcText>
    </View>
  );
}

/**
 * The two views report a swipe under different handler names, and the template literal types of
 * the store accept only these exact strings.
 */
type SwiperKey = 'Swiper1:onChange:展示信息:' | 'Swiper2:onChange:展示详情信息:';

/** All chosen cars in a row that can be swiped; the two in view are compared. */
function Cars({ swiperKey, page }: { swiperKey: SwiperKey; page: Props }) {
  // Both views place the swiper by state.mark, so the pair in view stays the same when the tab
  // changes. The badge is 40 wide and starts at 140, which puts its centre at 160, over the seam
  // of the two slides. It ignores touches so that a swipe begun on it still reaches the swiper.
  const { state, styles, on, pm } = page;
  return (
    <View>
      <Swiper
        data={state.carData}
        index={state.mark}
        slidesInView={2}
        showPagination
        paginationDefaultColor={colors.disabled}
        paginationActiveColor={colors.accent}
        paginationStyle={styles.dots}
        style={styles.cars}
        onChange={on(swiperKey)}
        renderItem={({ item }) => <CarCard car={item} page={page} />}
      />
      <View pointerEvents="none" style={styles.badge}>
        <VersusBadge width={pm(40)} />
      </View>
    </View>
  );
}

interface ComparedRowProps {
  caption: string;
  left: unknown;
  right: unknown;
  /**
   * Lets the values wrap and the row grow with them. Without it each value is held to one line,
   * which the fixed section heights rely on.
   */
  isParameter?: boolean;
  isTinted?: boolean;
  page: Props;
}

/**
 * Puts the caption between the two values, left in the accent and right in its own colour. Values
 * pass through String before translation, so a 0 shows as '0' and a false as 'false', while null
 * and undefined leave the cell empty.
 */
function ComparedRow({ caption, left, right, isParameter, isTinted, page: { styles, t } }: ComparedRowProps) {
  // Undefined sets no limit on the number of lines.
  const lines = isParameter ? undefined : 1;
  return (
    <View style={[styles.row, isParameter && styles.parameter, isTinted && styles.tinted]}>
      <ZorbelcText style={[styles.value, styles.left]} numberOfLines={lines}>
        {t(String(left ?? ''))}
      </ZorbelcText>
      <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
      <ZorbelcText style={[styles.value, styles.right]} numberOfLines={lines}>
        {t(String(right ?? ''))}
      </ZorbelcText>
    </View>
  );
}

function Overview(page: Props) {
  const { state, styles, t, pm } = page;
  // The caption is the key, so it must be unique within one list. Either record may be absent; its
  // readers then get undefined and the row keeps its place with an empty cell.
  const drawRows = (rows: Row[]) =>
    rows.map(([caption, read]) => (
      <ComparedRow
        key={caption}
        caption={caption}
        left={read(state.leftData?.data, t)}
        right={read(state.rightData?.data, t)}
        page={page}
      />
    ));
  // Called twice below, once for each car's column. It reads nothing from the cars, so both
  // columns are the same.
  const drawGuarantees = () => (
    <View style={styles.column}>
      {guarantees.map((text) => (
        <View key={text} style={styles.guarantee}>
          <View style={styles.tick}>
            <Check size={pm(9)} color={colors.white} strokeWidth={4} />
          </View>
          <ZorbelcText style={styles.guaranteeText}>{t(text)}</ZorbelcText>
        </View>
      ))}
    </View>
  );
  return (
    <>
      <View style={styles.section}>
        <ZorbelcText style={styles.title}>{t('基础信息')}</ZorbelcText>
        {drawRows(basics)}
      </View>
      <View style={styles.section}>
        <ZorbelcText style={styles.title}>{t('购车方案')}</ZorbelcText>
        <ZorbelcText style={styles.subtitle}>{t('全款方案')}</ZorbelcText>
        {drawRows(fullPayment)}
        <ZorbelcText style={styles.subtitle}>{t('分期方案')}</ZorbelcText>
        {drawRows(instalments)}
      </View>
      <View style={styles.section}>
        <ZorbelcText style={styles.title}>{t('售后保障')}</ZorbelcText>
        <View style={styles.guarantees}>
          {drawGuarantees()}
          {drawGuarantees()}
        </View>
      </View>
    </>
  );
}

/**
 * Looks up each field in the detail records, which are separate from the records behind the
 * overview. Every second row is tinted, at index 1, 3 and so on, in place of the divider that
 * parameter rows drop.
 */
function Parameters(page: Props) {
  const { state, styles, t } = page;
  return (
    <View style={styles.section}>
      <ZorbelcText style={styles.title}>{t('参数信息')}</ZorbelcText>
      {parameters.map(([field, caption], index) => (
        <ComparedRow
          key={field}
          caption={caption}
          left={state.leftDetailData?.data[field]}
          right={state.rightDetailData?.data[field]}
          isParameter
          isTinted={index % 2 === 1}
          page={page}
        />
      ))}
    </View>
  );
}

function Comparison(page: Props) {
  const { state, styles, on, t, pm } = page;
  // Any tab value other than key_1 falls back to the overview.
  const isOverview = state.tab !== 'key_1';
  // The handler names depend on the view being left, not on the one chosen. Keying the scroll view
  // by tab makes React mount a new one on a change, so neither view inherits the other's offset.
  // The stored top is unscaled like the style heights and needs pm to land on the same place.
  return (
    <View style={styles.page}>
      <AccentTabs
        tabs={views}
        value={state.tab}
        onChange={on(`${isOverview ? 'VykappCloud1' : 'VykappCloud7'}:input::tab`)}
      />
      <Cars swiperKey={isOverview ? 'Swiper1:onChange:展示信息:' : 'Swiper2:onChange:展示详情信息:'} page={page} />
      {isOverview && (
        <AccentTabs tabs={sections} value={state.detailTab} onChange={on('VykappCloud2:input:修改top:detailTab')} />
      )}
      {/* Each view scrolls by itself, from the place that the sections' tabs have set. */}
      <ZorbelcScrollView key={state.tab} scrollTop={pm(state.top)} scrollWithAnimation style={styles.scroll}>
        {isOverview ? <Overview {...page} /> : <Parameters {...page} />}
        <ZorbelcText style={styles.closing}>{t('先检测后发车，大平台真保障')}</ZorbelcText>
      </ZorbelcScrollView>
    </View>
  );
}

function Layout(props: Props) {
  const { state, on } = props;
  // Missing and empty lists both give false here, but they are told apart below: an empty list
  // means there is nothing to compare, a missing one that loading has failed. The page itself
  // scrolls only without cars, since Comparison brings its own scroll view.
  const hasCars = Boolean(state.carData?.length);
  return (
    <Page
      title="车辆对比"
      background={colors.white}
      isReady={state.isReady}
      scrolls={!hasCars}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
    >
      {hasCars && <Comparison {...props} />}
      {state.carData?.length === 0 && <EmptyNotice picture="car" text="没有可以对比的车辆" />}
      {!state.carData && <FailedNotice />}
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-comparison_detail',
  title: '车辆对比',
  template: 571205,
  workflowStoreOptionsFactory: comparisonStore,
  createStyles,
  Layout,
});
