import type { Seeder } from '../../sample/seeder.ts';
import { brands, modelsOf } from './sampleBrands.ts';
import type { Brand, Model, Series } from './sampleBrands.ts';
import { seriesTable, modelTable, brandTable } from './tables.ts';

export interface Offer {
  brand: Brand;
  series: Series;
  model: Model;
  uuids: { brand: string; series: string; models: string };
  /** Numbers the series; its looks follow from it. */
  design: number;
}

/** As picture names carry it: what runs on electricity alone has no grille. */
export const designOf = (series: Series, design: number) => `${design}${series.energy === '纯电动' ? 'e' : ''}`;

/** Brands, their series and models. */
export function seedCatalogue(seeder: Seeder): void {
  let seriesCount = 0;
  let modelCount = 0;
  // Pickers list brands by their number, so it follows the letters.
  const byLetter = brands.toSorted((one, other) => (one.letter < other.letter ? -1 : 1));
  brands.forEach((brand, index) => {
    const brand_id = String(101 + index);
    const brandRow = seeder.add(brandTable, {
      name: brand.name,
      brand_name: brand.name,
      brand_id,
      brand_id_num: 101 + byLetter.indexOf(brand),
      brand_logo: `brand/${index + 1}.svg`,
      first_letter: brand.letter,
      popular: brand.popular,
    });
    brand.series.forEach((series) => {
      seriesCount += 1;
      const design = seriesCount;
      const series_id = String(2000 + seriesCount);
      const seriesRow = seeder.add(seriesTable, {
        name: series.name,
        series_id,
        brandid: brand_id,
        brand_uuid: brandRow.uuid,
        image: `car/${series.body}-white-side-${designOf(series, design)}-0.svg`,
      });
      for (const model of modelsOf(series)) {
        modelCount += 1;
        seeder.add(modelTable, {
          name: model.name,
          models_id: String(30000 + modelCount),
          series_id,
          series_uuid: seriesRow.uuid,
          year: model.year,
          guide_price: model.price,
        });
      }
    });
  });
}

/** Every model of the sample catalogue, with what a car of it needs. */
export function listOffers({ records }: Seeder): Offer[] {
  const stored = records.all(modelTable).values();
  const allSeries = brands.flatMap((brand) => brand.series.map((series) => ({ brand, series })));
  return allSeries.flatMap(({ brand, series }, index) =>
    modelsOf(series).map((model) => {
      const row = stored.next().value!;
      const { brand_uuid } = records.related(row, 'series_uuid', seriesTable)!.data;
      const uuids = { brand: brand_uuid, series: row.data.series_uuid, models: row.uuid };
      return { brand, series, model, uuids, design: index + 1 };
    }),
  );
}
