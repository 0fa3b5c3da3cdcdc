/*
 * Lays the markers over the drawn map as views that can be pressed, and supplies the pin used for
 * a marker without an icon. A marker goes through placeOf and the map's projection to a point on
 * the screen, from which its box is worked out.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../../runtime/looks';
import { Image, ZorbelcView } from '../../runtime/views';
import { DEFAULT_ICON_SIZE, type MapMarker, type MapProps } from './mapTypes';
import { placeOf, type Projection } from './projection';

export function Pin() {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 24 24">
      <Path d="M12 24C7 17 4 13.500 4 9.500a8 8 0 0 1 16 0c0 4-3 7.500-8 14.500Z" fill={colors.accent} />
      <Path d="M12 12.700a3.200 3.200 0 1 0 0-6.400 3.200 3.200 0 0 0 0 6.400Z" fill={colors.white} />
    </Svg>
  );
}

/**
 * The first of the three that is neither empty nor 0 is what a screen reader speaks.
 */
const titleOf = ({ name, title, id }: MapMarker) => String(name || title || id || '');

interface MapMarkersProps extends Pick<MapProps, 'markers' | 'onMarkerTap'> {
  project: Projection;
}

/** Each icon stands with the middle of its foot on its place. */
export function MapMarkers({ markers, project, onMarkerTap }: MapMarkersProps) {
  return (markers ?? []).map((marker, index) => {
    const place = placeOf(marker);
    // Without a place there is nothing to project, so the marker is left out while the others keep
    // their index.
    if (!place) return null;
    const { left, top } = project(place);
    const { id, iconPath, zIndex, alpha } = marker;
    const width = marker.width || DEFAULT_ICON_SIZE;
    const height = marker.height || DEFAULT_ICON_SIZE;
    // A marker of 30 by 40 whose place is at 100, 200 gets its corner at 85, 160. The box must use
    // the same width and height as this sum, defaults included, or the foot would miss the place.
    return (
      <ZorbelcView
        key={id ?? index}
        accessibilityLabel={titleOf(marker)}
        style={[styles.marker, { width, height, left: left - width / 2, top: top - height, zIndex, opacity: alpha }]}
        catchClick={() => onMarkerTap?.({ marker, detail: { markerId: id } })}
      >
        {iconPath ? <Image src={iconPath} contentFit="fill" style={styles.icon} /> : <Pin />}
      </ZorbelcView>
    );
  });
}

const styles = StyleSheet.create({ marker: { position: 'absolute' }, icon: { width: '100%', height: '100%' } });
