/*
 * Seeds the banner groups of several pages and then the home page's own banners, which live in
 * another table but reuse the pictures and targets of `page1`.
 */
import type { PageLink } from '../../pageLink.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { homeAdTable } from '../home/tables.ts';
import { advertise } from './advertise.ts';

/** Ad groups by slug, each with its banners' pictures and the pages that they open. */
const groups: Record<string, [name: string, href: PageLink][]> = {
  page1: [
    ['welcome', 'app_usedcar-page2'],
    ['electric', 'app_usedcar-new_car_page'],
    ['sell', 'app_usedcar-page6'],
  ],
  page2: [
    ['inspection', 'app_usedcar-the_charts'],
    ['instalment', 'app_usedcar-loan_installment'],
  ],
  new_car_page: [
    ['electric', 'app_usedcar-the_charts'],
    ['instalment', 'app_usedcar-loan_installment'],
  ],
  page: [['welcome', 'app_usedcar-page2']],
};

export function seedAds(seeder: Seeder): void {
  for (const [slug, banners] of Object.entries(groups)) {
    // `advertise` numbers a banner by counting those already in its group, so the order within
    // each array becomes the display order.
    for (const [name, vykhref] of banners) advertise(seeder, slug, `banner/${name}.svg`, vykhref);
  }
  // This needs the key `page1` to exist; the `Record` type accepts any string, so renaming it
  // would only fail at run time.
  groups.page1.forEach(([name, path], index) => {
    seeder.add(homeAdTable, { name, image: `banner/${name}.svg`, path, sort: index + 1 });
  });
}
