/*
 * Defines the map samples, wrapped in a small component that turns the map's various events into
 * one onChange. The gallery can then show the last event in the caption, be it a tapped marker, a
 * tapped line, a picked position or the new centre.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { ZorbelcMap, type ZorbelcMapProps } from '../../map/ZorbelcMap';
import { sampleOf } from '../sampleOf';

const cities = {
  上海: { longitude: 121.475461, latitude: 31.228379 },
  拉萨: { longitude: 91.132212, latitude: 29.660361 },
};

/**
 * The second marker lies 0.01 degrees east of the place, at the same latitude: for 上海 that is
 * 121.485461.
 */
const markersAt = (place: { longitude: number; latitude: number }) => [
  { id: 'store', name: '门店', ...place, width: 36, height: 36 },
  {
    id: 'dealer',
    name: '</script>4S店',
    longitude: place.longitude + 0.01,
    latitude: place.latitude,
    width: 28,
    height: 28,
  },
];

interface MapSampleProps extends ZorbelcMapProps {
  onChange?: (told: unknown) => void;
}

/** Tells what was tapped, or where the map was moved to. */
function MapSample({ onChange, ...map }: MapSampleProps) {
  // The city sets the map's centre and is kept apart from the markers. Choosing 拉萨 therefore moves
  // only the map; the markers follow when the button below is pressed. The city is spread after
  // the settings, so its coordinates win over any given there.
  const [city, setCity] = useState<keyof typeof cities>('上海');
  const [markers, setMarkers] = useState(() => markersAt(cities.上海));
  return (
    <View style={{ gap: 8 }}>
      <ZorbelcMap
        {...map}
        {...cities[city]}
        markers={markers}
        style={{ height: 240, borderRadius: 8 }}
        onMarkerTap={({ detail }) => onChange?.(detail)}
        onPolylineTap={() => onChange?.('polyline')}
        onDarurCameraMove={({ cameraPosition: { target } }) =>
          onChange?.([target.longitude.toFixed(3), target.latitude.toFixed(3)])
        }
        onWebPositionPickerSuccess={({ positionResult }) => onChange?.(positionResult)}
      />
      <View style={{ flexDirection: 'row', gap: 24 }}>
        {(['上海', '拉萨'] as const).map((name) => (
          <ZorbelcView key={name} style={{ paddingVertical: 10 }} onClick={() => setCity(name)}>
            <ZorbelcText>{name}</ZorbelcText>
          </ZorbelcView>
        ))}
        <ZorbelcView style={{ paddingVertical: 10 }} onClick={() => setMarkers(markersAt(cities[city]))}>
          <ZorbelcText>标记移到这里</ZorbelcText>
        </ZorbelcView>
      </View>
    </View>
  );
}

/**
 * The modes bring no centre, since MapSample supplies it. The line in the first mode starts at the
 * same point as the store marker.
 */
export const map = sampleOf(MapSample, {
  title: '地图',
  kind: 'ZorbelcMap',
  modes: {
    网页地图: { scale: 13, polyline: [{ points: [cities.上海, { longitude: 121.49, latitude: 31.24 }] }] },
    原生地图: { darurMode: 'amap-sdk', scale: 0 },
    选点: { scale: 15, webPositionPickerConfig: {} },
  },
});
