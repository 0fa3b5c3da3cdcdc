/*
 * Shows the two rankings under a tab bar, one at a time. The chosen tab picks the rows from the
 * state, and each row becomes a sales card or a popularity card. Both are thin wrappers that
 * choose facts, price label and link, and leave the drawing to one shared card. Texts are kept in
 * Chinese and translated only where they are drawn. A ranking that could not be loaded gives way
 * to a failure notice, while the other tab stays usable.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../net/translations';
import { definePage, type Styled } from '../../runtime/definePage';
import { qiniu, formatByTemplate } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { grouped, phrase } from '../../runtime/phrase';
import { Image, ViewForItem, ZorbelcText } from '../../runtime/views';
import { TabBar } from '../../widgets/TabBar';
import type { CarData } from '../common/records/records';
import { Card, FailedNotice, Page } from '../common/views';
import { rankingsStore, type PopularCar, type RankingsProps, type SalesEntry } from './rankings.store';

type Props = RankingsProps & Styled<typeof createStyles>;
/** The rankings give their prices in ten thousands already. */
const rankedPrice = (price: unknown, t: Translate) =>
  formatByTemplate(t('${t1}万元'), { t1: price, whole: grouped(Number(price) * 10000) });

/**
 * The template is a plain string in single quotes: its placeholder t1 is filled in by phrase, not
 * by JavaScript.
 */
type Fact = [label: string, value: unknown, template: string];

/**
 * The ids have to match the values of the state's "tab". "as const" keeps them literal, and the
 * names are translated when the bar is drawn.
 */
const tabs = [
  { id: 'key_0', name: '销量榜' },
  { id: 'key_1', name: '人气榜' },
] as const;

/**
 * The glow is positioned absolutely and takes no room, so the tabs and the first card lie on top
 * of it. That is why the tab texts are white or nearly so.
 */
const createStyles = makeStyles((pm) => ({
  glow: { position: 'absolute', left: 0, right: 0, top: 0, height: pm(260) },
  tabs: { borderBottomWidth: 0 },
  tab: { fontSize: pm(14), color: '#ffe0cc' },
  activeTab: { fontSize: pm(15), fontWeight: 'bold', color: colors.white },
  tabLine: { position: 'absolute', bottom: pm(3), width: '60%', height: pm(2), backgroundColor: colors.white },
  title: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  badge: {
    paddingHorizontal: pm(7),
    borderRadius: pm(4),
    backgroundColor: colors.accent,
    fontSize: pm(11),
    lineHeight: pm(18),
    fontWeight: 'bold',
    color: colors.white,
  },
  name: { ...font.title(pm), flex: 1 },
  model: { ...font.small(pm, colors.textSecondary), marginTop: pm(3) },
  picture: {
    width: pm(276),
    height: pm(130),
    marginVertical: pm(gap.md),
    borderRadius: pm(6),
    backgroundColor: colors.placeholder,
  },
  facts: { flexDirection: 'row' },
  column: { flex: 1 },
  fact: { ...font.small(pm, colors.textMuted), lineHeight: pm(22) },
  value: { color: colors.textStrong },
  prices: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: pm(6),
    paddingTop: pm(gap.sm),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
  },
  label: { ...font.small(pm, colors.textMuted), lineHeight: pm(20) },
  price: font.title(pm, colors.accent),
}));

interface RankedCarProps extends Props {
  /**
   * Counted from 1, as it is printed behind "TOP".
   */
  place: number;
  car: CarData;
  /**
   * The outer array holds the columns side by side, each inner one the lines of a column. Labels
   * serve as keys, so they must differ within a column.
   */
  columns: Fact[][];
  priceLabel: string;
  onClick: () => void;
}

/**
 * Draws a car from whatever fields it has: missing names become empty texts and a missing picture
 * leaves no gap. A price of 12.5 goes into its template as it is, together with the full sum of
 * 125000.
 */
function RankedCar({ place, car, columns, priceLabel, onClick, styles, t }: RankedCarProps) {
  // Brand and series are translated one by one and then joined, so the translations need no entry
  // for each pair.
  const names = [car.brand_uuid__toone?.data?.brand_name, car.series_uuid__toone?.data?.name];
  // Only the first picture is used.
  const picture = car.car_imgs?.[0]?.value;
  return (
    <Card onClick={onClick}>
      <View style={styles.title}>
        <ZorbelcText style={styles.badge}>TOP{place}</ZorbelcText>
        <ZorbelcText style={styles.name} numberOfLines={1}>
          {names.map((name) => t(name ?? '')).join(' ')}
        </ZorbelcText>
      </View>
      <ZorbelcText style={styles.model} numberOfLines={2}>
        {t(car.models_uuid__toone?.data?.name ?? '')}
      </ZorbelcText>
      {picture && <Image source={qiniu(picture, 'e,510,240')} style={styles.picture} />}
      <View style={styles.facts}>
        {columns.map((facts, column) => (
          <View key={column} style={styles.column}>
            {facts.map(([label, value, template]) => (
              <ZorbelcText key={label} style={styles.fact} numberOfLines={1}>
                {t(label)}
                <ZorbelcText style={styles.value}>{phrase(t, template, value)}</ZorbelcText>
              </ZorbelcText>
            ))}
          </View>
        ))}
      </View>
      <View style={styles.prices}>
        <ZorbelcText style={styles.label}>
          {t(priceLabel)}
          <ZorbelcText style={styles.price}>{rankedPrice(car.price, t)}</ZorbelcText>
        </ZorbelcText>
        <ZorbelcText style={styles.label}>{`${t('首付：')}${rankedPrice(car.first_price, t)}`}</ZorbelcText>
      </View>
    </Card>
  );
}

