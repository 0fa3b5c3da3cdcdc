/*
 * Draws a car for a list, either in full or in brief. CarCard picks one of two components, and
 * both read the same record, take their scaling and translation from usePage and share one style
 * sheet. Amounts go through carPrice and carMileage, which turn raw yuan and kilometres into text.
 * The full card also gathers tags with carTags. Missing names become empty texts, so an incomplete
 * record still renders.
 */
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { phrase } from '../../../runtime/phrase';
import { Image, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { carMileage, carPrice } from './price';
import type { Car, CarData } from '../records/records';

/** What a car's card tells in short, in the order of its tags. */
function carTags(car: CarData, t: (text: string) => string): string[] {
  // Conditions that do not hold leave false or undefined in the list, and the filter drops them
  // together with empty texts. The down payment has no condition, so it yields a tag for a car
  // without a ratio too: anything but "key_0" reads as "首付10%以上". A "key_1" car with no transfer
  // count is told as 0 transfers. FullCard uses the texts as React keys, so two tags must not read
  // the same.
  return [
    car.is_check && t('检测报告'),
    car.car_type === 'key_1' && phrase(t, '${t1}次过户', car.transfer_num ?? 0),
    t(car.payment_ratio === 'key_0' ? '首付10%' : '首付10%以上'),
    car.instalment && t('支持分期付款'),
    car.fine_work && t('精品车辆'),
  ].filter((tag): tag is string => Boolean(tag));
}

interface CarCardProps {
  /**
   * Both cards read fields of its `data` without a guard, so the record has to be there; CarRow is
   * the one that copes with a missing car.
   */
  car: Car;
  onClick?: () => void;
  /** Only the names and the price, beside a larger picture. */
  isBrief?: boolean;
}

/** A car in a list. */
export function CarCard({ isBrief, ...props }: CarCardProps) {
  // `isBrief` is taken out before the spread, so neither card receives it. As the two are
  // different components, switching it on a mounted card makes React build the card anew.
  return isBrief ? <BriefCard {...props} /> : <FullCard {...props} />;
}

/**
 * The score stands in the title line here, not over the photo, and the series name shrinks to make
 * room for it. The price carries no label, and mileage, city and tags are left out.
 */
function BriefCard({ car: { data }, onClick }: CarCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Covers a missing relation, a relation without data and a missing name alike, so that t gets a
  // string in each case.
  const series = data.series_uuid__toone?.data?.name ?? '';
  // The later style wins, so `largePicture` turns the 100 by 75 box into 110 by 80. The image is
  // positioned absolutely and takes its size from that box, whose placeholder colour is the ground
  // behind it.
  return (
    <ZorbelcView viewStyle={[styles.card, styles.top]} onClick={onClick}>
      <View style={[styles.picture, styles.largePicture]}>
        <Image source={qiniu(data.car_imgs?.[0]?.data?.file_path, 'd,220,160')} style={StyleSheet.absoluteFill} />
      </View>
      <View style={styles.names}>
        <View style={styles.titleLine}>
          {data.is_score && (
            <ZorbelcText
              style={[styles.score, styles.inlineScore]}
            >{`${t('官方评分')} ${data.score ?? ''}`}</ZorbelcText>
          )}
          <ZorbelcText style={[styles.series, styles.shrinking]} numberOfLines={1}>
            {t(series)}
          </ZorbelcText>
        </View>
        <ZorbelcText style={[styles.model, styles.briefModel]} numberOfLines={1}>
          {t(data.models_uuid__toone?.data?.name ?? '')}
        </ZorbelcText>
        <View style={styles.priceLine}>
          <ZorbelcText style={styles.price}>{carPrice(data.price, t)}</ZorbelcText>
          <ZorbelcText style={[styles.firstPrice, styles.shrinking]} numberOfLines={1}>
            {`${t('最低')}${t(data._payment_ratio_display ?? '')}`}
          </ZorbelcText>
        </View>
      </View>
    </ZorbelcView>
  );
}

/** Picture, names, mileage and place, tags, and the prices below. */
function FullCard({ car: { data }, onClick }: CarCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const series = data.series_uuid__toone?.data?.name ?? '';
  // A missing mileage counts as 0 and still gives a text, while a missing city gives an empty one.
  // Filtering before the join keeps a separator from being left over. For example, 51300
  // kilometres become "5.13万公里".
  const facts = [carMileage(data.mileage, t), t(data.city_regions_uuid__toone?.data?.name ?? '')];
  // carPrice answers "" for a missing or zero amount. The `&&` in the price line below then drops
  // the label along with it: 75300 shows "售价：¥ 7.53万元", and 0 shows nothing.
  const [price, firstPrice] = [carPrice(data.price, t), carPrice(data.first_price, t)];
  // The score comes after the image inside the picture box, so it is painted on top of the photo,
  // and the box's hidden overflow clips both to the rounded corners.
  return (
    <ZorbelcView viewStyle={styles.card} onClick={onClick}>
      <View style={styles.top}>
        <View style={styles.picture}>
          <Image source={qiniu(data.car_imgs?.[0]?.data?.file_path, 'd,200,150')} style={StyleSheet.absoluteFill} />
          {data.is_score && (
            <ZorbelcText
              style={[styles.score, styles.cornerScore]}
            >{`${t('官方评分')} ${data.score ?? ''}`}</ZorbelcText>
          )}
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
        <ZorbelcText style={styles.price}>{price && `${t('售价：')}${price}`}</ZorbelcText>
        <ZorbelcText style={[styles.firstPrice, styles.shrinking]} numberOfLines={1}>
          {firstPrice && `${t('首付')} ${firstPrice}`}
        </ZorbelcText>
      </View>
    </ZorbelcView>
  );
}

/**
 * Defined below the components, which is fine because they call it while rendering, after the
 * module has loaded. Both cards share these entries, so a change to `series`, `model` or `price`
 * shows in each. `price` sets its line height after the spread to override the font's own. The
 * hairline width is not passed through pm, as it is already the device's thinnest line.
 */
const stylesFor = makeStyles((pm) => ({
  card: {
    backgroundColor: colors.white,
    borderRadius: pm(8),
    padding: pm(gap.md),
    marginHorizontal: pm(gap.md),
    marginTop: pm(gap.md),
  },
  top: { flexDirection: 'row' },
  picture: {
    width: pm(100),
    height: pm(75),
    borderRadius: pm(radius.small),
    overflow: 'hidden',
    backgroundColor: colors.placeholder,
  },
  largePicture: { width: pm(110), height: pm(80) },
  score: {
    paddingHorizontal: pm(gap.xs),
    backgroundColor: '#19a97b',
    color: colors.white,
    fontSize: pm(9),
    lineHeight: pm(15),
  },
  cornerScore: { position: 'absolute', left: 0, top: 0, borderBottomRightRadius: pm(radius.small) },
  inlineScore: { marginRight: pm(gap.xs), borderRadius: pm(3) },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  shrinking: { flexShrink: 1 },
  names: { flex: 1, marginLeft: pm(gap.md) },
  series: font.largeBold(pm),
  model: { ...font.caption(pm, colors.textSecondary), flex: 1 },
  briefModel: { marginTop: pm(4) },
  priceLine: { flexDirection: 'row', alignItems: 'baseline', gap: pm(gap.sm) },
  facts: font.tiny(pm, colors.textMuted),
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.xs), marginTop: pm(gap.sm) },
  tag: {
    paddingHorizontal: pm(gap.xs),
    borderRadius: pm(3),
    backgroundColor: colors.page,
    color: '#6b7688',
    fontSize: pm(9),
    lineHeight: pm(16),
  },
  prices: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: pm(gap.sm),
    marginTop: pm(gap.sm),
    paddingTop: pm(gap.sm),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
  },
  price: { ...font.bodyBold(pm, colors.accent), lineHeight: pm(18) },
  firstPrice: font.tiny(pm, colors.textMuted),
}));
