/*
 * Draws one car as a card for lists and works out its short tags. CarCard takes the raw record,
 * turns price and mileage into units of ten thousand, and passes the record to `carTags` for the
 * row of labels. Names from related records are optional and fall back to empty text, so an
 * incomplete record still gives a card.
 */
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { usePage } from '../../runtime/pageContext';
import { makeStyles } from '../../runtime/makeStyles';
import { Image, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { inTenThousands, mileageInTenThousands } from './price';
import type { Car, CarData } from './records';

/** What a car's card tells in short, in the order of its tags. */
export function carTags(car: CarData, t: (text: string) => string): string[] {
  // Conditions that don't hold leave a falsy entry, which the filter removes while keeping the
  // order. The down payment tag has no condition: any ratio but 'key_0', even a missing one, gives
  // '首付10%以上'. A missing transfer count reads as 0. For example, a checked car of type 'key_1'
  // with 2 transfers and ratio 'key_0' gives 检测报告, 2次过户 and 首付10%.
  return [
    car.is_check && t('检测报告'),
    car.car_type === 'key_1' && `${car.transfer_num ?? 0}${t('次过户')}`,
    t(car.payment_ratio === 'key_0' ? '首付10%' : '首付10%以上'),
    car.instalment && t('支持分期付款'),
    car.fine_work && t('精品车辆'),
  ].filter((tag): tag is string => Boolean(tag));
}

interface CarCardProps {
  car: Car;
  /**
   * Optional, so a card can also be shown without an action of its own.
   */
  onClick?: () => void;
}

/** A car in a list: picture, names, mileage and place, tags, and the prices below. */
export function CarCard({ car: { data }, onClick }: CarCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Kept untranslated because it is also the accessibility label; only the visible text goes
  // through `t`.
  const series = data.series_uuid__toone?.data?.name ?? '';
  // The mileage entry always has its unit and so is never empty. The city may be, and is then
  // filtered out before joining, so no separator is left dangling: '3.5万公里' alone, or '3.5万公里  |
  // 杭州市'.
  const facts = [
    `${mileageInTenThousands(data.mileage)}${t('万公里')}`,
    t(data.city_regions_uuid__toone?.data?.name ?? ''),
  ];
  // The picture fills a box of fixed size, so the layout doesn't shift when it loads. The score
  // lies over it and appears only when `is_score` is set. The tag texts double as keys, which
  // works because the five possible labels differ from one another.
  return (
    <ZorbelcView viewStyle={styles.card} onClick={onClick} accessibilityLabel={series}>
      <View style={styles.top}>
        <View style={styles.picture}>
          <Image source={qiniu(data.car_imgs?.[0]?.data?.file_path, 'd,200,150')} style={StyleSheet.absoluteFill} />
          {data.is_score && <ZorbelcText style={styles.score}>{`${t('官方评分')} ${data.score ?? ''}`}</ZorbelcText>}
        </View>
        <View style={styles.names}>
          <ZorbelcText style={styles.series} numberOfLines={1}>
            {t(series)}
          </ZorbelcText>
          <ZorbelcText style={styles.model} numberOfLines={3}>
            {t(data.models_uuid__toone?.data?.name ?? '')}
          </ZorbelcText>
          <ZorbelcText style={styles.facts} numberOfLines={1}>
            {facts.filter(Boolean).join('  |  ')}
          </ZorbelcText>
        </View>
      </View>
      <View style={styles.tags}>
        {carTags(data, t).map((tag) => (
          <ZorbelcText key={tag} style={styles.tag}>
            {tag}
          </ZorbelcText>
        ))}
      </View>
      <View style={styles.prices}>
        <ZorbelcText style={styles.price}>{`${t('售价：')}${inTenThousands(data.price)}${t('万元')}`}</ZorbelcText>
        <ZorbelcText
          style={styles.firstPrice}
        >{`${t('首付')} ${inTenThousands(data.first_price)}${t('万元')}`}</ZorbelcText>
      </View>
    </ZorbelcView>
  );
}

/**
 * `overflow: 'hidden'` clips both the picture and the score badge to the rounded corners, and the
 * grey background shows wherever no picture covers it. `model` has a flex of 1 and takes the spare
 * height, which pushes the facts to the bottom of the column. The two prices differ in font size,
 * so they are aligned on their baseline.
 */
const stylesFor = makeStyles((pm) => ({
  card: { backgroundColor: '#fff', borderRadius: pm(8), padding: pm(10), marginHorizontal: pm(10), marginTop: pm(10) },
  top: { flexDirection: 'row' },
  picture: { width: pm(100), height: pm(75), borderRadius: pm(5), overflow: 'hidden', backgroundColor: '#f0f1f4' },
  score: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: pm(5),
    borderBottomRightRadius: pm(5),
    backgroundColor: '#19a97b',
    color: '#fff',
    fontSize: pm(9),
    lineHeight: pm(15),
  },
  names: { flex: 1, marginLeft: pm(10) },
  series: { fontSize: pm(14), lineHeight: pm(20), fontWeight: 'bold', color: '#1c1c1e' },
  model: { flex: 1, fontSize: pm(11), lineHeight: pm(16), color: '#666' },
  facts: { fontSize: pm(10), lineHeight: pm(15), color: '#999' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(5), marginTop: pm(8) },
  tag: {
    paddingHorizontal: pm(5),
    borderRadius: pm(3),
    backgroundColor: '#f4f6f9',
    color: '#6b7688',
    fontSize: pm(9),
    lineHeight: pm(16),
  },
  prices: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: pm(8),
    paddingTop: pm(8),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#eee',
  },
  price: { fontSize: pm(13), lineHeight: pm(18), fontWeight: 'bold', color: '#ff6600' },
  firstPrice: { fontSize: pm(10), lineHeight: pm(15), color: '#999' },
}));