/**
 * Opens the list of cars of the sold car's brand, not the sold car itself.
 */
function SalesCard({ entry, ...props }: { entry: SalesEntry; place: number } & Props) {
  // An entry without a sold car still gets its card, with the sales count and empty names. Its
  // link then has no brand, and the store leaves that parameter out.
  const car = entry.latest_sold_car ?? {};
  return (
    <RankedCar
      {...props}
      car={car}
      columns={[[['车型总销售次数：', entry.sales_count, '${t1}次']]]}
      priceLabel="最新售价："
      onClick={props.on('View252:onClick:topage:', {
        eventData: 'page2',
        eventData3: car.brand_uuid__toone?.data?.brand_id,
      })}
    />
  );
}

/**
 * Opens the car itself, by the uuid that stands beside its data.
 */
function PopularCard({ entry, ...props }: { entry: PopularCar; place: number } & Props) {
  const { uuid, data: car, browseCount, collectCount } = entry;
  // The score has a line only when the car is marked as scored; otherwise the spread adds nothing
  // and the column has two lines instead of three.
  const left: Fact[] = [
    ['总浏览次数：', browseCount, '${t1}次'],
    ...(car.is_score ? [['评分：', car.score, '${t1}分'] satisfies Fact] : []),
    ['车龄：', car.car_age, '${t1}年'],
  ];
  const right: Fact[] = [
    ['总收藏次数：', collectCount, '${t1}次'],
    ['过户次数：', car.transfer_num, '${t1}次'],
    ['表显里程：', car.mileage, '${t1}公里'],
  ];
  return (
    <RankedCar
      {...props}
      car={car}
      columns={[left, right]}
      priceLabel="售价："
      onClick={props.on('View225:onClick:topage:', { eventData: 'car_detail', eventData2: uuid })}
    />
  );
}

function Ranking(props: Props) {
  const { state } = props;
  // Anything but key_0 means the popular cars.
  const entries = state.tab === 'key_0' ? state.salesData : state.hotData;
  // After the first load has ended, null can only mean failure. An empty ranking is an empty
  // array, passes this test and draws no cards.
  if (!entries) {
    return (
      <Card>
        <FailedNotice />
      </Card>
    );
  }
  // Popular cars have a "data" key and sales entries have none, which tells the two types apart
  // without asking for the tab again. The order of the reply decides the place: index 0 becomes
  // TOP1.
  return entries.map((entry, index) => (
    <ViewForItem key={entry.id} bagForItem={entry} bagForIndex={index}>
      {'data' in entry ? (
        <PopularCard {...props} entry={entry} place={index + 1} />
      ) : (
        <SalesCard {...props} entry={entry} place={index + 1} />
      )}
    </ViewForItem>
  ));
}

function RankingsScreen(props: Props) {
  const { state, styles, on, t } = props;
  // The tab bar's handler names the state field "tab" where others name an action. Its control id
  // follows the tab that is open: VykappCloud1 for sales, VykappCloud2 for popularity.
  return (
    <Page
      title="排行榜"
      isReady={state.isReady}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
    >
      <LinearGradient colors={[colors.accent, colors.accentLight, colors.page]} style={styles.glow} />
      <TabBar
        tabs={tabs.map(({ id, name }) => ({ id, name: t(name) }))}
        value={state.tab}
        textStyle={styles.tab}
        activeTextStyle={styles.activeTab}
        lineStyle={styles.tabLine}
        containerStyle={styles.tabs}
        onChange={on(`VykappCloud${state.tab === 'key_0' ? 1 : 2}:input::tab`)}
      />
      <Ranking {...props} />
    </Page>
  );
}

/**
 * rankingsStore and createStyles supply the props that the layout passes down to the cards.
 */
export default definePage({
  slug: 'app_usedcar-the_charts',
  title: '排行榜',
  workflowStoreOptionsFactory: rankingsStore,
  createStyles,
  Layout: RankingsScreen,
});
