import { placeSettings, type Point } from '../../config/placeSettings';
import type { DarurVykProxy } from '../../runtime/proxy';
import { granted, together } from '../common/behaviours';
import { isUsable, locationQuestion, storePosition, type Area } from '../common/places/city';
import { asText } from './locationService';

interface DeviceAnswer {
  status?: string;
  message_type?: string;
  location?: Point;
}

/** Never rejects, as the bridge does when the permission is denied. */
export const askDevice = (vyk: DarurVykProxy): Promise<DeviceAnswer> =>
  vyk.app.DarurBridge.call<DeviceAnswer>('amapGetCurrentPositionSignIn', locationQuestion).catch(() => ({
    status: 'error',
  }));

async function keepPosition(vyk: DarurVykProxy, fix: Point): Promise<void> {
  const reply = await vyk.app.run<{ object?: { address?: string; ad_info?: Area } }>(
    'qorlbs_tencent_address.inverse_analysis',
    { location: asText(fix) },
  );
  const { object } = granted(reply);
  if (object?.ad_info) await storePosition(vyk, fix, { address: object.address, ad_info: object.ad_info });
}

/** Where the user is: by the last half hour's position, by the device, or else at the default fix. */
export async function findUser(vyk: DarurVykProxy): Promise<Point> {
  const cached = await vyk.getStorage('position');
  if (cached?.latitude && cached.longitude && isUsable(cached)) {
    return { longitude: cached.longitude, latitude: cached.latitude };
  }
  const { status, location } = await askDevice(vyk);
  if (status !== 'success' || !location?.latitude) return placeSettings.defaultFix;
  const { longitude, latitude } = location;
  // The map needs only the fix, so a lookup that fails stops nothing.
  await together(keepPosition(vyk, { longitude, latitude }));
  return { longitude, latitude };
}
