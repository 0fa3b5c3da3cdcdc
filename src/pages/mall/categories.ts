import type { DarurVykProxy } from '../../runtime/proxy';
import type { DataRecord, PageReply } from '../common/records';

type Named = DataRecord<{ name?: string }>;

export interface Category extends Named {
  nodes?: Named[] | null;
}

/** The first level of the mall's categories, or of one store's own. A refusal rejects. */
export async function loadCategories(vyk: DarurVykProxy, store_uuid?: string): Promise<Category[]> {
  const reply: PageReply<Category> = await (store_uuid
    ? vyk.app.run('qorprod_store_product_category_admin.get_category_tree', { store_uuid })
    : vyk.app.run('qorprod_category_admin.get_category_tree', {}));
  if (!reply.objects) throw new Error(`The categories were refused: ${reply.message}`);
  return reply.objects.filter((category) => category?.data);
}

export const toShortcut = ({ uuid, data }: Category) => ({ id: uuid, name: data.name ?? '' });
