import type { Feature } from '../../feature.ts';
import { serveQrCode } from './serveQrCode.ts';

export const sharing: Feature = { routes: [serveQrCode] };
