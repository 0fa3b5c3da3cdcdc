/*
 * Saves up to four mall products and the company's own store for the sample member. It goes
 * through `submit`, so the link is filled in and the store's star count updated as for a real
 * request. Products and merchants must be seeded first.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { productTable } from '../mall/tables.ts';
import { merchantTable } from '../merchants/tables.ts';

export function seedStars(seeder: Seeder): void {
  const { records, member } = seeder;
  const keep = (item_type: string, page: string, uuid: string, name: string, daysAgo: number) =>
    seeder.at(seeder.daysAgo(daysAgo, '20:15'), () =>
      member.run('qorstar_star_web.submit', {
        name,
        vykhref: `app_{pappSlug}-${page}?uuid=${uuid}`,
        item_type,
        item_uuid: uuid,
        target_state: true,
      }),
    );

  // Of the first six products the first two are skipped. The other four are saved 20, 16, 12 and 8
  // days ago, and the store 6 days ago.
  records
    .all(productTable, {}, { limit: 6 })
    .slice(2)
    .forEach(({ uuid, data }, index) =>
      keep('qorprod_product', 'qorprod_detail', uuid, `收藏产品[${data.name}]`, 20 - index * 4),
    );
  const store = records.find(merchantTable, { is_own: true })!;
  keep('qorstore_store', 'qorstore_detail', store.uuid, store.data.name, 6);
}
