/*
 * Sums up one car in four cards: basic facts, technical facts, highlights and safety equipment.
 * The two fact functions turn the state into lists of captions and values, which Facts draws,
 * while itemsOf picks the tiles from the car's configuration. The car itself must be loaded before
 * this tab is rendered; its technical data and configuration may be missing, and then those places
 * stay empty.
 */
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import Cog from 'lucide-react-native/icons/cog';
import FileText from 'lucide-react-native/icons/file-text';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Star from 'lucide-react-native/icons/star';
import { ScrollView, View } from 'react-native';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { dateOfFirstRegistration } from '../common/cars/carRecords';
import { inTenThousands } from '../common/cars/price';
import { Card } from '../common/views';
import type { CarInfoProps } from './carInfo.store';
import { highlights, itemsOf, safetyItems } from './equipment';
import { EquipmentTiles } from './EquipmentTiles';
import { INFO_BACKGROUND } from './infoBackground';

/**
 * Spread into the four cards below, so that a change here alters them alike.
 */
const section = { margin: 0, padding: 16, radius: 8, titleSize: 17, titleGap: 16 };

interface Fact {
  caption: string;
  /**
   * May be of any type: Facts turns it into text, with null and undefined becoming empty.
   */
  value?: unknown;
  /** Takes a line of its own, and two where it must. */
  isLong?: boolean;
}

/**
 * Needs `carData` to be present, which CarInfoScreen checks before it renders a tab. `carDetail`
 * may still be null.
 */
function basicFacts({ state, t }: CarInfoProps): Fact[] {
  const { id, data } = state.carData!;
  const names = [data.series_uuid__toone?.data?.name, data.models_uuid__toone?.data?.name];
  // The model line needs both names; with one missing it stays empty instead of showing half a
  // name. A car without a `transfer_num` counts as transferred 0 times.
  return [
    { caption: '车型', value: names.every(Boolean) ? names.join('   ') : '', isLong: true },
    { caption: '表显里程', value: inTenThousands('${t1} 万公里', data.mileage, t) },
    { caption: '排放标准', value: state.carDetail?.data.effluent_standard },
    { caption: '首次上牌', value: dateformat(dateOfFirstRegistration(data), 'date') },
    { caption: '过户次数', value: phrase(t, '${t1}次', data.transfer_num ?? 0) },
    { caption: '所在城市', value: data.city_regions_uuid__toone?.data?.name },
    { caption: '车身颜色', value: data.car_color },
    { caption: '车源编号', value: id },
  ];
}

function technicalFacts({ state }: CarInfoProps): Fact[] {
  // Undefined when the technical record is missing; the five captions then still appear, without
  // values.
  const model = state.carDetail?.data;
  return [
    { caption: '能源类型', value: model?.car_info_uuid__toone?.data?._energy_type_display },
    { caption: '车辆级别', value: model?.scale },
    { caption: '驱动方式', value: model?.driven_type },
    { caption: '变速箱', value: model?.gearbox },
    { caption: '发动机', value: model?.engine_model },
  ];
}

function Facts({ facts, t, pm }: { facts: Fact[] } & Pick<CarInfoProps, 't' | 'pm'>) {
  const styles = stylesFor(pm);
  // A fact without a value keeps its place, so the others do not move. The caption is the React
  // key and must therefore be unique within one list. A long fact gets the full width and up to
  // two lines, the others one line.
  return (
    <View style={styles.facts}>
      {facts.map(({ caption, value, isLong }) => (
        <View key={caption} style={[styles.fact, isLong && styles.longFact]}>
          <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
          <ZorbelcText style={styles.value} numberOfLines={isLong ? 2 : 1}>
            {t(String(value ?? ''))}
          </ZorbelcText>
        </View>
      ))}
    </View>
  );
}

/** The car in short, and what it is equipped with. */
export function VehicleTab(props: CarInfoProps) {
  const { state, on, t, pm } = props;
  const styles = stylesFor(pm);
  // Stays null or undefined when the configuration has not come; itemsOf takes that and gives no
  // tiles, so the last two cards show just their headings.
  const config = state.carConfig?.data;
  // The safety tiles are wide, which gives their captions two lines. The support line passes the
  // page name and the car's uuid to topage, as the booking bar does.
  return (
    <ScrollView style={styles.tab} contentContainerStyle={styles.content}>
      <Card {...section} icon={FileText} title="基本信息">
        <Facts facts={basicFacts(props)} t={t} pm={pm} />
      </Card>
      <Card {...section} icon={Cog} title="技术信息">
        <Facts facts={technicalFacts(props)} t={t} pm={pm} />
        <ZorbelcView
          viewStyle={styles.support}
          onClick={on('View26:onClick:topage:', { eventData: 'qorsts_support', eventData2: state.carData!.uuid })}
        >
          <CircleQuestionMark size={pm(16)} color={colors.accent} strokeWidth={1.8} />
          <ZorbelcText style={styles.supportText} numberOfLines={1}>
            {t('对车况有疑问？咨询客服')}
          </ZorbelcText>
        </ZorbelcView>
      </Card>
      <Card {...section} icon={Star} title="亮点配置">
        <EquipmentTiles items={itemsOf(highlights, config)} />
      </Card>
      <Card {...section} icon={ShieldCheck} title="安全配置">
        <EquipmentTiles items={itemsOf(safetyItems, config)} isWide />
      </Card>
    </ScrollView>
  );
}

const stylesFor = makeStyles((pm) => ({
  tab: { flex: 1, backgroundColor: INFO_BACKGROUND },
  content: { paddingBottom: pm(30) },
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: pm(gap.md) },
  fact: { flexDirection: 'row', gap: pm(gap.lg), width: pm(140) },
  longFact: { width: '100%' },
  caption: { ...font.caption(pm, colors.textMuted), minWidth: pm(44), lineHeight: pm(18) },
  value: { ...font.caption(pm, colors.textStrong), flex: 1, lineHeight: pm(18) },
  support: { flexDirection: 'row', alignItems: 'center', gap: pm(6), height: pm(40), marginBottom: pm(-12) },
  supportText: font.caption(pm, colors.accent),
}));
