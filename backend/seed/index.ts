/*
 * Runs the seeding steps in turn on one shared `Seeder`, each taking what earlier ones returned:
 * regions and brand uuids go to the stores, offers and stores to the cars, and the cars to
 * promotions, buyers and contracts. A `SEED_CARS` that is unset, zero or not a number leaves 130
 * cars on sale.
 */
import type { Records } from '../methods/method.ts';
import { seedCars, seedCatalogue, seedPromotions } from './cars.ts';
import { brands } from './catalogue.ts';
import { seedContent } from './content.ts';
import { seedContracts } from './contracts.ts';
import { seedBuyers } from './people.ts';
import { seedRegions } from './regions.ts';
import { Seeder } from './seeder.ts';
import { seedStores } from './stores.ts';

/** Fills empty tables with the same data every time. `SEED_CARS=1000` makes a stock to measure long lists with. */
export function seed(records: Records, carsOnSale = Number(process.env.SEED_CARS) || 130): void {
  const seeder = new Seeder(records);
  const regions = seedRegions(seeder);
  const { offers, brandUuids } = seedCatalogue(seeder);
  const places = seedStores(
    seeder,
    regions,
    brandUuids,
    brands.map(({ name }) => name),
  );
  const cars = seedCars(seeder, offers, places, carsOnSale);
  seedPromotions(seeder, cars);
  seedBuyers(seeder, cars);
  seedContent(seeder);
  seedContracts(seeder, cars);
}
