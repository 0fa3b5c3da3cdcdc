import { toRegionValue, type RegionValue } from '../../widgets/region/regionValue';
import type { AddressData } from '../common/addresses/address';
import { adcodeNames, divisionsOf } from './adcodeNames';

/** What the backend read from a pasted text; any of it may be missing. */
export interface Recognised {
  city?: string;
  county_code?: string | number | null;
  detail?: string;
  person?: string;
  phonenum?: string;
}

const WOMANLY = /[女姐妹英妈婶姨奶]/;

/** What was typed already stays; only the region is replaced. */
export function fillForm(form: AddressData, { phonenum, person, detail, county_code }: Recognised): AddressData {
  const name = form.name || person || '';
  const address = adcodeNames.get(county_code);
  return {
    ...form,
    ...(phonenum && { mobile: form.mobile || phonenum }),
    ...(person && { name, sex: WOMANLY.test(name) ? 'female' : 'male' }),
    ...(detail && { detail: form.detail || detail }),
    ...(address && { adcode: String(county_code), address }),
  };
}

/** The picker's value for a region of which only the code and the text are known. */
export const storedRegion = ({ adcode = '', address = '' }: AddressData): RegionValue => ({
  type: 'qregion',
  value: null,
  code: null,
  adcode,
  postcode: null,
  name: null,
  address,
  summary: address,
  address_info: null,
});

/** From the same table as the form's region, so that the picker shows what will be saved. Null for an unknown code. */
export function recognisedRegion({ county_code }: Recognised): RegionValue | null {
  const areas = divisionsOf(county_code);
  if (areas.length === 0) return null;
  if (areas.length === 3) return { ...toRegionValue(areas), postcode: null };
  return storedRegion({ adcode: String(county_code), address: adcodeNames.get(county_code) });
}
