/*
 * Draws a page's lines on the map as SVG polylines, taking each point through placeOf and the
 * projection that the map hands in.
 */
import { Polyline } from 'react-native-svg';
import { DEFAULT_LINE, type MapPolyline, type MapProps } from './mapTypes';
import { placeOf, type Projection } from './projection';

interface MapLinesProps extends Pick<MapProps, 'polyline' | 'onPolylineTap'> {
  project: Projection;
}

/**
 * A point without a place is dropped before it is projected, so the line joins its neighbours
 * directly. Points at 10, 20 and 30, 40 on the screen give "10,20 30,40".
 */
const pointsOf = ({ points }: MapPolyline, project: Projection) =>
  points
    .map(placeOf)
    .filter((place) => place !== null)
    .map(project)
    .map(({ left, top }) => `${left},${top}`)
    .join(' ');

export function MapLines({ polyline, project, onPolylineTap }: MapLinesProps) {
  return (polyline ?? []).map((line, index) => (
    <Polyline
      key={index}
      points={pointsOf(line, project)}
      stroke={line.color || DEFAULT_LINE.color}
      strokeWidth={line.width || DEFAULT_LINE.width}
      strokeLinejoin="round"
      fill="none"
      onPress={() => onPolylineTap?.({ polyline: line })}
    />
  ));
}
