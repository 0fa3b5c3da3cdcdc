import { newUuid } from '../../chance.ts';
import { readDivisions, type Area } from '../../geo/areaTree.ts';
import type { DataOf } from '../../records/index.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { cities, provinceOf } from '../stores/sample.ts';
import { regionTable } from './tables.ts';

/** "市辖区" and the like are no names that anybody knows a city by. */
const nameOf = (province: Area, city: Area) => {
  if (city.name === '市辖区') return province.name;
  return city.name === '县' ? `${province.name}郊县` : city.name;
};

/** Where the company trades, its home first: each city after its province and before its districts. */
function tradeRank(code: string): number {
  const index = cities.findIndex((city) => provinceOf(city.code) === code || city.code === `${code.slice(0, 4)}00`);
  return index < 0 ? cities.length : index;
}

/** All provinces, cities and districts. */
function addRegions({ records }: Seeder): void {
  const regions: { uuid: string; rank: number; data: DataOf<typeof regionTable> }[] = [];
  const add = (code: string, name: string, level: number, parent_uuid: string | null) => {
    const [uuid, regions_id] = [newUuid(regionTable.name), code.padEnd(6, '0')];
    regions.push({ uuid, rank: tradeRank(regions_id), data: { regions_id, name, level, parent_uuid } });
    return uuid;
  };

  for (const province of readDivisions()) {
    const provinceUuid = add(province.code, province.name, 1, null);
    for (const city of province.children ?? []) {
      const cityUuid = add(city.code, nameOf(province, city), 2, provinceUuid);
      for (const district of city.children ?? []) add(district.code, district.name, 3, cityUuid);
    }
  }
  // The staff's pickers offer only the 200 newest regions, so those in which the company trades are made last.
  for (const { uuid, data } of regions.sort((one, other) => one.rank - other.rank).reverse()) {
    records.create(regionTable, data, { uuid });
  }
}

export const seedRegions = (seeder: Seeder) => seeder.at(seeder.founded, () => addRegions(seeder));
