/*
 * Shows the further cars in state.carMore as a wrapping grid of tiles, with a link to page2 above
 * and below it. Recommendations lays out the grid and gives each tile its car along with the
 * dispatcher, the translator and the scaler, so a tile reads nothing else from the page's state. A
 * tap on a tile dispatches that car's uuid, while the two links carry no car. With an empty list
 * the heading and both links remain.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { Image, ViewForItem, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { CarSilhouette } from '../common/cars/CarPicture';
import { carPrice } from '../common/cars/price';
import type { Car } from '../common/records/records';
import type { CarDetailProps } from './carDetail.store';
import { DETAIL_ACCENT } from './detailAccent';

function CarTile({ car: { uuid, data }, on, t, pm }: { car: Car } & Pick<CarDetailProps, 'on' | 't' | 'pm'>) {
  const styles = stylesFor(pm);
  // The first picture stands for the car. A missing list, an empty list and an empty value all end
  // up falsy here, and the silhouette is drawn instead.
  const picture = data.car_imgs?.[0]?.value;
  // Series and model are translated separately and joined without a space. The fallback to an
  // empty string keeps the word "undefined" out of the name when a relation is not filled in.
  const name = `${t(data.series_uuid__toone?.data?.name ?? '')}${t(data.models_uuid__toone?.data?.name ?? '')}`;
  // Photo and silhouette share a box of fixed height, and name and price are held to one line
  // each, so tiles stay equally tall whatever their car's data.
  return (
    <ZorbelcView
      viewStyle={styles.tile}
      onClick={on('View67:onClick:toDeatil:', { eventData: 'car_detail', eventData2: uuid })}
    >
      <View style={styles.picture}>
        {picture ? (
          <Image source={qiniu(picture, 'e,414,300')} style={styles.photo} />
        ) : (
          <CarSilhouette width={pm(64)} />
        )}
      </View>
      <View style={styles.text}>
        <ZorbelcText style={styles.name} numberOfLines={1}>
          {name}
        </ZorbelcText>
        <ZorbelcText allowFontScaling style={styles.price} numberOfLines={1}>
          {carPrice(data.price, t)}
        </ZorbelcText>
      </View>
    </ZorbelcView>
  );
}

export function Recommendations({ state, on, t, pm }: CarDetailProps) {
  const styles = stylesFor(pm);
  // The uuid as key ties a tile to its car when the list is loaded again; the index would tie it
  // to a position.
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <ZorbelcText accessibilityRole="header" style={styles.title}>
          {t('更多推荐')}
        </ZorbelcText>
        <ZorbelcView viewStyle={styles.link} onClick={on('View180:onClick:topage:', { eventData: 'page2' })}>
          <ZorbelcText style={styles.more}>{t('查看更多>')}</ZorbelcText>
        </ZorbelcView>
      </View>
      <View style={styles.tiles}>
        {state.carMore.map((car, index) => (
          <ViewForItem key={car.uuid} bagForItem={car} bagForIndex={index}>
            <CarTile car={car} {...{ on, t, pm }} />
          </ViewForItem>
        ))}
      </View>
      <ZorbelcView viewStyle={styles.footer} onClick={on('View181:onClick:topage:', { eventData: 'page2' })}>
        <ZorbelcText style={styles.more}>{t('查看更多')}</ZorbelcText>
        <ChevronRight size={pm(13)} color={colors.textMuted} />
      </ZorbelcView>
    </View>
  );
}

/**
 * Tiles have a fixed width, so the number in a row follows from the room there is. The spare width
 * goes between them, and a tile alone in the last row stays at the left. Hiding the overflow cuts
 * the photo to the tile's rounded corners.
 */
const stylesFor = makeStyles((pm) => ({
  block: { paddingHorizontal: pm(gap.xl), paddingTop: pm(gap.sm), paddingBottom: pm(6), backgroundColor: colors.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: font.heading(pm),
  link: { justifyContent: 'center', height: pm(36), paddingLeft: pm(gap.xl) },
  more: { ...font.small(pm, colors.textMuted), lineHeight: pm(24) },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: pm(gap.md),
    marginTop: pm(4),
  },
  tile: {
    width: pm(140),
    borderRadius: pm(6),
    borderWidth: 1,
    borderColor: colors.placeholder,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  picture: { height: pm(100), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.placeholder },
  photo: { width: '100%', height: '100%' },
  text: { padding: pm(gap.md), gap: pm(4) },
  name: { fontSize: pm(10), lineHeight: pm(15), fontWeight: '500', color: colors.text },
  price: { ...font.bodyBold(pm, DETAIL_ACCENT), lineHeight: pm(18) },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: pm(3), height: pm(40) },
}));
