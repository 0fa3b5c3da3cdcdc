/*
 * Lays out one car as a row, with slots for the caller's own elements before the picture and
 * beside the price. The car may be missing: the title then becomes a notice, and the other texts
 * stay empty. CarPicture gets the same record and chooses photo or stamp by itself.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { phrase } from '../../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { CarPicture } from './CarPicture';
import { carPrice } from './price';
import type { Car } from '../records/records';

interface CarRowProps {
  /** Missing when the car's record is gone. */
  car?: Car | null;
  /** Names the car's status beside its mileage. */
  hasStatus?: boolean;
  /**
   * Stands left of the picture, inside the area that reacts to a tap.
   */
  before?: ReactNode;
  /** Makes the row a box to tick. */
  isTicked?: boolean;
  /** Stands at the right of the price. */
  after?: ReactNode;
  /**
   * Replaces the accent colour of the price.
   */
  priceColor?: string;
  onClick?: () => void;
}

/** A car among the member's own: picture, names, mileage and price. */
export function CarRow({ car, hasStatus, before, isTicked, after, priceColor, onClick }: CarRowProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const data = car?.data;
  const series = t(data ? (data.series_uuid__toone?.data?.name ?? '') : '车辆不存在或已被删除');
  // Null marks a missing mileage, so that the check below can tell it from a real 0: a new car
  // shows "0公里", where a plain truth test would drop it.
  const mileage = data?.mileage ?? null;
  // Kilometres are shown as they are, not in ten thousands as on the card. An empty status text is
  // filtered out before the join, so no separator is left behind.
  const facts = [mileage !== null && phrase(t, '${t1}公里', mileage), hasStatus && t(data?._car_status_display ?? '')];
  // With `isTicked` undefined the spread adds nothing and the row keeps its ordinary role; false
  // still makes it a checkbox, an unticked one.
  return (
    <ZorbelcView
      viewStyle={styles.row}
      {...(isTicked !== undefined && { accessibilityRole: 'checkbox', 'aria-checked': isTicked })}
      onClick={onClick}
    >
      {before}
      <CarPicture car={data} mode="e,300,210" style={styles.picture} />
      <View style={styles.texts}>
        <ZorbelcText style={data ? styles.series : styles.gone} numberOfLines={1}>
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
            {data && carPrice(data.price, t)}
          </ZorbelcText>
          {after}
        </View>
      </View>
    </ZorbelcView>
  );
}

/**
 * `picture` supplies the size that CarPicture relies on. The fixed height of `foot` keeps rows
 * equally tall there with or without a price, and the price shrinks to leave room for `after`.
 */
const stylesFor = makeStyles((pm) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: pm(gap.md),
    marginTop: pm(gap.md),
    padding: pm(gap.md),
    borderRadius: pm(8),
    backgroundColor: colors.white,
  },
  picture: { width: pm(110), height: pm(77), borderRadius: pm(radius.small) },
  texts: { flex: 1, minWidth: 0, marginLeft: pm(gap.md) },
  series: font.largeBold(pm),
  gone: font.body(pm, colors.textMuted),
  model: font.caption(pm, colors.textSecondary),
  facts: { ...font.tiny(pm, colors.textMuted), marginTop: pm(2) },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: pm(22) },
  price: { ...font.bodyBold(pm, colors.accent), flexShrink: 1 },
}));
