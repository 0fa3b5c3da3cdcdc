/*
 * Renders one tappable block of three titled rows with four facts each, the first row drawn from
 * the car record and the others mainly from the model details. factsOf gathers the texts, and
 * ParameterSummary translates them and lays them out. A fact finds its flex weight in columnWidths
 * by its position in the row, so a fifth fact would need a fifth width. The car must be loaded
 * before this renders, while the model details may still be absent.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { carMileage } from '../common/cars/price';
import type { CarDetailProps } from './carDetail.store';
import { dateOfFirstRegistration } from '../common/cars/carRecords';

const ARROW_GREY = '#c0c4cc';

/** Each has just enough for its longest text in both languages, such as an electric engine with its power. */
const columnWidths = [72, 60, 53, 53];

/**
 * The value is optional because a model field can be missing; the fact then shows an empty text
 * above its caption and keeps its column.
 */
interface Fact {
  caption: string;
  value?: string;
}

function factsOf({ state, t }: CarDetailProps): { title: string; facts: Fact[] }[] {
  const car = state.carData!.data;
  // Absent model details become an empty object, so the seven facts read from it are undefined
  // instead of throwing. The comfort fact is a fixed text and shows regardless.
  const model = state.carDetail?.data ?? {};
  return [
    {
      title: '档案',
      facts: [
        { caption: '首次上牌', value: dateformat(dateOfFirstRegistration(car), 'date') },
        { caption: '表显里程', value: carMileage(car.mileage, t) },
        { caption: '过户次数', value: phrase(t, '${t1}次', car.transfer_num ?? 0) },
        { caption: '车源地', value: t(car.city_regions_uuid__toone?.data?.name ?? '') },
      ],
    },
    {
      title: '参数',
      facts: [
        { caption: '发动机', value: model.engine_model },
        { caption: '变速箱', value: model.gearbox },
        { caption: '排放标准', value: model.effluent_standard },
        { caption: '驱动方式', value: model.driven_type },
      ],
    },
    {
      title: '优势',
      facts: [
        { caption: '制动类型', value: model.parking_brake_type },
        { caption: '车辆类型', value: model.scale },
        { caption: '车身结构', value: model.body_type },
        { caption: '空间舒适性', value: '很好' },
      ],
    },
  ];
}

/** The car in twelve facts; all of it opens the parameters page. */
export function ParameterSummary(props: CarDetailProps) {
  const { state, on, t, pm } = props;
  const styles = stylesFor(pm);
  // The titles and captions double as React keys, so they must stay unique among the rows and
  // within a row.
  return (
    <ZorbelcView
      viewStyle={styles.block}
      onClick={on('View91:onClick:topage:', { eventData: 'car_info', eventData2: state.carData!.uuid })}
    >
      {factsOf(props).map(({ title, facts }, index) => (
        <View key={title} style={[styles.row, index > 0 && styles.ruled]}>
          <ZorbelcText style={styles.title}>{t(title)}</ZorbelcText>
          {facts.map(({ caption, value }, column) => (
            <View key={caption} style={[styles.fact, { flex: columnWidths[column] }]}>
              <ZorbelcText style={styles.value} numberOfLines={1}>
                {t(value ?? '')}
              </ZorbelcText>
              <ZorbelcText style={styles.caption} numberOfLines={1}>
                {t(caption)}
              </ZorbelcText>
            </View>
          ))}
          <ChevronRight size={pm(13)} color={ARROW_GREY} style={styles.arrow} />
        </View>
      ))}
    </ZorbelcView>
  );
}

/**
 * The row height is fixed at 50. One line of value and one of caption take 17 + 14 = 31 of it, but
 * if both wrapped they would need 62 and spill into the next row, hence the limit to one line.
 */
const stylesFor = makeStyles((pm) => ({
  block: { paddingHorizontal: pm(gap.xl), backgroundColor: colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(2), height: pm(50) },
  ruled: { borderTopWidth: 1, borderTopColor: colors.divider },
  title: { ...font.smallBold(pm), minWidth: pm(25), marginRight: pm(4) },
  // The icon's box is wider than its line, and the values need the room.
  arrow: { marginHorizontal: -pm(4) },
  fact: { alignItems: 'center' },
  value: { fontSize: pm(10), lineHeight: pm(17), color: colors.text },
  caption: { fontSize: pm(9), lineHeight: pm(14), color: colors.textMuted },
}));
