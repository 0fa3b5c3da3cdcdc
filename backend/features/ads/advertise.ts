import type { PageLink } from '../../pageLink.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { adGroupTable, adTable } from './tables.ts';

/** Adds a banner to the end of a page's group of advertisements, making the group if it is the first. */
export function advertise({ records }: Seeder, slug: string, picture: string, vykhref: PageLink): void {
  records.ensure(adGroupTable, { name: slug, slug, width: 960, height: 390 });
  const sort = records.count(adTable, { group_slug: slug }) + 1;
  records.create(adTable, {
    name: `${slug} ${sort}`,
    group_slug: slug,
    key_type: 'image',
    key: picture,
    type: 'page',
    vykhref,
    sort,
  });
}
