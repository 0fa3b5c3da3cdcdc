import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { CarPicture } from './CarPicture';
import { inTenThousands } from './price';
import type { Car } from '../records/records';

interface CarRowProps {
  /** Missing when the car's record is gone. */
  car?: Car | null;
  /** Names the car's status beside its mileage. */
  hasStatus?: boolean;
  before?: ReactNode;
  /** Stands at the right of the price. */
  after?: ReactNode;
  priceColor?: string;
  onClick?: () => void;
}

/** A car among the member's own: picture, names, mileage and price. */
export function CarRow({ car, hasStatus, before, after, priceColor, onClick }: CarRowProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const data = car?.data;
  const series = t(data?.series_uuid__toone?.data?.name ?? '');
  const facts = [`${data?.mileage ?? 0}${t('公里')}`, hasStatus && t(data?._car_status_display ?? '')];
  return (
    <ZorbelcView viewStyle={styles.row} onClick={onClick} accessibilityLabel={onClick && series}>
      {before}
      <CarPicture car={data} mode="e,300,210" style={styles.picture} />
      <View style={styles.texts}>
        <ZorbelcText style={styles.series} numberOfLines={1}>
          {series}
        </ZorbelcText>
        <ZorbelcText style={styles.model} numberOfLines={2}>
          {t(data?.models_uuid__toone?.data?.name ?? '')}
        </ZorbelcText>
        <ZorbelcText style={styles.facts} numberOfLines={1}>
          {facts.filter(Boolean).join('  |  ')}
        </ZorbelcText>
        <View style={styles.foot}>
          <ZorbelcText style={[styles.price, priceColor && { color: priceColor }]} numberOfLines={1}>
            {`${inTenThousands(data?.price)}${t('万元')}`}
          </ZorbelcText>
          {after}
        </View>
      </View>
    </ZorbelcView>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: pm(10),
    marginTop: pm(10),
    padding: pm(10),
    borderRadius: pm(8),
    backgroundColor: '#fff',
  },
  picture: { width: pm(110), height: pm(77), borderRadius: pm(5) },
  texts: { flex: 1, minWidth: 0, marginLeft: pm(10) },
  series: { fontSize: pm(14), lineHeight: pm(20), fontWeight: 'bold', color: '#1c1c1e' },
  model: { fontSize: pm(11), lineHeight: pm(16), color: '#666' },
  facts: { marginTop: pm(2), fontSize: pm(10), lineHeight: pm(15), color: '#999' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: pm(22) },
  price: { flexShrink: 1, fontSize: pm(13), fontWeight: 'bold', color: '#ff6600' },
}));
