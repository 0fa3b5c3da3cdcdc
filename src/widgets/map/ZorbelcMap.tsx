import type { MapProps } from './mapTypes';
import { ZorbelcMapSdk } from './ZorbelcMapSdk';
import { ZorbelcMapWeb } from './ZorbelcMapWeb';

export interface ZorbelcMapProps extends MapProps {
  /** "amap-sdk" asks for the device's own map, which tells how the user moves it. */
  darurMode?: string;
}

export function ZorbelcMap({ darurMode, ...props }: ZorbelcMapProps) {
  return darurMode === 'amap-sdk' ? <ZorbelcMapSdk {...props} /> : <ZorbelcMapWeb {...props} />;
}
