/*
 * Draws the pin and address line of an advertisement, with a map above it when is_show is set and
 * there is at least one mark. The marks come ready from the advertisement's loading action, so no
 * position is parsed here. Offer pages and sign-up forms both use it and differ in pin colour and
 * row style.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcMap } from '../../widgets/map/ZorbelcMap';
import { Line } from '../common/views';
import type { AdvertisementState } from './advertisement';

interface OfferPlaceProps {
  /**
   * The whole state, because the address sits in the record while coordinates and marks lie beside
   * it.
   */
  state: AdvertisementState;
  pinColor: string;
  /**
   * Added after the row's own style, so it wins where the two disagree.
   */
  addressStyle?: StyleProp<ViewStyle>;
}

/** An advertisement's address, under its map where it asks for one and tells a usable place. */
export function OfferPlace({ state: { items, longitude, latitude, marks }, pinColor, addressStyle }: OfferPlaceProps) {
  // Taken from the page's context, so the component has to be rendered inside a page.
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <>
      {items.data?.is_show && marks.length > 0 ? (
        <ZorbelcMap
          longitude={longitude}
          latitude={latitude}
          scale={15}
          markers={marks.map((mark) => ({ ...mark, title: t(String(mark.title ?? '')) }))}
          style={styles.map}
        />
      ) : null}
      <View style={[styles.row, addressStyle]}>
        <MapPin size={pm(14)} color={pinColor} />
        <Line text={items.data?.address} style={styles.address} />
      </View>
    </>
  );
}

const stylesFor = makeStyles((pm) => ({
  map: { height: pm(320), marginBottom: pm(gap.md), borderRadius: pm(radius.small) },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  address: { ...font.caption(pm, colors.textStrong), flex: 1 },
}));
