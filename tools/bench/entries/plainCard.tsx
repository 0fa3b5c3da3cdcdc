/*
 * Draws a car as one of two cards, a brief one and a full one, from the same record and one shared
 * set of styles. `picture` builds the source of an image scaled to the size asked for, and
 * `inTenThousands` writes prices in units of 10,000 yuan. The home page of the bench takes
 * `BriefCard` and `picture`, its list page takes `FullCard`. Neither card holds state or does
 * anything when pressed, so what they cost is the drawing alone.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { CarData } from '../../../src/pages/common/records/records';

/**
 * The three figures are required numbers here, because the cards divide them by 10,000 without
 * looking first.
 */
export interface PlainCar {
  id: number;
  data: CarData & { price: number; first_price: number; mileage: number };
}

/**
 * The address is built from `location`, so this needs a browser. Width and height are those of the
 * file, not of the view: the cards ask for about 1.6 times the size they show, such as 200 by 150
 * for a view of 122 by 91.
 */
export const picture = (key: string | undefined, width: number, height: number) => ({
  uri: `${location.origin}/media/${key}?imageMogr2/auto-orient/thumbnail/!${width}x${height}r|imageView2/1/w/${width}/h/${height}/format/webp`,
});

/**
 * Nothing is rounded: 128,000 becomes 12.8万元 and 123,456 becomes 12.3456万元.
 */
const inTenThousands = (yuan: number) => `${yuan / 10_000}万元`;

/** A car as the home page shows it, with React Native alone. */
export function BriefCard({ car: { data } }: { car: PlainCar }) {
  return (
    <Pressable style={[styles.card, styles.top]}>
      <Image source={picture(data.car_imgs?.[0]?.value, 220, 160)} style={styles.largePicture} />
      <View style={styles.names}>
        <View style={styles.row}>
          {data.is_score && <Text style={styles.score}>{`官方评分 ${data.score}`}</Text>}
          <Text style={styles.series} numberOfLines={1}>
            {data.series_uuid__toone?.data?.name}
          </Text>
        </View>
        <Text style={styles.model} numberOfLines={1}>
          {data.models_uuid__toone?.data?.name}
        </Text>
        <View style={styles.row}>
          <Text style={styles.price}>{inTenThousands(data.price)}</Text>
          <Text style={styles.small}>{`最低${data._payment_ratio_display}`}</Text>
        </View>
      </View>
    </Pressable>
  );
}

/** A car as the lists show it. */
export function FullCard({ car: { data } }: { car: PlainCar }) {
  // A condition that fails leaves a value that is no string, and the filter drops it. The payment
  // tag is a choice of two texts and so is there for each car: a ratio other than `key_0`, even a
  // missing one, reads 首付10%以上.
  const tags = [
    data.is_check && '检测报告',
    data.car_type === 'key_1' && `${data.transfer_num}次过户`,
    data.payment_ratio === 'key_0' ? '首付10%' : '首付10%以上',
    data.instalment && '支持分期付款',
    data.fine_work && '精品车辆',
  ].filter((tag) => typeof tag === 'string');
  // The tags can serve as their own keys because no two of them can have the same text.
  return (
    <Pressable style={styles.card}>
      <View style={styles.top}>
        <Image source={picture(data.car_imgs?.[0]?.value, 200, 150)} style={styles.picture} />
        <View style={styles.names}>
          <Text style={styles.series} numberOfLines={1}>
            {data.series_uuid__toone?.data?.name}
          </Text>
          <Text style={styles.model} numberOfLines={3}>
            {data.models_uuid__toone?.data?.name}
          </Text>
          <Text style={styles.small}>
            {`${data.mileage / 10_000}万公里  |  ${data.city_regions_uuid__toone?.data?.name}`}
          </Text>
        </View>
      </View>
      <View style={styles.tags}>
        {tags.map((tag) => (
          <Text key={tag} style={styles.tag}>
            {tag}
          </Text>
        ))}
      </View>
      <View style={styles.prices}>
        <Text style={styles.price}>{`售价：${inTenThousands(data.price)}`}</Text>
        <Text style={styles.small}>{`首付 ${inTenThousands(data.first_price)}`}</Text>
      </View>
    </Pressable>
  );
}

/**
 * `flex: 1` gives the names the width that the picture leaves, so long ones are cut at their
 * number of lines instead of widening the row. Cards have no bottom margin: the gap of 12 between
 * two is the top margin of the lower one.
 */
const styles = StyleSheet.create({
  card: { margin: 12, marginBottom: 0, padding: 12, borderRadius: 10, backgroundColor: '#fff' },
  top: { flexDirection: 'row' },
  picture: { width: 122, height: 91, borderRadius: 6 },
  largePicture: { width: 134, height: 97, borderRadius: 6 },
  names: { flex: 1, marginLeft: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  score: { paddingHorizontal: 6, backgroundColor: '#19a97b', color: '#fff', fontSize: 11, borderRadius: 3 },
  series: { fontSize: 17, fontWeight: 'bold', color: '#1c1c1e' },
  model: { flex: 1, marginTop: 5, fontSize: 13, color: '#666' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 10 },
  tag: { paddingHorizontal: 6, borderRadius: 3, backgroundColor: '#f4f6f9', color: '#6b7688', fontSize: 11 },
  prices: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 10, paddingTop: 10 },
  price: { fontSize: 16, fontWeight: 'bold', color: '#ff6600' },
  small: { fontSize: 12, color: '#999' },
});
